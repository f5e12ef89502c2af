import { bagSums } from '../bag/sums';
import { chosenAddresses } from '../state/address_book';
import { currencyOf, type Place } from '../state/place';
import { INDIA } from '../state/switches';

/** A way to pay through a bank. */
export interface PaymentMode {
  mode: string;
  title: string;
  /** What the bank knows of her. */
  account: string;
  /** Per cent that the shop takes off while it wants to be paid at once. */
  prepaidOffer?: number;
}

const indian: readonly PaymentMode[] = [
  {
    mode: 'card',
    title: 'Credit / Debit Card',
    account: 'Card ending 4242',
    prepaidOffer: 3,
  },
  { mode: 'upi', title: 'UPI', account: 'UPI number ending 2233', prepaidOffer: 5 },
  { mode: 'netbanking', title: 'Net Banking', account: 'Savings account ending 0731' },
  { mode: 'mobile-wallet', title: 'Mobile Wallet', account: 'Wallet ending 2233' },
];

const international: readonly PaymentMode[] = [
  { mode: 'world-card', title: 'International Card', account: 'Card ending 1881' },
  { mode: 'paypal', title: 'PayPal', account: 'Your PayPal balance' },
];

export const paymentModeOf = (name: string): PaymentMode | undefined =>
  [...indian, ...international].find(({ mode }) => mode === name);

/** Who pays in rupees has no use for the modes of other countries. */
export function modesFor(place: Place) {
  const isIndian = currencyOf(place).code === 'INR';
  const groups = place.world.switches.paymentGroups ?? (isIndian ? 'indian' : 'both');
  return {
    indian: groups === 'international' ? undefined : indian,
    international: groups === 'indian' ? undefined : international,
  };
}

/** Rupees that a courier carries at most. */
const MOST_CASH = 250_000;

/** Whether the courier may take the money: for a parcel within India that could be sold again. */
export function takesCash(place: Place): boolean {
  const { addressBook, bag } = place.session.shopper;
  const { shipping } = chosenAddresses(addressBook);
  const isOrdinary =
    bag.giftCards.length === 0 && bag.lines.every(({ customization }) => !customization);
  return (
    isOrdinary &&
    shipping?.country_id === INDIA &&
    currencyOf(place).code === 'INR' &&
    bagSums(place).payable <= MOST_CASH
  );
}

/** What paying at once takes off a price. */
export const prepaidDiscount = (
  { world }: Place,
  { prepaidOffer = 0 }: PaymentMode,
  payable: number,
): number => (world.switches.prepaidOffers ? Math.round((payable * prepaidOffer) / 100) : 0);
