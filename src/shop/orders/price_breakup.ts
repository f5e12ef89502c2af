import { int, list, num, record, text, type Field, type Of } from '@/core/utils/json_record';
import { parseDecimal } from '@/shop/country/prices';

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

/** A refunded amount, which the shop sends as a number or as a text. */
export function refund(key: string): Field<number> {
  const field = num(key);
  return {
    ...field,
    read: (value, source) =>
      typeof value === 'string' ? parseDecimal(value) : (field.read(value, source) ?? 0),
  };
}
