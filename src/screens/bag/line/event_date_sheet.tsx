/*
 * Lets the shopper give the pieces in her bag an event date and sends the dates to the shop in one
 * request. The sheet holds the picked dates in a map of its own, so nothing leaves it before SAVE.
 * Saving posts the map, reloads the bag and closes the sheet, in that order.
 */
import { useState } from 'react';
import type { ModelList } from '@/shop/product/model_list';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { CartProvider } from '@/shop/bag/cart_provider';
import { appModel } from '@/core/state/app_models';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { today } from '@/core/popups/calendar';
import { VemraButtons } from '@/core/widgets/buttons';
import { pickDate } from '@/core/popups/date_picker';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import { DateWidget } from './date_widget';
import { ProductItem } from './product_item';
import { ShoppingContainer } from '../sums/shopping_container';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import styles from './event_date_sheet.module.css';

export interface EventDateProps {
  /**
   * The whole bag may be passed; the sheet itself drops the free gifts.
   */
  lines: ModelList[];
}

/** Asks when the shopper will wear the pieces in her bag. */
export function eventDate(context: PageContext, props: EventDateProps): Promise<void> {
  // Serves both the CANCEL button and the sheet's own close option, so both record the same event.
  const close = () => CartTracking.commonCartTrack('Ordering this for an event', 'Cancel');
  const body = <EventDateSheet {...props} onCancel={close} />;
  return vemraCommon(context, body, 'Fill Event Date', { close, isDismissable: true });
}

/** One day for each line of the bag; another size of the same piece is another line. */
type Dates = ReadonlyMap<ModelList, string>;

function EventDateSheet({ lines, onCancel }: EventDateProps & { onCancel: () => void }) {
  const sheet = usePageContext();
  const own = lines.filter((line) => !line.isFreeGift);
  // Starts with the dates that the lines already carry; with two lines of which one has a date,
  // the map has one entry. The keys are the line objects, so sizes M and L of one product keep
  // separate dates although they share an id.
  const [dates, setDates] = useState<Dates>(
    () => new Map(own.flatMap((line) => (line.eventDate ? [[line, line.eventDate]] : []))),
  );
  const pick = async (line: ModelList) => {
    // The picker opens on the day already chosen for this line, if there is one.
    const initial = dates.get(line) ?? today(3);
    const date = await pickDate(sheet, { first: today(1), last: '2100-01-01', initial });
    // Without a picked date the map stays as it was. The update starts from the latest map, since
    // the one seen by this function may be outdated after the wait, and makes a new Map because
    // React skips a state that is the same object.
    if (date) setDates((others) => new Map(others).set(line, date));
  };
  const cancel = () => {
    sheet.close();
    onCancel();
  };
  return (
    <div className={styles.sheet}>
      <ShoppingContainer>
        <p className={styles.note}>
          <b>Note: </b>
          Against the relevant items only.
        </p>
      </ShoppingContainer>
      {own.map((line) => (
        <ProductItem key={line.couponCheck} line={line}>
          <span className={styles.date}>
            <DateWidget
              date={dates.get(line)}
              label={`Event date of ${line.name ?? 'this piece'}`}
              onTap={() => void pick(line)}
            />
            Optional
          </span>
        </ProductItem>
      ))}
      <footer>
        <VemraButtons label="CANCEL" kind="outlined" size="low" onTap={cancel} />
        <VemraButtons
          label="SAVE"
          size="low"
          onTap={() => void addEventDateApiCall(sheet, dates)}
        />
      </footer>
    </div>
  );
}

/** If the shop refuses the dates, the sheet stays open and keeps them. */
async function addEventDateApiCall(sheet: PageContext, dates: Dates): Promise<void> {
  // With no date chosen there is nothing to send: the sheet closes without a request or a Save
  // event.
  if (dates.size === 0) return sheet.close();
  // One entry for each dated line: id 7 in size 3 on 2027-02-14 becomes id 7, size_id 3, that date
  // and quantity 1. Lines without a date are not sent.
  const products = Array.from(dates, ([{ id, sizeId }, date]) => ({
    id,
    date,
    size_id: sizeId,
    quantity: 1 as const,
  }));
  // One busy spell covers both the saving and the reload, and the bag is loaded again only after
  // the shop has accepted the dates.
  const isSaved = await whileBusy(async () => {
    if (!(await CartProvider.addEventDate(products))) return false;
    await appModel(ShoppingBagProv).load();
    return true;
  });
  // Leaving here skips both the Save event and the closing.
  if (!isSaved) return;
  CartTracking.commonCartTrack('Ordering this for an event', ' Save');
  sheet.close();
}
