import type { Country } from '../data/countries';
import type { Session } from './session';

export interface Order {
  id: number;
  placedAt: number;
  /** How it is paid, as the shopper reads it. */
  paidBy: string;
  /** In her currency. */
  payable: number;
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
  /** How many times the shop will say that it hasn't heard from the bank yet. */
  unheard: number;
}

/** Money that a bank has taken. */
export interface Charge {
  orderId: number;
  amount: number;
  currency: string;
  mode: string;
}
