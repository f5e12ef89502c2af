import { written } from '../data/catalogue/prices';
import type { Country } from '../data/countries';

/** A way to pay through a bank. */
export interface PaymentMode {
  mode: string;
  title: string;
  /** What the bank knows of her. */
  account: string;
}

export const paymentModes: readonly PaymentMode[] = [
  { mode: 'card', title: 'Credit / Debit Card', account: 'Card ending 4242' },
  { mode: 'upi', title: 'UPI', account: 'UPI number ending 2233' },
  { mode: 'netbanking', title: 'Net Banking', account: 'Savings account ending 0731' },
  { mode: 'wallet', title: 'Mobile Wallet', account: 'Wallet of 98450 12233' },
  { mode: 'world-card', title: 'International Card', account: 'Card ending 1881' },
  { mode: 'paypal', title: 'PayPal', account: 'Balance and linked cards' },
];

export const paymentModeOf = (name = ''): PaymentMode | undefined =>
  paymentModes.find(({ mode }) => mode === name);

export const priceTag = ({ title }: Country['currency'], amount: number): string =>
  `${title}${title.length > 2 ? ' ' : ''}${written(amount)}`;
