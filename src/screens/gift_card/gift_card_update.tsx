/*
 * Opens a sheet with the same form as the gift card page, filled from a card of the bag. The
 * `edited` card is passed down to a new `GiftCardProv`, which therefore changes that card instead
 * of adding one.
 */
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import { GiftCardProv, type EditedCard } from './gift_card_prov';
import { GiftFormSection } from './gift_form_section';

/** Opens the form for a gift card that is already in the bag. */
export function updateGiftCard(
  context: PageContext,
  edited: EditedCard,
  onUpdated: () => void,
): Promise<void> {
  const body = <GiftCardUpdate edited={edited} onUpdated={onUpdated} />;
  const options = { fullScreen: true, limit: 'screen' } as const;
  return vemraCommon(context, body, 'EDIT GIFT CARD', options);
}

interface GiftCardUpdateProps {
  edited: EditedCard;
  onUpdated: () => void;
}

function GiftCardUpdate({ edited, onUpdated }: GiftCardUpdateProps) {
  const sheet = usePageContext();
  const gift = useOwnModel(() => new GiftCardProv(edited));
  // The card brings its currency but not the least amount for it, which comes with the currencies.
  usePageLife(() => void gift.getCurrencyCodesList());
  // The sheet is closed first, so `onUpdated` runs with the caller's page in front again.
  const close = () => {
    sheet.close();
    onUpdated();
  };
  return <GiftFormSection gift={gift} onDone={close} />;
}
