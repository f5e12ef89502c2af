/**
 * Days are texts such as "2027-02-14": they can be compared as texts, and no time zone shifts them.
 */

const dayOf = (date: Date): string => date.toISOString().slice(0, 10);

const localDay = (moment: Date, plusDays = 0): string => {
  const [year, month, day] = [moment.getFullYear(), moment.getMonth(), moment.getDate()];
  return dayOf(new Date(Date.UTC(year, month, day + plusDays)));
};

/** Today where the shopper is, or the day `plusDays` later. */
export const today = (plusDays = 0): string => localDay(new Date(), plusDays);

/** The day of a moment in the shopper's time zone. A text without a time is a day already. */
export function localDayOf(text: string): string | undefined {
  if (/^\d{4}-\d{2}-\d{2}$/.test(text)) return text;
  const moment = new Date(text);
  return Number.isNaN(moment.getTime()) ? undefined : localDay(moment);
}

/** The first day of the month `plusMonths` after that of `day`. */
export function monthAt(day: string, plusMonths = 0): string {
  const date = new Date(day);
  return dayOf(new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + plusMonths)));
}

/** The days of a month in weeks that begin on Sunday; undefined in place of other months' days. */
export function weeksOf(month: string): (string | undefined)[][] {
  const first = new Date(month);
  const days = new Date(monthAt(month, 1)).getTime() - first.getTime();
  const cells: (string | undefined)[] = Array.from({ length: first.getUTCDay() });
  for (let time = 0; time < days; time += DAY) cells.push(dayOf(new Date(first.getTime() + time)));
  const weeks = Math.ceil(cells.length / 7);
  return Array.from({ length: weeks }, (_, week) =>
    Array.from({ length: 7 }, (_, day) => cells[week * 7 + day]),
  );
}

const DAY = 24 * 60 * 60 * 1000;
