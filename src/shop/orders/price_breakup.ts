import { int, list, num, record, text, type Field, type Of } from '@/core/utils/json_record';
import { parseDecimal } from '@/shop/country/prices';

/** One row of what an order, a line of it or a refund is made of. */
export const PriceBreakup = record({
  name: text('name'),
  /** "-" for what is taken off. */
  sign: text('sign'),
  position: int('position'),
  amount: num('amount'),
});
export type PriceBreakup = Of<typeof PriceBreakup>;

/** Rows in the order in which they are shown. */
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

/** The shop writes what it has paid back as a number or as a text. */
export function refund(key: string): Field<number> {
  const field = num(key);
  return {
    ...field,
    read: (value, source) =>
      typeof value === 'string' ? parseDecimal(value) : (field.read(value, source) ?? 0),
  };
}
