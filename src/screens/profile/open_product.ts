/*
 * Reports a tap on a product from a list and then goes to its page.
 */
import type { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { track } from '@/shop/tracking/track';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';

/** Opens a product. `category` is the section of the tab that is reported. */
export function openProduct(context: PageContext, product: ModelList, category: string): void {
  const { name = '', url, image: imageUrl } = product;
  track('Product Clicked', category, name, { products: [product] });
  // Comes after the report, so taps on products without a link are counted too.
  if (!url) return noPDPCrash();
  const preModel = product.toProductDetailModel();
  // What the list already knows about the product travels along to its page.
  void routePushTo(context, PDPPage({ url, imageUrl, preModel }));
}
