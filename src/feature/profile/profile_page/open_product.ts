import type { ModelList } from '@/core/models/product/model_list';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { PDPPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { track } from '@/core/tracking/track';
import { noPDPCrash } from '@/core/utils/no_pdp_crash';

/** `category` tells the analytics which section of the tab led there. */
export function openProduct(context: PageContext, product: ModelList, category: string): void {
  const { name = '', url, image: imageUrl } = product;
  track('Product Clicked', category, name, { products: [product] });
  if (!url) return noPDPCrash();
  const preModel = product.toProductDetailModel();
  void routePushTo(context, PDPPage({ url, imageUrl, preModel }));
}
