/** Couriers print plain letters only; "é" is an "e" with something on it. */
export const latinLetters = (text: string): string =>
  text.normalize('NFD').replace(/[^a-z\s]/gi, '');

/** Numbers are often pasted whole, with the country's code that stands beside the field already. */
export function nationalNumber(text: string, countryCode = ''): string {
  const digits = text.replace(/\D/g, '');
  const code = countryCode.replace(/\D/g, '');
  const isWhole = /^\s*(\+|00)/.test(text) && code !== '';
  const number = isWhole ? digits.replace(/^00/, '') : digits;
  return isWhole && number.startsWith(code) ? number.slice(code.length) : digits;
}
