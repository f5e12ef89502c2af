import type { Country } from '../../countries';
import { marketOf, priceIn, written } from '../prices';
import {
  filmAddress,
  pictureAddress,
  pictureFiles,
  quantityOf,
  type Offered,
  type Product,
} from '../product';
import { describe } from './product_description';

const WEEK = 7 * 24 * 60 * 60 * 1000;
const SLOW_WEEKS = 4;

const day = new Intl.DateTimeFormat('en-GB', { day: 'numeric', month: 'short', year: 'numeric' });

/** A product as the older services describe it, with what it costs and when it ships right now. */
export function quickPrice(product: Product, countryCode: string, currency: Country['currency']) {
  const { id, shade, film } = product;
  const offer = offerOf(product, countryCode, currency);
  const pictures = pictureFiles(product).map(pictureAddress);
  return {
    id,
    ...describe(product, countryCode),
    color_id: String(shade.colour.id),
    thumbnail_image: pictures[0],
    media_gallery: [
      ...(film ? [{ url: filmAddress(film), media_type: 'video' }] : []),
      ...pictures.map((url) => ({ url, media_type: 'image' })),
    ],
    ...offer,
    display_mrp: written(Number(offer.mrp)),
    display_you_pay: written(Number(offer.you_pay)),
    currency_code: currency.code,
    currency_symbol: currency.title,
  };
}

/** What a product and each of its sizes cost in a country right now. */
export const offerOf = (product: Product, countryCode: string, currency: Country['currency']) => ({
  ...pricesOf(product, countryCode, currency),
  sizes: product.sizes.map((size) => sizeOffer(product, size, countryCode, currency)),
});

/** One size with what it costs and when it ships. */
export function sizeOffer(
  product: Product,
  size: Offered,
  countryCode: string,
  currency: Country['currency'],
) {
  const { weeks, range, stock } = product;
  return {
    id: size.id,
    name: size.name,
    ...pricesOf(product, countryCode, currency, size.dearer),
    available_quantity: quantityOf(product, size),
    rts: stock !== undefined,
    estimated_delivery: day.format(Date.now() + Math.max(weeks, 1 / 7) * WEEK),
    estimated_delivery_weeks: weeks,
    need_faster_delivery_styles_flag: weeks >= SLOW_WEEKS,
    faster_delivery_styles_url: range.kind.path,
  };
}

export function pricesOf(
  { price, off }: Product,
  countryCode: string,
  { rate }: Country['currency'],
  dearer = 0,
) {
  const { list, toPay } = priceIn(marketOf(countryCode), { price: price + dearer, off });
  const own = (rupees: number) => String(Math.round(rupees / rate));
  return {
    mrp: own(list),
    you_pay: own(toPay),
    inr_mrp: String(list),
    inr_you_pay: String(toPay),
    discount_percentage: off,
    // Ten of what she pays in earn a point.
    loyalty_points: Math.floor(toPay / rate / 10),
  };
}
