/*
 * Decides what a tap on the bag button leads to. A size that is in the bag opens the bag, a chosen
 * one is added, and without a size the shopper is asked for one. How to ask depends on the scroll
 * position and on whether the size popup is open, which popupOpen records for both paths.
 */
import type { PageContext } from '@/core/navigation/page_context';
import { heavyImpact } from '@/platform/haptics';
import { focusFirstSize } from '@/screens/frame/size_chips';
import { showPopupOrNOt } from './size_reminder';
import type { PdpModels } from '../pdp_models';
import { addSizeToBag } from './add_size_to_bag';
import { routeToShoppingBagWishlistWithUpdate } from './route_to_bag';

/** Runs on ADD TO BAG: adds the chosen size, asks for one, or opens the bag that has it already. */
export async function addProductCart(
  context: PageContext,
  models: PdpModels,
  isInBag: boolean,
): Promise<void> {
  heavyImpact();
  const { provider, sizeSelection, page } = models;
  const { selectedSize, quickPrices } = sizeSelection;
  if (isInBag) {
    // The same button is shown inside the size popup, which has to close before the bag opens.
    if (sizeSelection.popupOpen) context.close();
    await routeToShoppingBagWishlistWithUpdate(context, true);
  } else if (selectedSize) {
    // The `!` relies on a size being selectable only once the quick prices are there.
    const product = provider.productDetail ?? quickPrices!;
    const origin = { querrYReq: page.attachQueryId };
    await addSizeToBag(product, selectedSize, sizeSelection, origin);
  } else askForSize(context, models);
}

function askForSize(context: PageContext, models: PdpModels): void {
  const { sizeSelection, sizeSection, scrollState, provider } = models;
  const rootCategory = provider.productDetail?.data?.rootCategoryId;
  // Outside LYING_CATEGORY, an offset of 0 scrolls to the sizes, 300 shakes them and 900 opens the
  // popup.
  const way = showPopupOrNOt(rootCategory, scrollState.offset);
  const showSizes = (block: 'center' | 'nearest') =>
    sizeSection.current?.scrollIntoView({ block, behavior: 'smooth' });
  if (sizeSelection.popupOpen) sizeSelection.shakeSizes();
  else if (way === 'popup') void openSizePopup(context, models);
  else if (way === 'scroll') {
    showSizes('center');
    focusFirstSize(sizeSection.current);
  } else {
    // On a small screen the sizes may have just been scrolled out of view.
    showSizes('nearest');
    sizeSelection.shakeSizes();
  }
}

async function openSizePopup(context: PageContext, models: PdpModels): Promise<void> {
  const { sizeSelection } = models;
  // Set before the import, so a second tap during loading shakes the sizes and opens no second
  // popup.
  sizeSelection.setPopupOpen(true);
  try {
    const { showSizePopup } = await import('./size_popup');
    // The shopper may have left the page while the popup's code was loading.
    if (context.mounted) await showSizePopup(context, models);
  } finally {
    // Runs after a failed import as well; otherwise popupOpen would stay true and later taps would
    // only shake the sizes.
    sizeSelection.setPopupOpen(false);
  }
}
