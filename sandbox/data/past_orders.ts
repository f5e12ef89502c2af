import type { Stage } from '../state/purchase';
import type { BagLine, GiftCard } from '../state/bag';

/** Something that a shopper has ordered before. */
export interface PastOrder {
  daysAgo: number;
  /** Ids of products. */
  pieces: number[];
  now: Stage | 'cancelled';
  paidBy: string;
  coupon?: string;
  /** Rupees. */
  fromWallet?: number;
  fromPoints?: number;
  measurements?: BagLine['customization'];
  giftCard?: Pick<GiftCard, 'recipientName' | 'recipientEmail' | 'message' | 'amount'>;
  note?: { giftMessage: string; instructions: string };
  /** The price of a dollar, for an order that was paid in dollars and went to her sister abroad. */
  rupeesForDollar?: number;
  isRated?: boolean;
}

const CARD = 'Credit / Debit Card';
const CASH = 'Cash On Delivery';
const UPI = 'UPI';

const remarkable: PastOrder[] = [
  { daysAgo: 2, pieces: [100_152], now: 'pending', paidBy: UPI, fromWallet: 6_900 },
  {
    daysAgo: 6,
    pieces: [100_708],
    now: 'processing',
    paidBy: CARD,
    measurements: {
      measurement_unit: 'inch',
      parameters: { Bust: '36', Waist: '30', Hips: '39', 'Sleeve Length': '17' },
    },
  },
  { daysAgo: 9, pieces: [100_131, 100_609], now: 'shipped', paidBy: CASH },
  {
    daysAgo: 12,
    pieces: [100_307, 100_602, 100_622, 100_140],
    now: 'delivered',
    paidBy: CARD,
    note: { giftMessage: 'For the bride, with all my love', instructions: 'Please no invoice.' },
    // Paid with the refund for the cancelled order below, and with the points of a year.
    fromWallet: 74_700,
    fromPoints: 7_281,
  },
  { daysAgo: 20, pieces: [100_163], now: 'cancelled', paidBy: CARD, coupon: 'SAVE10' },
  { daysAgo: 27, pieces: [100_140], now: 'delivered', paidBy: 'PayPal', rupeesForDollar: 79 },
  {
    daysAgo: 33,
    pieces: [],
    now: 'delivered',
    paidBy: UPI,
    giftCard: {
      recipientName: 'Meera Raman',
      recipientEmail: 'meera@vemrastyle.example',
      message: 'Buy the earrings.',
      amount: 5_000,
    },
  },
  { daysAgo: 41, pieces: [100_419], now: 'delivered', paidBy: CASH, isRated: true },
  {
    daysAgo: 56,
    pieces: [100_214],
    now: 'delivered',
    paidBy: UPI,
    coupon: 'FESTIVE5000',
    fromWallet: 1_500,
  },
];

const others = [
  100_118, 100_122, 100_411, 100_615, 100_427, 100_609, 100_402, 100_602, 100_152, 100_131, 100_622,
  100_140, 100_163, 100_419, 100_705,
];

/** What Asha has ordered over the years: three pages of it, the newest first. */
export const pastOrders: readonly PastOrder[] = [
  ...remarkable,
  ...others.map((piece, index): PastOrder => ({
    daysAgo: 70 + index * 31,
    pieces: [piece],
    now: 'delivered',
    paidBy: [CARD, UPI, CASH][index % 3]!,
    isRated: index % 2 === 0,
  })),
];

export const BUYER = 'asha@vemrastyle.example';
