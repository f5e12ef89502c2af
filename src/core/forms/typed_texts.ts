/** Couriers print plain letters only, so "é" becomes "e". */
export const latinLetters = (text: string): string =>
  text.normalize('NFD').replace(/[^a-z\s]/gi, '');

/**
 * A phone number without its country code. Numbers are often pasted with the code that is beside
 * the field already. Another country's code stays, so that the number is refused and not kept under
 * the wrong country.
 */
export function nationalNumber(text: string, countryCode = ''): string {
  const digits = text.replace(/\D/g, '');
  if (!/^\s*(\+|00)/.test(text)) return digits;
  const number = digits.replace(/^00/, '');
  const code = countryCode.replace(/\D/g, '');
  return code && number.startsWith(code) ? number.slice(code.length) : `+${number}`;
}

/** What is wrong with a number that still has a country code after `nationalNumber`. */
export const codeProblem = (number: string): string | undefined =>
  number.startsWith('+') ? 'Enter the number without its country code' : undefined;
