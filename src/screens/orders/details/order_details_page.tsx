import { NewAppBar } from '@/screens/frame/app_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import {
  CancellationPage,
  NeedHelpPage,
  ReturnFlow,
  type OrderDetailsProps,
} from '@/shop/navigation/pages';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { whileBusy } from '@/core/state/loader';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { whenIdle } from '@/core/utils/idle';
import { ScreenBody } from '@/screens/frame/screen_body';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { ItemBreakdownSection } from '../price/item_breakdown_section';
import { ItemStatusSection } from './item_status_section';
import { OrderBreakdownSection } from '../price/order_breakdown_section';
import { OrderDetailsController } from './order_details_controller';
import styles from './order_details_page.module.css';

/** One line of an order: where it is, what it cost, and what else was ordered with it. */
export default function OrderDetailsPage(props: OrderDetailsProps) {
  const { orderDetailId: id, fromDeepLink = false } = props;
  const context = usePageContext();
  const controller = useOwnModel(() => new OrderDetailsController(props));
  const back = () => void routeUntillHomeOrBackWillpop(context, fromDeepLink);
  useBackHandler(back);
  usePageLife(() => {
    void UserTrackingDetails.trackScreen('Order Detail', { id });
    whenIdle(fetchAhead);
  });
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title="Order Details" onTap={back} />
      <ScreenBody load={controller}>
        {({ details }) =>
          details && (
            <PullToRefresh className={styles.page} onRefresh={controller.load}>
              <ItemStatusSection
                details={details}
                onChange={() => void whileBusy(controller.load)}
              />
              <ItemBreakdownSection details={details} />
              <OrderBreakdownSection order={details.fullOrderData} />
            </PullToRefresh>
          )
        }
      </ScreenBody>
    </SafeAreaContBottomBar>
  );
}

/** What the buttons of a line lead to. */
const fetchAhead = () =>
  Promise.all([CancellationPage, ReturnFlow, NeedHelpPage].map(({ kind }) => kind.preload()));
