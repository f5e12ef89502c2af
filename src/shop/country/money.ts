import { currentPlace } from '@/shop/shopper/current_place';

/** The sign of the currency that the shopper shops in; "₹" until the shop has sent one. */
export const ownSign = (): string => currentPlace.globalCurrencySign ?? '₹';

/**
 * An amount with its currency sign, such as "₹1,500". Without `sign`, the shopper's own currency.
 */
export const money = (amount: string | number = '0', sign = ownSign()): string =>
  `${sign}${amount}`;

/** The same with a blank between them: "₹ 1,500". */
export const spacedMoney = (amount: string | number = '0', sign = ownSign()): string =>
  `${sign} ${amount}`;

/** The sign of a price that the app has converted; without an exchange rate it still is in rupees. */
const priceSign = (): string => (currentPlace.globalCurrencyRate ? ownSign() : '₹');

/** Empty without a price. One of 0 is one that the shop hasn't sent: it gives nothing away. */
const tagWith =
  (write: typeof money) =>
  (price?: string): string =>
    !price || price === '0' ? '' : write(price, priceSign());

/** A price in the form of `displayPrice`, with its sign: "₹1,500". */
export const priceTag = tagWith(money);

/** The same with a blank between them: "₹ 1,500". */
export const spacedPriceTag = tagWith(spacedMoney);
