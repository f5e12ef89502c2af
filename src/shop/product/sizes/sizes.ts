import type { ProductData } from '../product_data';
import type { ProductSize } from './product_size';
import { displayPrice, ownPrice, parseWhole } from '@/shop/country/prices';

/** Reads a size token of the search services: id|name||MRP|discount|price||ready to ship. */
export function sizeReadhandler(token: string): ProductSize {
  const [id, name, , mrp, discount, youPay, , readyToShip] = token.split('|');
  if (!id || name === undefined || !mrp || !discount || !youPay || readyToShip === undefined) {
    throw new TypeError(`"${token}" is no size`);
  }
  return {
    id: parseWhole(id),
    name,
    mrp: ownPrice(mrp),
    youPay: ownPrice(youPay),
    inrMrp: mrp,
    inrYouPay: youPay,
    displayMrp: displayPrice(mrp),
    displayYouPay: displayPrice(youPay),
    discountPercentage: parseWhole(discount),
    rts: readyToShip === '1',
    inCart: false,
    needFasterDeliveryStylesFlag: false,
    isSelectedSize: false,
  };
}

/** The quantity of a size tells nothing: a piece that isn't in stock may be made to order. */
export const isSoldOut = ({ sizes, inStock }: Partial<ProductData>): boolean =>
  inStock === false || sizes?.length === 0;

/** A product in one size for everybody needs no size chart. */
export const canCompare = (sizes: readonly ProductSize[] = []): boolean =>
  !sizes[0]?.name.includes('FREE SIZE');

/**
 * Finds a size by its name in any letter case, because other services write "m" for the shop's "M".
 */
export const sizeNamed = (sizes: readonly ProductSize[], name: string): ProductSize | undefined =>
  sizes.find((size) => size.name.toLowerCase() === name.trim().toLowerCase());
