/*
 * Shows the bag through one shared model: opening the page resets that model, the load fills it,
 * and the render picks listing, empty page, placeholder or error from the result. The bar with the
 * checkout button appears only together with a listing. Pulling to refresh and both retries run
 * the same `load`, while `useBagChanges` covers changes made on pages above.
 */
import { useState } from 'react';
import { whenIdle } from '@/core/utils/idle';
import { quietly } from '@/core/utils/quietly';
import { searchIds } from '@/shop/tracking/search_ids';
import { ShippingPage } from '@/shop/navigation/pages';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { checkInAppUpdate } from '@/screens/prompts/in_app_update_check';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { usePageLife } from '@/core/state/use_page_life';
import { VemraButtons } from '@/core/widgets/buttons';
import { ErrorPage } from '@/screens/frame/error_page';
import { OfflineCover } from '@/screens/frame/offline_cover';
import { useScreenLoad } from '@/screens/frame/screen_body';
import { loadSheets } from '@/screens/sheets/open_sheet';
import { cancelReviewPopup } from '@/screens/prompts/review_prompt';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { useBagChanges } from './use_bag_changes';
import { TotalPayableNavBar } from './sums/total_payable_nav_bar';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { CartListing } from './cart_listing';
import { CartPlaceholder } from './cart_placeholder';
import { push2ShipPage } from './push_to_ship_page';
import styles from './shopping_bag_page.module.css';

/** What is in the bag and what it costs: the first step to an order. */
export default function ShoppingBagPage({ backToHome = false }: { backToHome?: boolean }) {
  const context = usePageContext();
  const bag = appModel(ShoppingBagProv);
  // The model may still hold the bag of an earlier visit, which must not show.
  const [isOpen, setOpen] = useState(false);
  usePageLife(
    () => {
      searchIds.globalSearchQueryId = '';
      cancelReviewPopup();
      void quietly(() => checkInAppUpdate(context));
      // Has to come before the load it announces, since pricing reads the noted page once and then
      // forgets it. It also drops the answer of an earlier visit, which is why `setOpen` follows
      // it.
      bag.opensOn('bag');
      setOpen(true);
      // Idle time is used so that these downloads don't compete with the bag's own first load.
      whenIdle(() => Promise.all([loadSheets(), import('./line/event_date_sheet')]));
      whenIdle(() => ShippingPage.kind.preload());
    },
    () => bag.closesOn('bag'),
  );
  const { answer, isEmpty, state, load } = useScreenLoad(bag);
  useBagChanges();
  // Undefined hides the listing and the checkout bar alike, so nobody can go on from a stale or
  // empty bag.
  const summary = isOpen && !isEmpty ? answer?.data : undefined;

  const body = () => {
    // Comes first, so a bag already on display stays there while it is loaded again.
    if (summary) return <CartListing summary={summary} />;
    if (isOpen && isEmpty) return <ErrorPage state="emptyBag" />;
    // Before the page has opened, even an error left from an earlier visit shows as the
    // placeholder.
    if (!isOpen || state !== DataState.error) return <CartPlaceholder />;
    return <ErrorPage state="failed" onRetry={() => void load()} />;
  };
  return (
    <PageFrame
      title="Shopping Bag"
      screenView="Shopping Bag"
      backToHome={backToHome}
      showWhatsapp={false}
      safeAreaReq
    >
      <OfflineCover onRetry={() => void load()}>
        <PullToRefresh className={styles.body} onRefresh={load}>
          {body()}
        </PullToRefresh>
        {summary && (
          <TotalPayableNavBar amount={summary.totalAmountPayable}>
            <VemraButtons label="PROCEED TO CHECKOUT" onTap={() => void push2ShipPage(context)} />
          </TotalPayableNavBar>
        )}
      </OfflineCover>
    </PageFrame>
  );
}
