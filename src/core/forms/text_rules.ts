import { codeProblem, plainDigits } from './typed_texts';
import { EMPTY, TextValidation } from './validators';

/** What a field is for; it decides on the keyboard and on what counts as a valid text. */
export type KeyboardType =
  'email' | 'phone' | 'name' | 'text' | 'number' | 'decimal' | 'password' | 'multiline' | 'url';

type Rule = (text: string, maxLength?: number) => string | undefined;

const notEmpty: Rule = (text) => (text === '' ? EMPTY : undefined);

const phone: Rule = (text, maxLength) => {
  if (text === '') return EMPTY;
  // Without a limit the field has no country beside it, so the number may have its country code.
  const problem = maxLength && codeProblem(text);
  if (problem) return problem;
  // People write "+91 (0)98765-43210", but no letters.
  const digits = /\p{L}/u.test(text) ? 0 : text.replace(/\D/g, '').length;
  if (maxLength === 10) return digits === 10 ? undefined : 'Mobile Number must be of 10 digits';
  const fits = digits >= 7 && digits <= 15;
  return fits ? undefined : 'Mobile Number must be of 7 to 15 digits';
};

const rules: Partial<Record<KeyboardType, Rule>> = {
  email: (text) => TextValidation.validateEmail(text),
  phone,
  name: (text) => TextValidation.validateName(text),
  text: (text) => TextValidation.validateBasicText(text),
  number: notEmpty,
  decimal: (text) => TextValidation.validateSizeDecimal(text),
  password: (text, maxLength) => TextValidation.validatePass(text, maxLength),
};

/** What is wrong with a text, in words for the shopper; undefined if it is fine. */
export const problemOf = (type: KeyboardType, text: string, maxLength?: number) =>
  rules[type]?.(text, maxLength);

export interface TextFilter {
  /** A plain text, not a pattern. */
  formatter?: string;
  /** Changes the text in its own way. Used only without a formatter. */
  masking?: (text: string) => string;
}

const numbers: KeyboardType[] = ['phone', 'number', 'decimal'];

/** Keyboards add a blank after a suggested e-mail address. */
export const emailOf = (typed: string): string => typed.replace(/\s/g, '');

/** The part of a typed or pasted text that the field keeps. */
export function filtered(type: KeyboardType, typed: string, filter: TextFilter): string {
  const { formatter, masking } = filter;
  if (type === 'email') return emailOf(typed);
  const text = numbers.includes(type) ? plainDigits(typed) : typed;
  if (!formatter) return type !== 'password' && masking ? masking(text) : text;
  if (type === 'phone' || type === 'number') return text.replace(/\D/g, '');
  return text.replaceAll(formatter, '');
}

/** The checklist under a password. It only informs: the field's validator decides. */
export function passwordRules(text: string, maxLength?: number): [rule: string, isMet: boolean][] {
  const fits = text.length >= 8 && text.length <= (maxLength ?? Infinity);
  return [
    ['Has digit', /\d/.test(text)],
    ['Has uppercase letter', /[A-Z]/.test(text)],
    ['Has lowercase letter', /[a-z]/.test(text)],
    ['Has special character', /[!#$%^&*(),.?:{}@|<>"]/.test(text)],
    [maxLength ? `Must be 8-${maxLength} characters long` : 'Min of 8 characters', fits],
  ];
}
