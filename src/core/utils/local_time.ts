/** Times in the store are local texts such as "2024-03-05 14:07:09.123000". */
export function localTimeText(time = new Date()): string {
  const local = new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
  return local.toISOString().replace('T', ' ').replace('Z', '000');
}

/** Whole minutes since a stored time, truncated; not a number when the text is no time. */
export function minutesSince(text: string): number {
  const time = new Date(text.slice(0, 23).replace(' ', 'T'));
  return Math.trunc((Date.now() - time.getTime()) / 60_000);
}
