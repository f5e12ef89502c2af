/*
 * Shows one line of an order and the price of the whole order around it. The controller owns the
 * loading, ScreenBody draws its answer, and the same controller goes on to the status section, so
 * that an action there can reload what all sections show.
 */
import { PageFrame } from '@/screens/frame/page_frame';
import {
  CancellationPage,
  NeedHelpPage,
  ReturnFlow,
  type OrderDetailsProps,
} from '@/shop/navigation/pages';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { whenIdle } from '@/core/utils/idle';
import { ScreenBody } from '@/screens/frame/screen_body';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { ItemBreakdownSection } from '../price/item_breakdown_section';
import { ItemStatusSection } from './item_status_section';
import { OrderBreakdownSection } from '../price/order_breakdown_section';
import { OrderDetailsController } from './order_details_controller';
import styles from './order_details_page.module.css';

/** One line of an order: its progress, its price, and the other lines of the order. */
export default function OrderDetailsPage(props: OrderDetailsProps) {
  // Left out, the id stays undefined here, although the controller then falls back to the order's
  // first line.
  const { orderDetailId: id, fromDeepLink = false } = props;
  const controller = useOwnModel(() => new OrderDetailsController(props));
  useScreenView('Order Detail', { id });
  // The code of those pages is fetched once the browser is idle, so it doesn't compete with this
  // page's own start.
  usePageLife(() => whenIdle(fetchAhead));
  // An answer may come without details, hence the check before the sections. The last section gets
  // fullOrderData, because currentOrderData holds one line only.
  return (
    <PageFrame title="Order Details" backToHome={fromDeepLink}>
      <ScreenBody load={controller}>
        {({ details }) =>
          details && (
            <PullToRefresh className={styles.page} onRefresh={controller.load}>
              <ItemStatusSection details={details} controller={controller} />
              <ItemBreakdownSection details={details} />
              <OrderBreakdownSection order={details.fullOrderData} />
            </PullToRefresh>
          )
        }
      </ScreenBody>
    </PageFrame>
  );
}

/** Loads the pages ahead that the buttons of a line open. */
const fetchAhead = () =>
  Promise.all([CancellationPage, ReturnFlow, NeedHelpPage].map(({ kind }) => kind.preload()));
