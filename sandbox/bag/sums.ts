import { countryOf, type Country } from '../data/countries';
import { offerOf } from '../data/offers';
import { chosenAddresses } from '../state/address_book';
import { balanceNames, type Balances } from '../state/bag';
import { currencyOf, locationOf, type Place } from '../state/place';
import { chargesTo } from './charges';
import { couponOf, type Coupon } from './coupon';
import { freeGiftFor } from './free_gift';
import { cardPrice } from './gift_cards';
import { piecesOf, type Piece } from './pieces';

/**
 * What is to pay for a bag right now. All amounts are whole units of the shopper's currency, and
 * `bagTotal + shipping + taxes - discount - redeemed` is what is left to pay.
 */
export interface BagSums {
  pieces: Piece[];
  /** A free piece, which no sum counts. */
  gift?: Piece;
  /** The number of pieces and gift cards. */
  items: number;
  /** The price of all items, with reduced pieces at their reduced price. */
  bagTotal: number;
  shipping: number;
  taxes: number;
  coupon?: Coupon;
  /** What the coupon takes off. */
  discount: number;
  /** What her wallet, her credit (gift cards, too) and her points pay of it. */
  redeemed: Balances;
  payable: number;
  /** What she saves against the list prices. */
  savings: number;
}

export function bagSums(place: Place): BagSums {
  const { bag, balances } = place.session.shopper;
  const { rate } = currencyOf(place);
  const pieces = piecesOf(place);
  const offer = offerOf(bag.coupon);
  const coupon = offer && couponOf(offer, pieces, rate);
  const discount = coupon?.discount ?? 0;

  const cards = sum(bag.giftCards.map((card) => cardPrice(place, card)));
  const price = sum(pieces.map((piece) => piece.price));
  const { shipping, taxes } = chargesTo(destinationOf(place), price - discount, rate);

  let payable = price + cards - discount + shipping + taxes;
  const redeemed = { ...bag.redeemed };
  for (const name of balanceNames) {
    const wanted = Math.round(bag.redeemed[name] / rate);
    redeemed[name] = Math.min(wanted, Math.floor(balances[name] / rate), payable);
    payable -= redeemed[name];
  }

  return {
    pieces,
    gift: freeGiftFor(place, price * rate),
    items: pieces.length + bag.giftCards.length,
    bagTotal: price + cards,
    shipping,
    taxes,
    coupon,
    discount,
    redeemed,
    payable,
    savings: sum(pieces.map(({ listPrice }) => listPrice)) - price + discount,
  };
}

/** The country of the chosen address; without one, the country that the shopper is in. */
function destinationOf(place: Place): Country {
  const { shipping } = chosenAddresses(place.session.shopper.addressBook);
  return (shipping && countryOf(shipping.country_id)) ?? locationOf(place);
}

const sum = (values: number[]): number => values.reduce((total, value) => total + value, 0);
