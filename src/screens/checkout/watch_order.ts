import { CustomPopup } from '@/core/popups/custom_popup';
import type { AppNavigator } from '@/core/navigation/navigator';
import { findOrder } from '@/shop/checkout/find_order';
import type { OrderConfModel } from '@/shop/checkout/order_conf_model';
import { OrderConfirmation } from '@/shop/navigation/pages';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { orderAttempt } from '@/shop/shopper/order_attempt';

/** In milliseconds; each pause is twice the one before, up to the longest. */
const FIRST_PAUSE = 5000;
const LONGEST_PAUSE = 60_000;

type OrderAttempt = NonNullable<typeof orderAttempt.current>;

let watched: number | undefined;

/**
 * Follows an order that was still being placed when the shopper left its page or the app. Asks the
 * shop until it knows the result, and then tells the shopper.
 */
export async function watchOrder(navigator: AppNavigator): Promise<void> {
  const attempt = orderAttempt.current;
  if (!attempt || watched === attempt.begunAt) return;
  watched = attempt.begunAt;
  for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    const order = await findOrder();
    // Another shopper has signed in on this phone in the meantime.
    if (attempt.customerId !== currentShopper.customerId) return;
    if (!order.unheard) return tell(navigator, attempt, order);
    await new Promise((resolve) => setTimeout(resolve, pause));
    // Another page has found out in the meantime, and the shopper may already be placing the next
    // order.
    if (orderAttempt.current?.begunAt !== attempt.begunAt) return;
  }
}

function tell(navigator: AppNavigator, attempt: OrderAttempt, order: OrderConfModel): void {
  const stands = order.error === undefined;
  if (!stands) orderAttempt.end();
  // A shopper who left the gateway without paying knows that there is no order.
  if (!stands && !attempt.isAwaited) return;
  const text = stands
    ? 'Your order has been successfully placed'
    : 'Your last order was not placed. What you chose is still in your bag.';
  CustomPopup.popup1Button(navigator.current, 'Note', [text], 60, (popup) => {
    popup.close();
    const isCod = attempt.isCod === true;
    if (stands) void navigator.push(OrderConfirmation({ model: order, isOnline: true, isCod }));
  });
}
