import { int, record, text, type Of } from '@/core/models/json_record';

/** One row of the price details; a row of type 2 is taken off. */
export const PriceBreakdown = record({
  name: text('name'),
  type: int('type'),
  amount: text('amount'),
});
export type PriceBreakdown = Of<typeof PriceBreakdown>;
