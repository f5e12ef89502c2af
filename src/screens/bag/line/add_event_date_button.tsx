import { usePageContext } from '@/core/navigation/page_context';
import { openSheet } from '@/screens/sheets/open_sheet';
import { commonImages } from '@/images/common';
import { BagRow } from './bag_row';
import type { EventDateProps } from './event_date_sheet';

/** Opens the sheet in which the shopper says when she will wear a piece. */
export function AddEventDateButton(props: EventDateProps) {
  const context = usePageContext();
  const open = () =>
    openSheet(context, ({ eventDate }) => eventDate(context, props), import('./event_date_sheet'));
  return (
    <BagRow
      icon={commonImages.calendar}
      label="Ordering this for an event?"
      onTap={() => void open()}
    />
  );
}
