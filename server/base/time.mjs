// Days and months. All times are UTC; a moment is a number of seconds since 1970, a day a number of days since then.
export const DAY = 86400; // seconds
export const WEEK = 7; // days

export const dayOf = (seconds) => Math.floor(seconds / DAY);
/** As answers contain it: "2030-01-31 12:00:00". */
export const timeText = (seconds) => new Date(seconds * 1000).toISOString().slice(0, 19).replace('T', ' ');
/** "2030-01" */
export const monthOf = (seconds) => timeText(seconds).slice(0, 7);
/** The first and the last second of a month, as answers contain them. */
export const spanOfMonth = (month) => {
  const [year, number] = month.split('-').map(Number);
  return {begin_time: `${month}-01 00:00:00`, end_time: timeText(Date.UTC(year, number, 1) / 1000 - 1)};
};
