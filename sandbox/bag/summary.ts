/*
 * Builds the answer for the whole bag from a single `bagSums` call, so that lines, totals and
 * balances agree with each other. Pieces then go through `bagLine`, gift cards through
 * `giftCardLine` and addresses through `chosenFor`.
 */
import { pictureAddress, pictureFiles } from '../data/catalogue/product';
import { written } from '../data/catalogue/prices';
import { addressAnswer, chosenAddresses, type AddressBook } from '../state/address_book';
import { currencyOf, locationOf, type Place } from '../state/place';
import { bagLine } from './bag_line';
import { areBalancesOpen, redeemableItems } from './balances';
import type { Coupon } from './coupon';
import { couponsFor, named } from './coupon_list';
import { giftCardLine } from './gift_cards';
import type { Piece } from './pieces';
import { bagSums } from './sums';
import { writtenSums } from './written_sums';

/** Bags from this price on can be paid in instalments. */
const EASY_FROM = 5_000;

/** The whole bag with its sums, as every page of the checkout draws it. */
export function bagSummary(place: Place) {
  const { bag, addressBook } = place.session.shopper;
  const { giftCards, note } = bag;
  const sums = bagSums(place);
  // The gift is kept apart from `pieces`: it is drawn in the list, but adds nothing to the coupons
  // or the points.
  const { pieces, gift, coupon, payable } = sums;
  const currency = currencyOf(place);
  // Worked out from the pieces alone, whatever code is applied. The first one takes off the most
  // and is prompted only while `sums.coupon` is undefined, which is also so when the bag holds a
  // code that its pieces are not dear enough for.
  const coupons = couponsFor(pieces, currency.rate);
  // Instalments depend on where the shopper is, not on where the parcel goes, and on what is left
  // to pay: a bag of 6,000 with 1,500 redeemed leaves 4,500, which is too little.
  return {
    total_items: sums.items,
    ...writtenSums(sums),
    currency_code: currency.code,
    currency_symbol: currency.title,
    list: [...pieces, ...(gift ? [gift] : [])].map((piece) => bagLine(place, piece)),
    gift_card: giftCards.map((card) => giftCardLine(place, card)),
    free_gift_items: gift ? [freeGiftItem(gift)] : [],
    available_coupon_codes: coupons.map(({ offer }) => named(offer)),
    promo_prompt: [
      pointsPrompt(pieces, currency.title),
      ...(coupons.length && !coupon ? [offerPrompt(coupons[0]!)] : []),
    ],
    redeemable_items: redeemableItems(place, sums),
    redeemed_otp_verified: areBalancesOpen(place.session) ? 1 : 0,
    shipping_address: chosenFor(addressBook, 'shipping'),
    billing_address: chosenFor(addressBook, 'billing'),
    identical_address: addressBook.isIdentical,
    additional_info: {
      is_gift: note.isGift,
      gift_message: note.giftMessage,
      order_instructions: note.instructions,
    },
    place_order_button: payable === 0,
    emi_eligibility: locationOf(place).code === 'IN' && payable >= EASY_FROM,
  };
}

function chosenFor(book: AddressBook, purpose: 'shipping' | 'billing') {
  const chosen = chosenAddresses(book)[purpose];
  return chosen ? addressAnswer(book, purpose, chosen) : null;
}

const freeGiftItem = ({ product }: Piece) => ({
  id: product.id,
  name: product.name,
  gift_message: `<b>${product.name}</b><br>with our love`,
  media_gallery: pictureFiles(product).map((file) => ({
    url: pictureAddress(file),
    media_type: 'image',
  })),
});

/**
 * The points come from each piece's `size`, so neither a coupon nor a redeemed balance lowers
 * them.
 */
function pointsPrompt(pieces: readonly Piece[], currencySign: string) {
  const points = pieces.reduce((sum, { size }) => sum + size.loyalty_points, 0);
  return {
    text: `Earn ${written(points)} loyalty points with this order.`,
    info: `Every ${currencySign} 10 that you spend earns a point, and ten points take a rupee off a later order.`,
    promo_code: '',
  };
}

const offerPrompt = ({ offer: { code, message } }: Coupon) => ({
  text: `${code}: ${message}.`,
  info: null,
  promo_code: code,
});
