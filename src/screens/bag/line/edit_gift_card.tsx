/*
 * Opens the sheet for editing a gift card and hands it a callback that prices the bag again. The
 * page named in the edited card goes into the tracking event.
 */
import type { PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { appModel } from '@/core/state/app_models';
import { track } from '@/shop/tracking/track';
import { openSheet } from '@/screens/sheets/open_sheet';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import type { EditedCard } from '@/screens/gift_card/gift_card_prov';

/** Changes a gift card that lies in the bag, wherever the bag is shown. */
export function editGiftCard(context: PageContext, edited: EditedCard): Promise<void> {
  track('Gift Cart Edit Clicked', edited.page, '');
  // Only defined here and passed on to updateGiftCard; opening the sheet alone reprices nothing.
  const reprice = () => void whileBusy(() => appModel(ShoppingBagProv).reprice());
  return openSheet(
    context,
    ({ updateGiftCard }) => updateGiftCard(context, edited, reprice),
    import('@/screens/gift_card/gift_card_update'),
  );
}
