import { piecesOf } from '../bag/pieces';
import { bagSums } from '../bag/sums';
import { BAG_EMPTY, NOT_SIGNED_IN, usualReason } from '../data/refusals';
import { chosenAddresses } from '../state/address_book';
import { isEmpty } from '../state/bag';
import type { Place } from '../state/place';
import { isGuest } from '../state/shopper';

/** Why the shop declines, and its number for it. */
export interface Obstacle {
  code: number;
  message: string;
}

const notSignedIn = { code: NOT_SIGNED_IN, message: 'Please sign in to order.' };
const bagEmpty = { code: BAG_EMPTY, message: usualReason(BAG_EMPTY) };
const bagChanged = { code: 1933, message: usualReason(1933) };
const noAddress = { code: 1301, message: 'Please tell us where to send it.' };
const blocked = { code: 1901, message: 'Please write to our customer care to place this order.' };

/** What keeps her from choosing how to pay. */
export function obstacleToPaying({ session: { shopper } }: Place): Obstacle | undefined {
  if (isGuest(shopper)) return notSignedIn;
  return isEmpty(shopper.bag) ? bagEmpty : undefined;
}

/** What keeps her bag from being ordered as it is. */
export function obstacleToOrdering(place: Place): Obstacle | undefined {
  const obstacle = obstacleToPaying(place);
  if (obstacle) return obstacle;
  if (place.world.switches.blocked) return blocked;
  const { shipping, billing } = chosenAddresses(place.session.shopper.addressBook);
  if (!shipping || !billing) return noAddress;
  return takeOutSold(place) || costsOther(place) ? bagChanged : undefined;
}

/**
 * Takes out what was sold meanwhile, so that she can order the rest. If there is none, it stays: to the
 * app, an empty bag would look ordered. Returns whether anything was sold.
 */
function takeOutSold(place: Place): boolean {
  const { bag } = place.session.shopper;
  const pieces = piecesOf(place);
  const lines = pieces.filter(({ isSold }) => !isSold).map(({ line }) => line);
  if (!isEmpty({ ...bag, lines })) bag.lines = lines;
  return lines.length < pieces.length;
}

/** Remembers the price that this answer tells the shopper. She can order only for that price. */
export function tellWhatToPay(place: Place): void {
  place.session.quoted.payable = bagSums(place).payable;
}

/** Whether the price has changed since she was told, for example by another phone of hers. */
function costsOther(place: Place): boolean {
  const { payable } = place.session.quoted;
  return payable !== undefined && payable !== bagSums(place).payable;
}
