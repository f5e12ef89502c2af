import { ModelList } from '@/core/models/product/model_list';
import { ProductData } from '@/core/models/product/product_data';
import type { ProductSize } from '@/core/models/product/product_size';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { WishlistCartActionProv } from '@/core/services/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { PdpTracking } from '@/core/tracking/pdp_tracking';
import { heavyImpact } from '@/platform/haptics';
import { showPopupOrNOt } from '../../data/size_reminder';
import type { PdpModels } from '../pdp_models';
import { routeToShoppingBagWishlistWithUpdate } from './route_to_bag';

/** Puts the chosen size into the bag, asks for one, or leads to the bag that holds it already. */
export async function addProductCart(
  context: PageContext,
  models: PdpModels,
  isInBag: boolean,
): Promise<void> {
  heavyImpact();
  const { sizeSelection } = models;
  if (isInBag) {
    if (sizeSelection.popupOpen) context.close();
    await routeToShoppingBagWishlistWithUpdate(context, true);
  } else if (sizeSelection.selectedSize) await addSize(models, sizeSelection.selectedSize);
  else askForSize(context, models);
}

async function addSize(
  { provider, sizeSelection, page }: PdpModels,
  size: ProductSize,
): Promise<void> {
  const productDetail = provider.productDetail ?? sizeSelection.quickPrices;
  const line = ModelList.fromJson(ProductData.toJsonSelectedSize(productDetail!.data!, size));
  const isAdded = await appModel(WishlistCartActionProv).addRemoveProdToCart(true, line, true);
  if (!isAdded) return;
  new PdpTracking().productAddedToCart(productDetail, size, { querrYReq: page.attachQueryId });
}

function askForSize(context: PageContext, models: PdpModels): void {
  const { sizeSelection, sizeSection, scrollState, provider } = models;
  const rootCategory = provider.productDetail?.data?.rootCategoryId;
  const way = showPopupOrNOt(rootCategory, scrollState.offset);
  const showSizes = (block: 'center' | 'nearest') =>
    sizeSection.current?.scrollIntoView({ block, behavior: 'smooth' });
  if (sizeSelection.popupOpen) sizeSelection.shakeSizes();
  else if (way === 'popup') void openSizePopup(context, models);
  else if (way === 'scroll') showSizes('center');
  else {
    // On a small screen they may just have left it.
    showSizes('nearest');
    sizeSelection.shakeSizes();
  }
}

async function openSizePopup(context: PageContext, models: PdpModels): Promise<void> {
  const { sizeSelection } = models;
  sizeSelection.setPopupOpen(true);
  try {
    const { showSizePopup } = await import('./size_popup');
    if (context.mounted) await showSizePopup(context, models);
  } finally {
    sizeSelection.setPopupOpen(false);
  }
}
