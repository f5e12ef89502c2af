import type { ModelList } from '@/shop/product/model_list';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { openSheet } from '@/screens/sheets/open_sheet';
import { commonImages } from '@/images/common';
import { BagRow } from './bag_row';

interface EventDateProps {
  lines: ModelList[];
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

function eventDate(context: PageContext, props: EventDateProps): Promise<void> {
  const close = () => CartTracking.commonCartTrack('Ordering this for an event', 'Cancel');
  return openSheet(
    context,
    (sheets, { EventDateSheet }) => {
      const body = <EventDateSheet {...props} onCancel={close} />;
      return sheets.vemraCommon(context, body, 'Fill Event Date', { close, isDismissable: true });
    },
    import('./event_date_sheet'),
  );
}
