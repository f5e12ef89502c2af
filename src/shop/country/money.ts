import { currentPlace } from '@/shop/shopper/current_place';

/** The sign of the currency that she shops in; the rupee's until the shop has told one. */
export const ownSign = (): string => currentPlace.globalCurrencySign ?? '₹';

/** An amount behind the sign of its currency, which is hers unless another one is given: "₹1,500". */
export const money = (amount: string | number = '0', sign = ownSign()): string =>
  `${sign}${amount}`;

/** The same with a blank between them: "₹ 1,500". */
export const spacedMoney = (amount: string | number = '0', sign = ownSign()): string =>
  `${sign} ${amount}`;
