/*
 * Shows the shopper's orders page by page, with a search above them. `OrderPage` creates the
 * controller and shares it with the search bar, the body and the pagination. The bar and the
 * pagination call the controller, which loads a new answer, and `Orders` draws that answer. While
 * the page lives, the controller is also in the registry for code outside this screen.
 */
import type { MyOrderModel } from '@/shop/orders/my_order_model';
import { PageFrame } from '@/screens/frame/page_frame';
import { OrderDetailsPage } from '@/shop/navigation/pages';
import { locator } from '@/core/state/registry';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { whenIdle } from '@/core/utils/idle';
import { ErrorPage } from '@/screens/frame/error_page';
import { ScreenBody } from '@/screens/frame/screen_body';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { OrderPageController } from './order_page_controller';
import { OrderPagination } from './order_pagination';
import { OrderSearchBar } from './order_search_bar';
import { OrderWidget } from './order_widget';
import styles from './orders_page.module.css';

/** All that the shopper has ordered, the newest first. */
export default function OrderPage({ fromDeepLink = false }: { fromDeepLink?: boolean }) {
  const orders = useOwnModel(() => new OrderPageController());
  usePageLife(
    () => {
      // `reloadOrders` looks the controller up under this key to refresh the open list. The second
      // callback takes it out again; otherwise `reloadOrders` would go on loading for a page that
      // is gone.
      locator.register(OrderPageController, orders);
      // The details page is the likely next step from here, so its code is fetched ahead, but only
      // once the browser has time for it.
      whenIdle(() => OrderDetailsPage.kind.preload());
    },
    () => locator.remove(OrderPageController, orders),
  );
  return (
    <PageFrame title="Orders" screenView="Orders" backToHome={fromDeepLink}>
      <OrderSearchBar
        onSearch={(text) => orders.searchMyOrder(text)}
        onClear={() => orders.clearSearch()}
      />
      <ScreenBody load={orders}>
        {(answer) => <Orders orders={orders} answer={answer} />}
      </ScreenBody>
    </PageFrame>
  );
}

function Orders({ orders, answer }: { orders: OrderPageController; answer: MyOrderModel }) {
  const { data = [] } = answer;
  // Replaces the list and the pagination alike, also when a search finds nothing. The search bar
  // stands outside `ScreenBody`, so the shopper can still change or clear her text.
  if (data.length === 0) return <ErrorPage state="noOrders" />;
  return (
    <PullToRefresh className={styles.page} onRefresh={orders.load}>
      {data.map((order, index) => (
        <OrderWidget key={order.orderId ?? index} order={order} />
      ))}
      <OrderPagination
        current={orders.pageNo + 1}
        count={orders.pageCount}
        onPrevious={orders.prevPageNo}
        onNext={orders.nextPageNo}
      />
    </PullToRefresh>
  );
}
