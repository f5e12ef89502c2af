/*
 * Offers a bag row that opens a sheet for event dates. The sheet's code is fetched on the tap and
 * not with the bag, and the bag lines and currency sign are passed through to it unchanged.
 */
import type { ModelList } from '@/core/models/product/model_list';
import { usePageContext, type PageContext } from '@/core/navigation/navigator/page_context';
import { CartTracking } from '@/core/tracking/cart_tracking';
import { commonImages } from '@/images/common';
import { BagRow } from '../bag_row';

interface EventDateProps {
  lines: ModelList[];
  currencySign: string;
}

/** The way to say when a piece is to be worn. */
export function AddEventDateButton(props: EventDateProps) {
  const context = usePageContext();
  return (
    <BagRow
      icon={commonImages.calendar}
      label="Ordering this for an event?"
      onTap={() => void eventDate(context, props)}
    />
  );
}

async function eventDate(context: PageContext, props: EventDateProps): Promise<void> {
  // The popup and its body are fetched side by side, so the wait is that of the slower one.
  const [{ CustomBottomSheet }, { EventDateSheet }] = await Promise.all([
    import('@/core/widgets/popups/custom_bottom_sheet'),
    import('./event_date_sheet'),
  ]);
  // One handler serves both the body's own cancel and the popup's `close`, so both report the same
  // event.
  const cancel = () => new CartTracking().commonCartTrack('Ordering this for an event', 'Cancel');
  const body = <EventDateSheet {...props} onCancel={cancel} />;
  await new CustomBottomSheet().vemraCommon(context, body, 'Fill Event Date', {
    close: cancel,
    isDismissable: true,
  });
}
