/*
 * Reports a price request with the chosen size, or else the first one, then asks under the
 * product's URL, or the page's if the product has none yet.
 */
import { askForPrice } from '@/shop/product/ask_for_price';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import type { PdpModels } from '../pdp_models';

export function priceOnReqCall({ provider, sizeSelection, page }: PdpModels): void {
  const { productDetail } = provider;
  const size = sizeSelection.selectedSize ?? sizeSelection.sizes[0];
  PdpTracking.productPriceOnRequest(productDetail, size, { querrYReq: page.attachQueryId });
  askForPrice(productDetail?.data?.url ?? page.url);
}
