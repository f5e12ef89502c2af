/** Times in the store are local texts such as "2024-03-05 14:07:09.123000". */
export function localTimeText(time = new Date()): string {
  const local = new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
  return local.toISOString().replace('T', ' ').replace('Z', '000');
}

/**
 * Whole minutes since a stored time, truncated. A time in the future, from before the clock was set
 * back, is infinitely long ago; a text that is no time gives no number.
 */
export function minutesSince(text: string): number {
  const time = new Date(text.slice(0, 23).replace(' ', 'T'));
  const minutes = Math.trunc((Date.now() - time.getTime()) / 60_000);
  return minutes < 0 ? Infinity : minutes;
}
