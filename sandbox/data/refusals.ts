/** The numbers of refusals that several services have in common. */
export const NOT_SIGNED_IN = 1501;
export const BAG_EMPTY = 1602;
export const PRODUCT_GONE = 1701;

const refusals: [code: number, reason: string, message: string][] = [
  [BAG_EMPTY, 'The bag is empty', 'Your bag is empty.'],
  [
    1933,
    'Something in the bag has changed',
    'Some items in your cart has been changed, Please review your cart',
  ],
  [1601, 'It is in the bag already', 'Item Already Exist in your Bag'],
  [911, 'Another reason', 'We are sorry, that can’t be done right now.'],
];

/** The reasons for a refusal that can be chosen on the page of switches. */
export const reasons = refusals.map(([code, reason]): [number, string] => [code, reason]);

export const usualReason = (code: number): string =>
  (refusals.find(([known]) => known === code) ?? refusals.at(-1)!)[2];
