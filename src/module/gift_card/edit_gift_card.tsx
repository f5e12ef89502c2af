/*
 * Opens the sheet for editing a gift card and has the bag priced again once the card is updated.
 */
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { whileBusy } from '@/core/networking/loader';
import { appModel } from '@/core/state/app_models';
import { track } from '@/core/tracking/track';
import { openSheet } from '@/core/widgets/popups/open_sheet';
import { ShoppingBagProv } from '@/module/cart/shopping/data/shopping_bag_provider';
import type { EditedCard } from './data/gift_card_prov';

/** Changes a gift card that lies in the bag, wherever the bag is shown. */
export function editGiftCard(context: PageContext, edited: EditedCard): Promise<void> {
  // Counts the tap itself, before it is known whether the sheet opens.
  track('Gift Cart Edit Clicked', edited.page, '');
  // Looks up the shared bag only when an update is reported, and runs the new pricing under
  // `whileBusy`.
  const reprice = () => void whileBusy(() => appModel(ShoppingBagProv).reprice());
  // The import in the last argument starts at once, and its module reaches the callback as the
  // second parameter.
  return openSheet(
    context,
    (sheets, { GiftCardUpdate }) => {
      const body = <GiftCardUpdate edited={edited} onUpdated={reprice} />;
      return sheets.vemraCommon(context, body, 'EDIT GIFT CARD', { limit: 'screen' });
    },
    import('./gift_card_update'),
  );
}
