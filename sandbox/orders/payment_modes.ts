import { bagSums } from '../bag/sums';
import { chosenAddresses } from '../state/address_book';
import { currencyOf, type Place } from '../state/place';
import { INDIA } from '../state/switches';

/** A way to pay through a bank. */
export interface PaymentMode {
  mode: string;
  title: string;
  /** The shopper's card or account, as the bank's page names it. */
  account: string;
  /** Per cent off for paying at once, while the switch for such offers is on. */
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

/** Who pays in rupees is offered only Indian ways to pay, unless a switch says otherwise. */
export function modesFor(place: Place) {
  const isIndian = currencyOf(place).code === 'INR';
  const groups = place.world.switches.paymentGroups ?? (isIndian ? 'indian' : 'both');
  return {
    indian: groups === 'international' ? undefined : indian,
    international: groups === 'indian' ? undefined : international,
  };
}

/** The most that a courier takes in cash, in rupees. */
const MOST_CASH = 250_000;

/** Cash on delivery is for parcels within India, with pieces that the shop could sell again. */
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
