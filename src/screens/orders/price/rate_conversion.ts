import type { Currency } from '@/shop/country/country_currency_list';
import { money } from '@/shop/country/money';
import { digitFormatter, roundHalfAwayFromZero } from '@/shop/country/prices';

/** Converts an amount, which the shop keeps in rupees, to the order's currency. */
export const rateConversion = (amount: number, rate?: number): string =>
  digitFormatter(roundHalfAwayFromZero(amount / (rate || 1)));

/**
 * Like `rateConversion`, with the currency's sign; empty if the shop hasn't sent the amount. Pass
 * `write` to put a blank after the sign.
 */
export const amountIn = (currency: Currency | undefined, amount?: number, write = money): string =>
  amount === undefined ? '' : write(rateConversion(amount, currency?.rate), currency?.title ?? '');
