/*
 * Reads the rows of the price details from JSON and tells by a row's numeric type whether it is a
 * deduction.
 */
import { int, record, text, unlessEmpty, type Of } from '@/core/utils/json_record';

const DEDUCTION = 2;

const priceBreakdown = record({
  name: text('name'),
  type: int('type'),
  amount: unlessEmpty(text('amount')),
});

/** One row of the price details. */
export type PriceBreakdown = Of<typeof priceBreakdown>;
export const PriceBreakdown = {
  ...priceBreakdown,
  isDeduction: ({ type }: PriceBreakdown): boolean => type === DEDUCTION,
};
