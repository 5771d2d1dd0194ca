/** Days without analysis of requests: years, in them months, in them days. */
type Holidays = Record<string, Record<string, number[]>[]>[];

/** The same days every year. */
const fixed: Holidays[number][string] = [
  { '01': [1] },
  { '04': [21] },
  { '05': [1] },
  { '09': [7] },
  { '10': [12] },
  { '11': [2, 15, 20] },
  { '12': [25] },
];

const holidays: Holidays = [
  {
    2025: [...fixed, { '03': [3, 4] }, { '04': [18] }, { '06': [19] }],
    2026: [...fixed, { '02': [16, 17] }, { '04': [3] }, { '06': [4] }],
    2027: [...fixed, { '02': [8, 9] }, { '03': [26] }, { '05': [27] }],
    2028: [...fixed, { '02': [28, 29] }, { '04': [14] }, { '06': [15] }],
  },
];

export default holidays;
