import { int, orElse, own, record, text, type Field, type Of } from '@/core/models/json_record';

const REDEEM_FROM = 'REDEEM FROM ';

const redeemed = int('redeemed_amount');

/** What follows from the amount that is redeemed already. */
const byRedeemed = <T extends string | boolean>(
  key: string,
  of: (amount: number) => T,
): Field<T> => ({
  key,
  read: (_, source) => of(redeemed.read(source.redeemed_amount, source) ?? 0),
  write: (value) => value,
});

const redeemableItems = record({
  redeemedAmount: redeemed,
  /** What the shopper has typed, or what is redeemed. */
  amountLocal: byRedeemed('amount_local', (amount) => (amount ? String(amount) : '')),
  /** More was typed than there is. */
  noAction: orElse(own<boolean>('no_action'), false),
  redeemed: byRedeemed('redeemed', (amount) => amount !== 0),
  title: text('title'),
  subTitle: text('sub_title'),
  balance: orElse(int('balance'), 0),
  note: text('note'),
});

/** A balance that can pay a part of the order: the wallet, a credit, the loyalty points. */
export type RedeemableItems = Of<typeof redeemableItems>;
export const RedeemableItems = {
  ...redeemableItems,
  /** "WALLET" of "REDEEM FROM WALLET". */
  nameOf: ({ title = '' }: RedeemableItems): string => title.replace(REDEEM_FROM, ''),
};
