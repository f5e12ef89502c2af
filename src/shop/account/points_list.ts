import {
  asObject,
  dataOf,
  list,
  num,
  orElse,
  orFail,
  own,
  record,
  text,
  textForm,
  type JsonObject,
  type Of,
} from '@/core/utils/json_record';

export const TeirChangeHistory = record({
  date: text('date'),
  previousTier: text('previous_tier'),
  currentTier: text('current_tier'),
  status: text('status'),
});
export type TeirChangeHistory = Of<typeof TeirChangeHistory>;

/** One balance: wallet, credit or points. The amounts of the other kinds are empty texts. */
export interface Points {
  name?: string;
  wallet: string;
  credit: string;
  loyaltyPoints: string;
  loyaltyCurrencyEquivalent: string;
}

const balances = ['wallet', 'credit', 'loyalty_points'];

const Points = {
  fromJson(json: unknown): Points {
    const balance = asObject(json, 'balance');
    // One that she has nothing in may come without an amount.
    if (!balances.some((kind) => textForm(balance).includes(kind)))
      throw new TypeError('A balance of no known kind');
    const amount = (key: string) => (key in balance ? textForm(balance[key]) : '');
    return {
      name: text('name').read(balance.name, balance),
      wallet: amount('wallet'),
      credit: amount('credit'),
      loyaltyPoints: amount('loyalty_points'),
      loyaltyCurrencyEquivalent: amount('loyalty_currency_equivalent'),
    };
  },
  toJson: (points: Points): JsonObject => ({ ...points }),
};

const giftCardBalance = orFail(num('gift_card_balance'));

const pointsList = record({
  currentTier: text('current_tier'),
  tierChangeHistory: orElse(list('tier_change_history', TeirChangeHistory), []),
  /** Undefined once the card is spent. */
  giftCardBalance: {
    ...giftCardBalance,
    read: (value, source) => giftCardBalance.read(value, source) || undefined,
  },
  buckets: orFail(list('buckets', Points)),
  error: own<string>(),
});

/** What a shopper has in her wallet, or in points, and the tiers that she has been in. */
export type PointsList = Of<typeof pointsList>;
export const PointsList = {
  fromJson: (answer: unknown): PointsList => pointsList.fromJson(dataOf(answer)),
};
