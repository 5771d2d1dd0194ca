export const DAY = 86_400_000;

/** The local time in Brasília, three hours behind, without a zone. */
export const localTime = (time: number) => new Date(time - 3 * 3_600_000).toISOString().slice(0, 19);

export const localDay = (time: number) => localTime(time).slice(0, 10);
