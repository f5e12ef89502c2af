import { int, list, num, record, text, type Field, type Of } from '@/core/utils/json_record';

/** One row of the price details of an order, a line or a refund. */
export const PriceBreakup = record({
  name: text('name'),
  /** "-" for a deduction. */
  sign: text('sign'),
  position: int('position'),
  amount: num('amount'),
});
export type PriceBreakup = Of<typeof PriceBreakup>;

/** Price rows, sorted as they are shown. */
export function breakup(key: string): Field<PriceBreakup[] | undefined> {
  const field = list(key, PriceBreakup);
  return {
    ...field,
    read: (value, source) =>
      field
        .read(value, source)
        ?.toSorted((one, other) => (one.position ?? 0) - (other.position ?? 0)),
  };
}
