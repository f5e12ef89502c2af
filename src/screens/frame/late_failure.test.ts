/*
 * Lets each model's first load outlast its patience: the error that offers another try comes
 * first, and the server's late 504 must then pass without a toast.
 */
import { expect, test, vi } from 'vitest';
import { appModel } from '@/core/state/app_models';
import { ShippingProv } from '@/screens/addresses/shipping_bag_provider';
import { PaymentProv } from '@/screens/checkout/payment/payment_prov';
import { OrderDetailsController } from '@/screens/orders/details/order_details_controller';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { testBackend } from '@/test_backend';

const backend = testBackend();

test.each([
  ['the bag', () => appModel(ShoppingBagProv)],
  ['her addresses', () => appModel(ShippingProv)],
  ['the ways to pay', () => appModel(PaymentProv)],
  ['an order', () => new OrderDetailsController({ orderId: 7 })],
])('once she can try again to load %s, a failure of the first try is no news', async (_, open) => {
  const slow = new Promise((resolve) => setTimeout(resolve, 30_000));
  backend.sent.mockImplementation(async () => {
    await slow;
    return new Response('Gateway Timeout', { status: 504 });
  });
  const page = open();
  // Not awaited, because the answer only comes once the timers below have moved on.
  void page.load();
  await vi.advanceTimersByTimeAsync(10_000);
  // After 10 of the 30 seconds no answer has come, yet the page already has its error.
  expect(page.error).toBeDefined();
  // Completes the 30 seconds, so the 504 arrives now.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await backend.toast()).toBeUndefined();
});
