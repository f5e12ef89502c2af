import { num, orElse, orFail, record, required, text, type Of } from '@/core/utils/json_record';

const REDEEM_FROM = 'REDEEM FROM ';

const redeemableItems = record({
  redeemedAmount: orElse(orFail(num('redeemed_amount')), 0),
  title: required(text('title')),
  subTitle: text('sub_title'),
  balance: orElse(orFail(num('balance')), 0),
  note: text('note'),
});

/** A balance that can pay a part of the order: the wallet, a credit, the loyalty points. */
export type RedeemableItems = Of<typeof redeemableItems>;
export const RedeemableItems = {
  ...redeemableItems,
  /** "WALLET" of "REDEEM FROM WALLET". */
  nameOf: ({ title }: RedeemableItems): string => title.replaceAll(REDEEM_FROM, ''),
};
