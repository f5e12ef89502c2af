/** Couriers print plain letters only; "é" is an "e" with something on it. */
export const latinLetters = (text: string): string =>
  text.normalize('NFD').replace(/[^a-z\s]/gi, '');

/**
 * Numbers are often pasted whole, with the country's code that stands beside the field already. The
 * code of another country stays and is refused, or the number would be kept under the wrong one.
 */
export function nationalNumber(text: string, countryCode = ''): string {
  const digits = text.replace(/\D/g, '');
  if (!/^\s*(\+|00)/.test(text)) return digits;
  const number = digits.replace(/^00/, '');
  const code = countryCode.replace(/\D/g, '');
  return code && number.startsWith(code) ? number.slice(code.length) : `+${number}`;
}

/** What is wrong with a number that `nationalNumber` could not free of its code. */
export const codeProblem = (number: string): string | undefined =>
  number.startsWith('+') ? 'Enter the number without its country code' : undefined;
