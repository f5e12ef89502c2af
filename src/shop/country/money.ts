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
