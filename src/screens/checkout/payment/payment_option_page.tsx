/*
 * Brings together three loads, the bag, the ways to pay and the coupons, and picks from their
 * state whether to show the choices, a placeholder or an error page. The models are shared through
 * appModel, so what PaymentProv does to the bag shows here too. A tap on PLACE ORDER closes the
 * details panel and goes on to PaymentProv, and a bag found empty sends the shopper away from the
 * page.
 */
import { useEffect, useState } from 'react';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { CouponsList, OrderConfirmation, PaymentWebView } from '@/shop/navigation/pages';
import { routeToBag } from '@/shop/navigation/router';
import { useIsOffline } from '@/core/state/connectivity';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { useModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { PAYMENT_STEP, PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { whenIdle } from '@/core/utils/idle';
import { ErrorPage } from '@/screens/frame/error_page';
import { useReturnOfConnection, useScreenLoad } from '@/screens/frame/screen_body';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { CouponsProv } from '../coupons/coupons_prov';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { useLeaveCheckout } from '../leave_checkout';
import { useBagChanges } from '@/screens/bag/use_bag_changes';
import { BottomOrderBody } from '../bottom_order_body';
import { TotalPayableNavBar } from '@/screens/bag/sums/total_payable_nav_bar';
import { PaymentProv } from './payment_prov';
import { Paymentlisting } from './paymentlisting';
import { PaymentPlaceholder } from './payment_placeholder';
import { PlaceOrder } from './place_order';
import { tellHowToOrder } from './tell_how_to_order';
import styles from './payment_option_page.module.css';

/** Fetched ahead, so that an order is confirmed at once. */
const next = [PaymentWebView, OrderConfirmation, CouponsList];

/** In milliseconds. The ways to pay wait no longer for the coupons above them. */
const PATIENCE = 1500;

/** The last step of checkout: the shopper chooses how to pay and places the order. */
export default function PaymentOptionPage() {
  const context = usePageContext();
  const leave = useLeaveCheckout(PAYMENT_STEP);
  const isOffline = useIsOffline();
  const [isPanelOpen, setPanelOpen] = useState(false);
  const [hasWaited, setWaited] = useState(false);
  const bag = useModel(appModel(ShoppingBagProv));
  usePageLife(() => {
    // Dropping the earlier answer keeps isReady false until fresh amounts arrive. It also makes
    // the next load of the payment options note the latest order, which happens only while there
    // is no answer.
    appModel(PaymentProv).opens();
    appModel(CouponsProv).opens();
    setTimeout(() => setWaited(true), PATIENCE);
    whenIdle(() => Promise.all(next.map(({ kind }) => kind.preload())));
  });
  const payment = useScreenLoad(appModel(PaymentProv));
  const coupons = useScreenLoad(appModel(CouponsProv));
  useEffect(() => bag.repricesWith(payment.reload), [bag, payment]);
  useBagChanges();
  useReturnToBag(bag.isEmpty);
  useReturnOfConnection(() => {
    if (!bag.answer) void bag.load();
  });

  // PaymentProv clears the bag's answer when the payment options name another price, say 200 where
  // the bag showed 100. The summary is then undefined, so the choices and the PLACE ORDER bar give
  // way to the placeholder until the bag is priced again.
  const summary = bag.answer?.data;
  // A failed reload doesn't count while an older answer is still held. Coupons are left out
  // because the page can do without them.
  const hasFailed = [bag, payment].some(
    ({ answer, state }) => !answer && state === DataState.error,
  );
  // If their box came later, it would move the ways to pay.
  const hasCoupons = !!coupons.answer || coupons.state === DataState.error || hasWaited;
  // If the bag and the ways to pay arrive after 400 ms and the coupons after 900 ms, the choices
  // appear at 900 ms. Coupons that take 3 seconds hold them back only until the 1500 ms are over.
  const isReady = !!summary && !!payment.answer && hasCoupons;
  const isBlocked = payment.answer?.data?.isBlockedForOrder;
  const currencySign = bag.currencySymbol;
  const refresh = () => Promise.all([bag.reload(), payment.load(), coupons.load()]);
  const togglePanel = () => {
    if (!isPanelOpen) PaymentPageTracking.commonTrack('Order Details View Opened', '');
    setPanelOpen(!isPanelOpen);
  };
  const placeOrder = () => {
    setPanelOpen(false);
    payment.checkCodFlag(context);
  };

  const body = () => {
    if (isReady) return <Paymentlisting summary={summary} currencySign={currencySign} />;
    // For an empty bag there is no way to pay. Once it is known to be empty, this page closes.
    if (!hasFailed || bag.isWaiting || bag.isEmpty) return <PaymentPlaceholder />;
    // Getting here takes a failed load and a bag that is neither loading nor empty. Being offline
    // only chooses which error is shown.
    const state = isOffline ? 'offline' : 'failed';
    return <ErrorPage state={state} onRetry={() => void refresh()} />;
  };
  return (
    <PageFrame title="Payment" screenView="Payment" onBack={leave} showWhatsapp={false} safeAreaReq>
      <BottomOrderBody
        isOpen={isPanelOpen}
        onToggle={togglePanel}
        isLoading={!isReady}
        onPaymentPage
      >
        <PullToRefresh className={styles.body} onRefresh={refresh}>
          {body()}
        </PullToRefresh>
      </BottomOrderBody>
      {isReady && (
        <TotalPayableNavBar
          orderDeatails
          currencySign={currencySign}
          amount={summary.totalAmountPayable}
        >
          <PlaceOrder
            price={summary.totalAmountPayable}
            isBlocked={isBlocked}
            onTap={isBlocked ? () => tellHowToOrder(context) : placeOrder}
          />
        </TotalPayableNavBar>
      )}
    </PageFrame>
  );
}

/** Leaves for the bag when it is empty, unless an order that has emptied it is still under way. */
function useReturnToBag(isEmpty: boolean): void {
  const context = usePageContext();
  useEffect(() => {
    const leave = async () => {
      // Without an order this is undefined and the wait ends at once. Otherwise the order finishes
      // first, so that its own emptying of the bag doesn't pull the shopper away in the middle of
      // it.
      await appModel(PaymentProv).orders.underWay;
      await context.onTop();
      // The page may have closed during either wait, so this has to be checked after both.
      if (context.mounted) routeToBag(context);
    };
    if (isEmpty) void leave();
  }, [context, isEmpty]);
}
