/*
 * Checks the conversion of body measurements between units and the cleaning of typed text.
 * Conversions shown in the form are rounded to hundredths, while the other unit is calculated
 * without that rounding.
 */
import { expect, test } from 'vitest';
import { BodyMeasure, BUST, WEIGHT } from './body_measure';

const measured = (scale: typeof WEIGHT, text: string) => {
  const measure = new BodyMeasure(scale);
  measure.edit(text);
  return measure;
};

// 65 times 2.205 is 143.325, shown as 143.33; dividing that gives 65.002, shown as 65.00. An empty
// measurement changes just its unit.
test('a measurement can be converted to the other unit and back', () => {
  const weight = measured(WEIGHT, '65');
  weight.convert();
  expect(weight.withUnit).toBe('143.33 Pounds');
  weight.convert();
  expect(weight.withUnit).toBe('65.00 Kilograms');
  expect(weight.inUnit(0)).toBe('65.00');

  const empty = new BodyMeasure(WEIGHT);
  empty.convert();
  expect([empty.text, empty.unit.example, empty.inUnit(0)]).toEqual(['', 'Ex: 143', '']);
});

test('the size service gets the typed number, or the exact conversion of it', () => {
  const weight = new BodyMeasure(WEIGHT);
  weight.convert();
  weight.edit('143');
  expect(weight.inUnit(0)).toBe('64.85260770975056');
  const bust = measured(BUST, '38');
  expect(bust.inUnit(1)).toBe('96.52');
  bust.convert();
  expect([bust.text, bust.inUnit(1)]).toEqual(['96.52', '96.52']);
});

test.each([
  ['', '65 kg', '65'],
  ['', '62,5', '62.5'],
  ['', '.', '0.'],
  ['143', '1433', '143'],
  ['96.52', '96.5', '96.5'],
  ['96.52', '9652', '96'],
  ['96.5', '965', '96'],
  ['2202.79', '2202.7', '2202.7'],
  ['96.52', '', ''],
])('%j changed to %j becomes %j', (before, typed, after) => {
  // Set directly, because `edit` would refuse 2202.79: four digits before the point can only come
  // from a conversion.
  const measure = new BodyMeasure(WEIGHT);
  measure.text = before;
  measure.edit(typed);
  expect(measure.text).toBe(after);
});
