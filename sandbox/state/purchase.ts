import type { bagSummary } from '../bag/summary';
import type { Country } from '../data/countries';
import type { Balances } from './bag';
import type { Session } from './session';

/** The stages of an order, from the first to the last. */
export const stages = [
  'pending',
  'processing',
  'shipped',
  'out for delivery',
  'delivered',
] as const;
export type Stage = (typeof stages)[number];

export interface Order {
  id: number;
  placedAt: number;
  /** How it is paid, as the shopper reads it. */
  paidBy: string;
  /** The bag just as its payment page showed it. */
  bag: ReturnType<typeof bagSummary>;
  /** What was taken off for paying at once. */
  prepaidDiscount: number;
  /** In her currency, as all amounts: what it costs, and what of it her balances didn't pay. */
  price: number;
  payable: number;
  /** What of it each balance paid. */
  redeemed: Balances;
  currency: Country['currency'];
}

/**
 * What a shopper is about to order, from the moment she is asked how to pay. It has its number
 * already, and however many ways to pay she tries, it is ordered once.
 */
export interface Purchase {
  orderId: number;
  /** Stands in the addresses of the bank's pages, which know her by it. */
  key: string;
  session: Session;
  order?: Order;
  /** How many more times the shop says that it hasn't heard from the bank yet. */
  unheard: number;
}

/** Money that a bank has taken. */
export interface Charge {
  orderId: number;
  amount: number;
  currency: string;
  mode: string;
}
