import { piecesOf } from '../bag/pieces';
import { chosenAddresses } from '../state/address_book';
import { isEmpty } from '../state/bag';
import type { Place } from '../state/place';
import { isGuest } from '../state/shopper';

/** Why the shop declines, and its number for it. */
export interface Obstacle {
  message: string;
  code: number;
}

/** What keeps her from choosing how to pay. */
export function obstacleToPaying({ session: { shopper } }: Place): Obstacle | undefined {
  if (isGuest(shopper)) return { message: 'Please sign in to order.', code: 1501 };
  if (isEmpty(shopper.bag)) {
    return { message: "Your Bag is Empty. Let's Add Some Items", code: 1602 };
  }
  return undefined;
}

/** What keeps her bag from being ordered as it is. */
export function obstacleToOrdering(place: Place): Obstacle | undefined {
  const obstacle = obstacleToPaying(place);
  if (obstacle) return obstacle;
  if (place.world.switches.blocked) {
    return { message: 'Please write to our customer care to place this order.', code: 1901 };
  }
  const { shipping, billing } = chosenAddresses(place.session.shopper.addressBook);
  if (!shipping || !billing) {
    return { message: 'Please tell us where to send it.', code: 1301 };
  }
  const isSold = piecesOf(place).some(({ size }) => size.available_quantity === 0);
  if (isSold) {
    const message = 'Some items in your cart has been changed, Please review your cart';
    return { message, code: 1933 };
  }
  return undefined;
}
