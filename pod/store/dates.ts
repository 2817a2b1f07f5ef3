export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The day in UTC, as YYYY-MM-DD. */
export const isoDate = (time: number) => new Date(time).toISOString().slice(0, 10);

/** The day in UTC, as DD-MM-YYYY. */
export const dayFirst = (time: number) => isoDate(time).split('-').reverse().join('-');
