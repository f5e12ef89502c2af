import type { Currency } from '@/shop/country/country_currency_list';
import { money } from '@/shop/country/money';
import { digitFormatter, roundHalfAwayFromZero } from '@/shop/country/prices';

/** Converts an amount, which the shop keeps in rupees, to the order's currency. */
export const rateConversion = (amount = 0, rate?: number): string =>
  digitFormatter(roundHalfAwayFromZero(amount / (rate || 1)));

/** Like `rateConversion`, with the currency's sign. Pass `write` to put a blank after the sign. */
export const amountIn = (currency: Currency | undefined, amount?: number, write = money): string =>
  write(rateConversion(amount, currency?.rate), currency?.title ?? '');
