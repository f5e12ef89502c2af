/*
 * Extends the shared description with a gallery, loyalty texts and, for each market that
 * inEveryMarket hands to the callback, prices and size tokens. The country code goes to describe
 * alone and has no say in the prices.
 */
import { inEveryMarket, priceIn } from '../prices';
import { filmAddress, pictureAddress, pictureFiles, type Product } from '../product';
import { describe } from './product_description';
import { sizeTokens } from './size_tokens';

/** A product as the newer services describe it: sizes and pictures are packed in texts. */
export function productDetail(product: Product, countryCode: string) {
  const { id, film, shade } = product;
  // Address and media type share one text, parted by a bar. A film is packed the same way and
  // stands before the pictures.
  const pictures = pictureFiles(product).map((file) => `${pictureAddress(file)}|image`);
  return {
    product_id: id,
    ...describe(product, countryCode),
    color_id: shade.colour.id,
    gallery: [...(film ? [`${filmAddress(film)}|video`] : []), ...pictures],
    loyalty_points_info: {
      list: [
        'One point for every ₹10 that you pay.',
        'Points arrive when the days to send a piece back are over.',
        'Ten points are worth a rupee at your next order.',
      ],
    },
    ...inEveryMarket((market) => {
      // These are the prices before a size adds anything; the tokens below carry their own.
      const { list, toPay, off } = priceIn(market, product);
      return {
        product_price: list,
        filter_price: toPay,
        discount_percentage: off,
        size_act_token: sizeTokens(product, market),
      };
    }),
  };
}
