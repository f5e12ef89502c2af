/*
 * Shows ordered items as a strip of pictures, each leading to the details of its order. The load
 * is the controller's, and the strip uses it for its empty, failed and loading states.
 */
import type { MyOrderModel, OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { usePageContext } from '@/core/navigation/page_context';
import { OrderDetailsPage, OrderPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import type { ScreenLoad } from '@/core/state/screen_load';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { lineDetails } from '@/screens/orders/order_line';
import { ImageBuilder } from './image_builder';
import { ON_A_STRIP, PictureStrip } from './picture_strip';

/** The lines of the shopper's latest orders. */
export function YourOrders({ orders }: { orders: ScreenLoad<MyOrderModel> }) {
  const context = usePageContext();
  const { answer } = useModel(orders);
  // Flattens the orders to one entry per line, and keeps the order beside it because opening a
  // line needs both. Orders with 3 and 2 lines give five pictures. The limit of ten counts lines,
  // so the last order may be shown in part.
  const lines = (answer?.data ?? []).flatMap((order) =>
    (order.orderLineItems ?? []).map((line) => ({ order, line })),
  );
  const seeAll = () => {
    track('See All Orders Clicked', 'Profile Page', '');
    void routePushTo(context, OrderPage());
  };
  const open = (known: OrderData, line: OrderLineItems) => {
    // Missing ids become 0, so the label and the page always get numbers: a line without a product
    // reports, say, "12 : 0".
    const { orderId = 0, orderDetailId = 0, productId = 0 } = line;
    const label = `${orderId} : ${productId}`;
    track('Order Detail Clicked', 'Profile Page', label, lineDetails(known, line));
    void routePushTo(context, OrderDetailsPage({ orderId, orderDetailId, productId, known }));
  };
  return (
    <PictureStrip
      title="Your Orders"
      onSeeAll={seeAll}
      load={orders}
      emptyText="You haven’t ordered anything yet!"
      emptyAction="Shop Now"
      pictures={lines.slice(0, ON_A_STRIP).map(({ order, line }, index) => (
        <button
          key={line.orderDetailId ?? index}
          type="button"
          aria-label={line.isGiftCard ? 'Gift card' : line.productTitle}
          onClick={() => open(order, line)}
        >
          <ImageBuilder url={line.productThumbImg} isGiftCard={line.isGiftCard} />
        </button>
      ))}
    />
  );
}
