import { toCapitalized } from '@/core/utils/texts';

/** The letters that are no plain ones with an accent. */
const spelledOut: Record<string, string> = {
  ß: 'ss',
  æ: 'ae',
  œ: 'oe',
  ø: 'o',
  ł: 'l',
  đ: 'd',
  ð: 'd',
  þ: 'th',
  ħ: 'h',
  ŧ: 't',
  ŋ: 'n',
  ı: 'i',
  ə: 'e',
};

/** Couriers print plain letters only, so "é" becomes "e" and "ß" becomes "ss". */
export const latinLetters = (text: string): string =>
  text
    .normalize('NFKD')
    .replace(/\p{Pd}/gu, ' ')
    .replace(/[^a-z\s]/gi, (letter) => {
      const small = letter.toLowerCase();
      const plain = spelledOut[small] ?? '';
      return letter === small ? plain : toCapitalized(plain);
    });

const isDigit = (code: number): boolean => /\p{Nd}/u.test(String.fromCodePoint(code));

/** Keyboards for other scripts have digits of their own: "९" becomes "9". */
export const plainDigits = (text: string): string =>
  text.replace(/\p{Nd}/gu, (digit) => {
    // Every script has its ten digits in a row, from 0 on.
    let value = 0;
    while (isDigit(digit.codePointAt(0)! - value - 1)) value += 1;
    return String(value % 10);
  });

const INDIA = '91';

/**
 * A phone number without its country code. Numbers are often pasted with the code that is beside
 * the field already, and in India also written with a 0 before their ten digits. Another country's
 * code stays, so that the number is refused and not kept under the wrong country.
 */
export function nationalNumber(text: string, countryCode = '', maxLength?: number): string {
  const code = countryCode.replace(/\D/g, '');
  let number = text.replace(/\D/g, '');
  if (/^\s*(\+|00)/.test(text)) {
    number = number.replace(/^00/, '');
    if (!code || !number.startsWith(code)) return `+${number}`;
    number = number.slice(code.length);
  }
  if (code === INDIA) {
    number = number.replace(/^(0|91)+(?=\d{10}$)/, '');
    // Only the twelfth digit tells whether somebody is typing the code or a number like it.
    if (number.startsWith(INDIA)) return number;
  }
  return number.slice(0, maxLength);
}

/** What is wrong with a number that still has a country code after `nationalNumber`. */
export const codeProblem = (number: string): string | undefined =>
  number.startsWith('+') ? 'Enter the number without its country code' : undefined;
