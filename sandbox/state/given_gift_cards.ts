import { randomInt } from 'node:crypto';
import type { Shopper } from './shopper';
import { book } from './transactions';
import type { World } from './world';

/** A gift card that somebody was given. It can be added to one account, once. */
export interface GivenGiftCard {
  number: string;
  pin: string;
  rupees: number;
  isUsed: boolean;
  /** Its id in the bag, if it was bought in this sandbox. */
  boughtAs?: number;
}

export const givenGiftCards = (): GivenGiftCard[] => [
  { number: '6042118025000014', pin: '2468', rupees: 25_000, isUsed: false },
  { number: '6042118002000021', pin: '0246', rupees: 2_000, isUsed: false },
  { number: '6042118005000038', pin: '9753', rupees: 5_000, isUsed: true },
];

const digits = (count: number) => String(randomInt(10 ** count)).padStart(count, '0');

export const newGiftCard = (boughtAs: number, rupees: number): GivenGiftCard => ({
  number: `6042118${digits(9)}`,
  pin: digits(4),
  rupees,
  isUsed: false,
  boughtAs,
});

/** Makes a card a part of her credit, or gives the reason why that can't be. */
export function addToCredit(
  { giftCards }: World,
  shopper: Shopper,
  number: string,
  pin: string,
): string | undefined {
  const card = giftCards.find((one) => one.number === number && one.pin === pin);
  if (!card) return 'We don’t know this card. Please check its number and PIN.';
  if (card.isUsed) return 'This gift card has been used before.';
  card.isUsed = true;
  book(shopper, { balance: 'credit', amount: card.rupees, isGiftCard: true });
  return undefined;
}
