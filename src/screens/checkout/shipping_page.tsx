/*
 * Draws the address step from two models that load side by side: the bag, which gives the prices
 * and the total, and the shipping model, whose `proceed2Payment` leads on to the next step. The
 * bag's answer decides whether the foot of the page shows the total with the button to go on, or a
 * retry after an error. If the shipping model fails without an answer, its error takes the place
 * of the list and the bag's retry is left out.
 */
import { useEffect, useState } from 'react';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { PaymentOptionPage } from '@/shop/navigation/pages';
import { routeToBag } from '@/shop/navigation/router';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { usePageLife } from '@/core/state/use_page_life';
import { ADDRESS_STEP, CheckoutTracking } from '@/shop/checkout/checkout_tracking';
import { whenIdle } from '@/core/utils/idle';
import { VemraButtons } from '@/core/widgets/buttons';
import { FailedLoad, useScreenLoad } from '@/screens/frame/screen_body';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { useLeaveCheckout } from './leave_checkout';
import { useBagChanges } from '@/screens/bag/use_bag_changes';
import { BottomOrderBody } from './bottom_order_body';
import { RouteStrip } from '@/screens/bag/sums/route_strip';
import { TotalPayableNavBar } from '@/screens/bag/sums/total_payable_nav_bar';
import { ShippingProv } from '@/screens/addresses/shipping_bag_provider';
import { ShipListing } from '@/screens/addresses/ship_listing';
import styles from './shipping_page.module.css';
import { useFeesNotice } from './use_fees_notice';

/** The address step of checkout: where the order is sent and who is billed. */
export default function ShippingPage() {
  const context = usePageContext();
  const [isPanelOpen, setPanelOpen] = useState(false);
  const leave = useLeaveCheckout(ADDRESS_STEP);
  // Both calls on the bag model name 'checkout', so they must stay a pair. The address form and
  // the payment page are fetched while the browser is idle, so that opening them later needn't
  // wait for their code.
  usePageLife(
    () => {
      appModel(ShoppingBagProv).opensOn('checkout');
      appModel(ShippingProv).opens();
      whenIdle(() => import('@/screens/addresses/open_address_form'));
      whenIdle(() => PaymentOptionPage.kind.preload());
    },
    () => appModel(ShoppingBagProv).closesOn('checkout'),
  );
  const bag = useScreenLoad(appModel(ShoppingBagProv));
  useBagChanges();
  const shipping = useScreenLoad(appModel(ShippingProv));
  useFeesNotice(bag, shipping);

  // With an empty bag there is nothing to send: the bag page below says so.
  const isEmpty = bag.isEmpty && !bag.isWaiting;
  // A bag that is still waiting for its answer doesn't count as empty, or the page could close
  // before the bag is known. Closing is left to an effect, because drawing mustn't change the
  // navigation.
  useEffect(() => {
    if (isEmpty) context.close();
  }, [context, isEmpty]);

  const togglePanel = () => {
    setPanelOpen(!isPanelOpen);
    // `isPanelOpen` still has its value from before the tap, so true means that the panel is now
    // closing; only openings are tracked.
    if (isPanelOpen) return;
    CheckoutTracking.commonTrack('Order Details View Opened', ADDRESS_STEP, '');
  };
  const toBag = () => {
    CheckoutTracking.commonTrack('Header Navigation clicked', ADDRESS_STEP, 'Cart Page');
    routeToBag(context);
  };
  const proceed = () => {
    setPanelOpen(false);
    void shipping.proceed2Payment(context);
  };
  // As long as an earlier answer is held, a failed reload leaves the list on the page.
  const hasFailed = !shipping.answer && shipping.state === DataState.error;
  return (
    <PageFrame title="Shipping" onBack={leave} showWhatsapp={false} safeAreaReq>
      <BottomOrderBody isOpen={isPanelOpen} onToggle={togglePanel} isLoading={!bag.answer}>
        {hasFailed ? (
          <FailedLoad load={shipping} />
        ) : (
          <PullToRefresh onRefresh={() => Promise.all([shipping.load(), bag.load()])}>
            <RouteStrip step={1} onBagTap={toBag} />
            <ShipListing />
          </PullToRefresh>
        )}
      </BottomOrderBody>
      {!hasFailed && !bag.answer && bag.state === DataState.error && (
        <div className={styles.retry} data-foot>
          <VemraButtons label="RETRY" kind="outlined" size="tall" onTap={() => void bag.load()} />
        </div>
      )}
      {bag.answer?.data && (
        <TotalPayableNavBar
          currencySign={bag.currencySymbol}
          amount={bag.answer.data.totalAmountPayable}
          orderDeatails
        >
          <VemraButtons label="PROCEED TO PAYMENT" onTap={proceed} />
        </TotalPayableNavBar>
      )}
    </PageFrame>
  );
}
