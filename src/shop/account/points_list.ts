import {
  asList,
  dataOf,
  list,
  num,
  object,
  orElse,
  orFail,
  own,
  record,
  text,
  type Of,
  type Shape,
} from '@/core/utils/json_record';

export const TeirChangeHistory = record({
  date: text('date'),
  previousTier: text('previous_tier'),
  currentTier: text('current_tier'),
  status: text('status'),
});
export type TeirChangeHistory = Of<typeof TeirChangeHistory>;

/** The shop sends balances as numbers or as texts. One that she has nothing in may come without. */
const amount = (key: string) => orElse(orFail(text(key)), '');

/** One balance: wallet, credit or points. The amounts of the other kinds are empty texts. */
const Points = record({
  wallet: amount('wallet'),
  credit: amount('credit'),
  loyaltyPoints: amount('loyalty_points'),
  loyaltyCurrencyEquivalent: amount('loyalty_currency_equivalent'),
});
export type Points = Of<typeof Points>;

/** All of them, or none: she would take one that is left out for an empty one. */
const balances: Shape<Points[]> = {
  fromJson: (json) => asList(json).map(Points.fromJson),
  toJson: (points) => points.map(Points.toJson),
};

const giftCardBalance = num('gift_card_balance');

const pointsList = record({
  currentTier: text('current_tier'),
  tierChangeHistory: orElse(list('tier_change_history', TeirChangeHistory), []),
  /** Undefined once the card is spent. */
  giftCardBalance: {
    ...giftCardBalance,
    read: (value, source) => giftCardBalance.read(value, source) || undefined,
  },
  buckets: orFail(object('buckets', balances)),
  error: own<string>(),
});

/** What a shopper has in her wallet, or in points, and the tiers that she has been in. */
export type PointsList = Of<typeof pointsList>;
export const PointsList = {
  fromJson: (answer: unknown): PointsList => pointsList.fromJson(dataOf(answer)),
};
