import { StringUtils } from '#/utils/StringUtils';

/** Some of the servers write in capitals. */
export const unitName = (name = '') =>
  name === name.toUpperCase() ? StringUtils.capitalizeAllWords(name) : name;
