/*
 * Flattens a product into one record: the range becomes the sub-category, its kind the category
 * and the department above that the root category. The prices are spread in last, from a callback
 * that works them out for one market at a time. A product needs at least one picture file, as the
 * first is the thumbnail.
 */
import { inEveryMarket, priceIn } from '../prices';
import { pictureAddress, pictureFiles, productPath, type Product } from '../product';

/** A product as the newer services list it beside others. */
export function listedProduct(product: Product) {
  const { range, designer, name } = product;
  const { kind } = range;
  return {
    product_id: product.id,
    name,
    url: productPath(product),
    thumbnail: pictureAddress(pictureFiles(product)[0]!),
    designer_id: designer.id,
    parent_designer_id: designer.id,
    designer_name: designer.name,
    root_category_id: kind.department.id,
    root_category_name: kind.department.name,
    category_id: kind.id,
    category_name: kind.name,
    sub_category_ids: [range.id],
    sub_category_names: [range.name],
    price_on_request: product.isOnRequest,
    customizable: product.isCustomizable,
    is_rts: product.stock !== undefined,
    ...inEveryMarket((market) => {
      // The product goes in as it is, so these prices leave out what a dearer size adds;
      // sizeTokens adds that size by size.
      const { list, toPay, off } = priceIn(market, product);
      return { product_price: list, filter_price: toPay, discount_percent: off };
    }),
  };
}
