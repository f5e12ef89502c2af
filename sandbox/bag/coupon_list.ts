import { written } from '../data/catalogue/prices';
import { offerOf, offers, type Offer } from '../data/offers';
import { currencyOf, type Place } from '../state/place';
import { couponOf, type Coupon } from './coupon';
import { piecesOf, type Piece } from './pieces';

/** All coupons that would take something off these pieces, the best one first. */
export const couponsFor = (pieces: readonly Piece[], rupeesForOne: number): Coupon[] =>
  offers
    .flatMap((offer) => couponOf(offer, pieces, rupeesForOne) ?? [])
    .toSorted((one, other) => other.discount - one.discount);

export const named = ({ code, message }: Offer) => ({ promo_code: code, text: message });

/** The offers of the shop, sorted by whether they are for this bag. */
export function couponList(place: Place) {
  const { rate, title } = currencyOf(place);
  const coupons = couponsFor(piecesOf(place), rate);
  const isFor = (offer: Offer) => coupons.some((coupon) => coupon.offer === offer);
  return {
    applicableCoupon: coupons.map(({ offer, discount }) => ({
      ...named(offer),
      message: `Save ${title} ${written(discount)}`,
    })),
    nonApplicableCoupon: offers.filter((offer) => !isFor(offer)).map(named),
  };
}

/** Why a code can't be applied to this bag. */
export function problemWith(code: string, place: Place): string | undefined {
  const offer = offerOf(code);
  if (!offer) return `We don’t know the code “${code}”. Please check it.`;
  const pieces = piecesOf(place);
  if (!pieces.some(({ takesOffers }) => takesOffers)) return 'Nothing in your bag takes an offer.';
  return couponOf(offer, pieces, currencyOf(place).rate)
    ? undefined
    : `${offer.code} is not for this bag: ${offer.message}.`;
}
