import { usePageContext } from '@/core/navigation/page_context';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { GiftCardProv, type EditedCard } from './gift_card_prov';
import { GiftFormSection } from './gift_form_section';

interface GiftCardUpdateProps {
  edited: EditedCard;
  onUpdated: () => void;
}

/** The form of a gift card that lies in the bag, as the body of a sheet. */
export function GiftCardUpdate({ edited, onUpdated }: GiftCardUpdateProps) {
  const sheet = usePageContext();
  const gift = useOwnModel(() => new GiftCardProv(edited));
  usePageLife(() => void gift.getCurrencyCodesList());
  const close = () => {
    sheet.close();
    onUpdated();
  };
  return <GiftFormSection gift={gift} onDone={close} />;
}
