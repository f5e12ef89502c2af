import { expect, test } from 'vitest';
import { TextValidation } from './validators';

const { validateBasicText, validateEmail, validateName, validatePass, validateSizeDecimal } =
  TextValidation;
const search = (text: string) => validateBasicText(text, { fromSearch: true });
const shortPass = (text: string) => validatePass(text, 16);

const EMPTY = "Field can't be Empty";
const EMAIL = 'Enter Valid Email';
const PASSWORD = 'Enter Valid Password';

test.each<[(text: string) => string | undefined, Record<string, string | undefined>]>([
  [validateBasicText, { '': EMPTY, ' a': 'No Spaces Allowed at Start', a: undefined }],
  [search, { si: 'Please provide atleast 3 characters to search', sil: undefined }],
  [
    validateName,
    {
      '': EMPTY,
      ' Asha': 'No Spaces allowed',
      Al: 'Name must be more than 2 charater',
      Ali: undefined,
      ['a'.repeat(100)]: undefined,
      ['a'.repeat(101)]: 'Name must not be more than 100 charater',
    },
  ],
  [
    validateEmail,
    {
      '': EMPTY,
      'asha.rao@mail.shop.in': undefined,
      '"asha rao"@shop.in': undefined,
      'asha@[10.0.0.1]': undefined,
      'asha@shop.i': EMAIL,
      'asha@shop': EMAIL,
      'asha..rao@shop.in': EMAIL,
      'asha@shop.in ': EMAIL,
      'asha@rao@shop.in': EMAIL,
    },
  ],
  [
    shortPass,
    {
      Abcdefgh1: PASSWORD,
      'Abcdefgh1!': undefined,
      'abcdefgh1!': PASSWORD,
      'Abcde1!': PASSWORD,
      'Abcdefghijklmno1!': PASSWORD,
    },
  ],
  [validatePass, { 'Abcdefghijklmno1!': undefined }],
  [
    validateSizeDecimal,
    {
      '': 'Incorrect Measurement',
      '36': undefined,
      '36.5': undefined,
      '99': undefined,
      '99.99': 'Incorrect',
      '100': 'Incorrect',
      '36.555': 'Incorrect',
      ' ': 'Incorrect',
      x: 'Incorrect',
    },
  ],
])('the rule %o gives the right message for each text', (rule, cases) => {
  const verdicts = Object.keys(cases).map((text) => [text, rule(text)]);
  expect(Object.fromEntries(verdicts)).toEqual(cases);
});
