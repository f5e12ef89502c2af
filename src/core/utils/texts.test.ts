import { expect, test } from 'vitest';
import { encodedQuery, onlyCapitalize, stringFormalCase, toTitleCase } from './texts';

test.each([
  [stringFormalCase, 'lehenga_sets-new', 'Lehenga sets new'],
  [stringFormalCase, '', ''],
  [toTitleCase, 'red   silk SAREE', 'Red Silk Saree'],
  [onlyCapitalize, 'LOYALTY  POINTS_2', 'Loyalty  Points_2'],
  [encodedQuery, ' silk & gold ', 'silk%20%26%20gold'],
])('%o turns "%s" into "%s"', (convert, text, wanted) => {
  expect(convert(text)).toBe(wanted);
});
