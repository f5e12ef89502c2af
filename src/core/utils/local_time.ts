/** Times in the store are local texts such as "2024-03-05 14:07:09.123000". */
export function localTimeText(time = new Date()): string {
  const local = new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
  return local.toISOString().replace('T', ' ').replace('Z', '000');
}

/**
 * Whole minutes since a stored time. Infinity if the time is in the future, because the clock was
 * set back since; NaN if the text is no time.
 */
export function minutesSince(text: string): number {
  const time = new Date(text.slice(0, 23).replace(' ', 'T'));
  const minutes = Math.trunc((Date.now() - time.getTime()) / 60_000);
  return minutes < 0 ? Infinity : minutes;
}
