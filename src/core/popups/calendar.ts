/** Days are texts such as "2027-02-14": they compare as they stand, and no time zone moves them. */

const dayOf = (date: Date): string => date.toISOString().slice(0, 10);

const localDay = (moment: Date, plusDays = 0): string => {
  const [year, month, day] = [moment.getFullYear(), moment.getMonth(), moment.getDate()];
  return dayOf(new Date(Date.UTC(year, month, day + plusDays)));
};

/** The shopper's own today, or so many days from it. */
export const today = (plusDays = 0): string => localDay(new Date(), plusDays);

/** The day that it was where the shopper is; a text without a time is a day already. */
export function localDayOf(text: string): string | undefined {
  if (/^\d{4}-\d{2}-\d{2}$/.test(text)) return text;
  const moment = new Date(text);
  return Number.isNaN(moment.getTime()) ? undefined : localDay(moment);
}

/** The first day of the month that is so many months away. */
export function monthAt(day: string, plusMonths = 0): string {
  const date = new Date(day);
  return dayOf(new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + plusMonths)));
}

/** The days of a month in weeks that begin on Sunday; nothing where another month's would be. */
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
