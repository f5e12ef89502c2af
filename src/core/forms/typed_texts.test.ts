import { expect, test } from 'vitest';
import { latinLetters, nationalNumber } from './typed_texts';

test.each([
  ['98450 12233', '9845012233'],
  ['+91 98450-12233', '9845012233'],
  ['0091 9845012233', '9845012233'],
  ['098450 12233', '9845012233'],
  ['91 98450 12233', '9845012233'],
  ['+91 (0)98450 12233', '9845012233'],
  ['9198450122', '9198450122'],
  ['91984501223', '91984501223'],
  ['98450122334', '9845012233'],
  ['+1 202 555 0143', '+12025550143'],
  ['+', '+'],
])('a shopper in India who types "%s" gets the number %s', (typed, number) => {
  expect(nationalNumber(typed, '+91', 10)).toBe(number);
});

test.each([
  ['Renée O’Hara 2', 'Renee OHara '],
  ['Jürgen Weiß', 'Jurgen Weiss'],
  ['Anne-Marie Østergård', 'Anne Marie Ostergard'],
])('the name "%s" is printed on the parcel as "%s"', (typed, printed) => {
  expect(latinLetters(typed)).toBe(printed);
});
