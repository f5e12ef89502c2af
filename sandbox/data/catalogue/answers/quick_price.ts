import type { Country } from '../../countries';
import { marketOf, priceIn } from '../prices';
import { filmAddress, pictureAddress, pictureFiles, type Product } from '../product';
import { describe } from './product_description';

const WEEK = 7 * 24 * 60 * 60 * 1000;
const SLOW_WEEKS = 4;

const amount = new Intl.NumberFormat('en-US', { maximumFractionDigits: 0 });
const day = new Intl.DateTimeFormat('en-GB', { day: 'numeric', month: 'short', year: 'numeric' });

/** A product as the older services describe it, with what it costs and when it ships right now. */
export function quickPrice(product: Product, countryCode: string, currency: Country['currency']) {
  const { id, price, off, sizes, shade, weeks, film, range } = product;

  function pricesOf(dearer = 0) {
    const { list, toPay } = priceIn(marketOf(countryCode), { price: price + dearer, off });
    const own = (rupees: number) => String(Math.round(rupees / currency.rate));
    return {
      mrp: own(list),
      you_pay: own(toPay),
      inr_mrp: String(list),
      inr_you_pay: String(toPay),
      discount_percentage: off,
      loyalty_points: Math.floor(toPay / 100),
    };
  }

  const prices = pricesOf();
  const pictures = pictureFiles(product).map(pictureAddress);
  return {
    id,
    ...describe(product, countryCode),
    color_id: String(shade.colour.id),
    thumbnail_image: pictures[0],
    media_gallery: [
      ...pictures.map((url) => ({ url, media_type: 'image' })),
      ...(film ? [{ url: filmAddress(film), media_type: 'video' }] : []),
    ],
    ...prices,
    display_mrp: amount.format(Number(prices.inr_mrp) / currency.rate),
    display_you_pay: amount.format(Number(prices.inr_you_pay) / currency.rate),
    currency_code: currency.code,
    currency_symbol: currency.title,
    sizes: sizes.map(({ id: sizeId, name, pieces, dearer }) => ({
      id: sizeId,
      name,
      ...pricesOf(dearer),
      available_quantity: pieces,
      rts: product.stock !== undefined,
      estimated_delivery: day.format(Date.now() + Math.max(weeks, 1 / 7) * WEEK),
      estimated_delivery_weeks: weeks,
      need_faster_delivery_styles_flag: weeks >= SLOW_WEEKS,
      faster_delivery_styles_url: range.kind.path,
    })),
  };
}
