/** A piece in one size. The two ids name the line in every service. */
export interface BagLine {
  productId: number;
  sizeId: number;
  /** The shopper's measurements and wishes, if the piece is made to measure. */
  customization?: Record<string, unknown>;
  /** The day that she needs it for, as 2027-02-14. */
  eventDate: string;
}

export interface GiftCard {
  id: number;
  senderName: string;
  recipientName: string;
  recipientEmail: string;
  message: string;
  /** In the currency that she chose for the card. */
  amount: number;
  currencyCode: string;
  createdAt: number;
  changedAt: number;
}

/** What a shopper can pay with in place of money. A gift card that was given to her becomes credit. */
export const balanceNames = ['wallet', 'credit', 'loyalty points'] as const;
export type BalanceName = (typeof balanceNames)[number];

/** In rupees. */
export type Balances = Record<BalanceName, number>;

export const noBalances = (): Balances => ({ wallet: 0, credit: 0, 'loyalty points': 0 });

export interface Bag {
  /** The newest first. */
  lines: BagLine[];
  giftCards: GiftCard[];
  /** The code that she applied. */
  coupon: string;
  /** What she wants to pay from her balances. */
  redeemed: Balances;
  note: { isGift: boolean; giftMessage: string; instructions: string };
}

export const newBag = (known: Partial<Bag> = {}): Bag => ({
  lines: [],
  giftCards: [],
  coupon: '',
  redeemed: noBalances(),
  note: { isGift: false, giftMessage: '', instructions: '' },
  ...known,
});

export const isEmpty = ({ lines, giftCards }: Bag): boolean =>
  lines.length === 0 && giftCards.length === 0;

export const lineOf = (
  productId: number,
  sizeId: number,
  more: Partial<BagLine> = {},
): BagLine => ({ productId, sizeId, eventDate: '', ...more });

type Named = Pick<BagLine, 'productId' | 'sizeId'>;

export const isSame = (one: Named, other: Named): boolean =>
  one.productId === other.productId && one.sizeId === other.sizeId;

/** Puts a guest's bag before the shopper's own. Nothing comes twice, however often she signs in. */
export function joinBags(brought: Bag, own: Bag): Bag {
  const isNew = (line: BagLine) => !brought.lines.some((other) => isSame(line, other));
  const isNewCard = ({ id }: GiftCard) => !brought.giftCards.some((other) => other.id === id);
  return {
    ...own,
    lines: [...brought.lines, ...own.lines.filter(isNew)],
    giftCards: [...brought.giftCards, ...own.giftCards.filter(isNewCard)],
    coupon: brought.coupon || own.coupon,
  };
}

/** What the app counts on the bag's badge. A gift card is no product, but it counts as well. */
export function bagCount({ lines, giftCards }: Bag) {
  const cart_items = [
    ...lines.map(({ productId, sizeId, customization }) => ({
      id: productId,
      product_id: productId,
      size_id: sizeId,
      customized: customization !== undefined,
    })),
    ...giftCards.map(() => ({ id: 0, product_id: 0, size_id: 0, customized: false })),
  ];
  return { total_items: cart_items.length, cart_items };
}
