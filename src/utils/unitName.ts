import { StringUtils } from '#/utils/StringUtils';

/** Some of the servers write in capitals: "JARDIM DAS PALMEIRAS". */
export const unitName = (name = '') =>
  name === name.toUpperCase() ? StringUtils.capitalizeAllWords(name).replace(/ D([ao]s) /g, ' d$1 ') : name;
