/*
 * Lists the prepaid offers with a pay button each and, below them, cash on delivery at the bag's
 * current total. A tap on an offer goes to OrderPlacement for an online payment, while cash goes
 * back to the caller through onDelivery. Both paths pass through the same check for an order
 * already under way, and both hand over the sheet's own context rather than that of the page that
 * opened it.
 */
import { spacedMoney } from '@/shop/country/money';
import { useAimedTaps } from '@/core/navigation/aimed_taps';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { ProfileButton } from '@/core/widgets/buttons';
import { VemradialogHeader } from '@/screens/sheets/custom_bottom_sheet';
import { SheetFrame } from '@/core/popups/sheet_frame';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import styles from './cod_promo_bottom_sheet.module.css';
import type { OrderPlacement } from './order_placement';
import type { PayuOffer } from './prepaid_offers';

const TITLE = 'Choose Prepaid to get Extra Discount';

/**
 * The caller's OrderPlacement has to be passed in, not a new one: its underWay is what stops a
 * second order from this sheet while the first one runs.
 */
interface CODPromoProps {
  offers: PayuOffer[];
  orders: OrderPlacement;
  /** Places the order as the shopper had chosen at first. */
  onDelivery: (sheet: PageContext) => void;
}

/** Offers a discount for paying now to a shopper who is about to pay on delivery. */
export const CODPromoBottomSheet = {
  show(context: PageContext, promo: CODPromoProps): void {
    const sheet = (
      <SheetFrame label={TITLE} closeOutside closeByDrag>
        <CODPromoView {...promo} />
      </SheetFrame>
    );
    context.navigator.showPopup(() => sheet, 'sheet');
  },
};

function CODPromoView({ offers, orders, onDelivery }: CODPromoProps) {
  const sheet = usePageContext();
  // The total is read from the bag model, not passed in by the caller, so the cash row follows the
  // bag. It is undefined while the bag has no data.
  const payable = useModel(
    appModel(ShoppingBagProv),
    ({ answer }) => answer?.data,
  )?.totalAmountPayable;
  // The ref sits on the cash row, and the hook is given the amount shown there.
  const cash = useAimedTaps<HTMLLIElement>(payable);
  const choose = (label: string, order: () => void) => {
    // A tap during a running order neither orders nor tracks. OrderPlacement sets underWay before
    // online returns, so of two quick taps on 'UPI' the second stops here and one event is sent.
    if (orders.underWay) return;
    // The order is started, not awaited, before the event goes out. The event therefore records
    // the choice, not that an order was placed.
    order();
    track('COD Place Order Clicked', 'Prepaid Promotion', label);
  };
  const payNow = (offer: PayuOffer) => choose(offer.title, () => orders.online(sheet, offer));
  const payOnDelivery = () => choose('COD', () => onDelivery(sheet));
  // The cash row is left out while the total is unknown; the offers don't depend on it. The badge
  // goes to an offer titled exactly 'UPI'.
  return (
    <>
      <VemradialogHeader title={TITLE} space={0} />
      <p className={styles.note}>
        (Apply the Offer displayed on next page to avail the prepaid discount.)
      </p>
      <ul className={styles.ways}>
        {offers.map((offer, index) => (
          <li key={index}>
            <span>
              {offer.title} - <strong>Extra {offer.discount}% off</strong>
            </span>
            <Pay amount={offer.amount} onTap={() => payNow(offer)} isBest={offer.title === 'UPI'} />
          </li>
        ))}
        {payable !== undefined && (
          <li ref={cash}>
            <span>Cash on Delivery</span>
            <Pay amount={payable} onTap={payOnDelivery} kind="dark" />
          </li>
        )}
      </ul>
    </>
  );
}

interface PayProps {
  amount: string | undefined;
  onTap: () => void;
  isBest?: boolean;
  kind?: 'dark';
}

/**
 * An offer without an amount shows as 0.0 in the shopper's currency format.
 */
function Pay({ amount = '0.0', onTap, isBest = false, kind }: PayProps) {
  const label = `Pay ${spacedMoney(amount)}`;
  return (
    <div className={styles.pay}>
      <ProfileButton label={label} kind={kind} size="low" onTap={onTap} />
      {isBest && <b className={styles.best}>Best</b>}
    </div>
  );
}
