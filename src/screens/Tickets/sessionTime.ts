import { dateUtils } from '#/utils/dateUtils';

/** "25/10 - dom, 19h30". */
export const sessionTime = (date: string | undefined) =>
  dateUtils.getDateStringFormatted(date, "dd/MM - EEEEEE, HH'h'mm");
