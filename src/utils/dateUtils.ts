import { DDMMYYY_Validation } from '#/utils/validations';

type DateInput = Date | number | string | undefined;

const DEFAULT_PATTERN = 'dd/MM/yyyy, HH:mm';
const months =
  'Janeiro Fevereiro Março Abril Maio Junho Julho Agosto Setembro Outubro Novembro Dezembro'.split(' ');
const weekdays = 'Dom Seg Ter Qua Qui Sex Sáb'.split(' ');

const pad = (value: number, length = 2) => String(value).padStart(length, '0');

/** Names are written here and not asked of the platform, whose Portuguese is not on every phone. */
const fields: Record<string, (date: Date) => string> = {
  yyyy: (date) => pad(date.getFullYear(), 4),
  yyy: (date) => pad(date.getFullYear(), 3),
  yy: (date) => pad(date.getFullYear() % 100),
  MMM: (date) => months[date.getMonth()]!.slice(0, 3).toLowerCase(),
  MM: (date) => pad(date.getMonth() + 1),
  dd: (date) => pad(date.getDate()),
  HH: (date) => pad(date.getHours()),
  H: (date) => String(date.getHours()),
  mm: (date) => pad(date.getMinutes()),
  ss: (date) => pad(date.getSeconds()),
  EEEEEE: (date) => weekdays[date.getDay()]!.toLowerCase(),
  EEE: (date) => weekdays[date.getDay()]!.toLowerCase(),
  E: (date) => weekdays[date.getDay()]!.toLowerCase(),
};

/** Quoted text stands as it is; letters that name no field do too. An unreadable date gives an empty text. */
function format(date: Date | null, pattern: string) {
  if (!date) return '';
  return pattern.replace(
    /'([^']*)'|([A-Za-z])\2*/g,
    (part, quoted?: string) => quoted ?? fields[part]?.(date) ?? part,
  );
}

/**
 * Reads what the servers and calendars write. A date alone is that day here, and a time without an offset is a local
 * time, whatever the device's zone. Some servers write local times with the sign of UTC: what stands there is meant.
 */
export function readDate(input: DateInput): Date | null {
  if (!input && input !== 0) return null;
  const text =
    typeof input === 'string'
      ? input
          .replace(/\.000(Z|\+0000)$/, '')
          .replace(/([+-]\d\d)(\d\d)$/, '$1:$2')
          .replace(/^([\d-]{10}) /, '$1T')
      : input;
  const day = typeof text === 'string' && /^\d{4}-\d\d-\d\d$/.test(text);
  const date = new Date(day ? `${text}T00:00:00` : text);
  return Number.isNaN(date.getTime()) ? null : date;
}

/** Whether a day is meant and no moment in it: some servers write it with midnight behind it. */
const isWholeDay = (date: string) => /^[\d-]{10}(T00:00:00\.000(Z|\+0000))?$/.test(date);

/** The moment until which something is valid whose last day, or last moment, that is. */
export const endOf = (date: string | undefined) =>
  readDate(date && isWholeDay(date) ? `${date.slice(0, 10)}T23:59:59` : date);

const DAY = 24 * 60 * 60 * 1000;
const midnight = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());

/** "2023-05-07", the local day. */
export const formatDateSendApi = (date: Date) => format(date, 'yyyy-MM-dd');

/** "07/05/2023", as people type it, as "2023-05-07"; empty as long as no such day is complete. */
export const storedDay = (typed: string) =>
  DDMMYYY_Validation(typed) ? typed.split('/').reverse().join('-') : '';

export const dateUtils = {
  /** "2023-05-07" as 07.05.2023. */
  getDateFormatted: (date: string | undefined) =>
    typeof date === 'string' && readDate(date) ? date.slice(0, 10).split('-').reverse().join('.') : '-.-.-',
  getDateFormattedWithHour: (date: DateInput) => format(readDate(date), DEFAULT_PATTERN),
  getDateFormattedISO: (date: DateInput) => format(readDate(date), 'dd/MM/yyyy'),
  getDateMillis: (dateMillis: number) => format(readDate(dateMillis), DEFAULT_PATTERN),
  getDate: (date: DateInput, pattern?: string) => format(readDate(date), pattern || DEFAULT_PATTERN),
  /** A time with a real offset is shown in the device's zone. */
  getDateStringFormatted: (date: string | undefined, pattern = DEFAULT_PATTERN) =>
    format(readDate(date), pattern),
  /** 9h, 14h30. */
  getHourFromDate: (date: string | undefined) => format(readDate(date), "H'h'mm").replace(/h00$/, 'h'),
  dayNames: () => 'Domingo Segunda Terça Quarta Quinta Sexta Sabado'.split(' '),
  getMonthName: (month: number) => months[month - 1],
  /** Takes Sunday as 0 and as 7. */
  getDayOfTheWeekName: (day: number) => [...weekdays, 'Dom'][day],

  /** Whole years today of somebody born on that day; nothing without a date. */
  calculateAge: (dateString: string | undefined) => {
    const birth = readDate(dateString);
    if (!birth) return undefined;
    const today = new Date();
    const hadBirthday =
      today.getMonth() > birth.getMonth() ||
      (today.getMonth() === birth.getMonth() && today.getDate() >= birth.getDate());
    return today.getFullYear() - birth.getFullYear() - (hadBirthday ? 0 : 1);
  },

  /** Whole days from the first to the second: full days between two times, calendar days where one is a day. */
  calculateDifferenceBetweenInDays: (date1: DateInput, date2: DateInput) => {
    const [from, to] = [readDate(date1), readDate(date2)];
    if (!from || !to) return undefined;
    const isDay = [date1, date2].some((date) => typeof date === 'string' && isWholeDay(date));
    return isDay ? (midnight(to) - midnight(from)) / DAY : Math.floor((to.getTime() - from.getTime()) / DAY);
  },
};
