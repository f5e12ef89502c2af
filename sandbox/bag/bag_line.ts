/*
 * Turns one piece of the bag into the flat record that the app draws, by laying the line's own
 * fields over the product's card. The card is spread first, so a key that both have takes its
 * value from here.
 */
import { productCard } from '../data/catalogue/answers/product_card';
import { written } from '../data/catalogue/prices';
import { currencyOf, locationOf, type Place } from '../state/place';
import type { Piece } from './pieces';

/** A piece of the bag as the app draws it: a product's card with what was chosen of it. */
export function bagLine(
  place: Place,
  { line, product, size, listPrice, price, takesOffers, isFree }: Piece,
) {
  // A gift's `size` still holds its regular prices, because `freeGiftFor` changes just `price` and
  // `isFree`. That is why `isFree` has to zero the raw amounts below.
  const { mrp, you_pay, inr_mrp, inr_you_pay, discount_percentage, estimated_delivery } = size;
  return {
    ...productCard(product, locationOf(place).code, currencyOf(place)),
    color_name: product.shade.colour.name,
    parent_id: 0,
    size_id: size.id,
    size_name: size.name,
    quantity: 1,
    mrp,
    you_pay: isFree ? '0' : you_pay,
    inr_mrp,
    inr_you_pay: isFree ? '0' : inr_you_pay,
    discount_percentage: isFree ? 100 : discount_percentage,
    display_mrp: written(listPrice),
    display_you_pay: written(price),
    estimated_delivery,
    event_date: line.eventDate,
    promo_excluded: !takesOffers,
    customized: line.customization !== undefined,
    customization: line.customization ?? {},
    is_free_gift: isFree ? 1 : 0,
  };
}
