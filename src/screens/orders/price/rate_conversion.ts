import type { Currency } from '@/shop/country/country_currency_list';
import { money } from '@/shop/country/money';
import { digitFormatter, roundHalfAwayFromZero } from '@/shop/country/prices';

/** What an order keeps in rupees, as the shopper has paid it. */
export const rateConversion = (amount = 0, rate?: number): string =>
  digitFormatter(roundHalfAwayFromZero(amount / (rate || 1)));

/** The same with the currency's sign before it; `write` may set a blank between them. */
export const amountIn = (currency: Currency | undefined, amount?: number, write = money): string =>
  write(rateConversion(amount, currency?.rate), currency?.title ?? '');
