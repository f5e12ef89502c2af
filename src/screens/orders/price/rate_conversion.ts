import type { Currency } from '@/shop/country/country_currency_list';
import { digitFormatter, roundHalfAwayFromZero } from '@/shop/country/prices';

/** What an order keeps in rupees, as the shopper has paid it. */
export const rateConversion = (amount = 0, rate?: number): string =>
  digitFormatter(roundHalfAwayFromZero(amount / (rate || 1)));

/** The same with the currency's sign before it. */
export const amountIn = (currency: Currency | undefined, amount?: number, gap = ''): string =>
  `${currency?.title ?? ''}${gap}${rateConversion(amount, currency?.rate)}`;
