/*
 * Checks that viewing the bag, starting checkout and buying describe a product in the same way, so
 * that analytics can follow it from step to step. The same product is fed through the bag model
 * and the order model, and the outgoing report is caught at `EngagementService`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { CheckoutTracking } from './checkout_tracking';
import { OrderConfModel } from './order_conf_model';
import { OrderTracking } from './order_tracking';

beforeEach(async () => {
  // Registered anew before each test, since code under test may look the preferences up in the
  // locator.
  locator.register(Preferences, await Preferences.open());
});

const kurta = {
  id: 7,
  name: 'Silk Kurta',
  designer_name: 'Asha',
  root_category_name: 'Women',
  size_name: 'M',
  you_pay: '12,500',
};
const bag = () =>
  ShopShipPageModel.fromJson({ data: { total_amount_payable: '12,500', list: [kurta] } });
/**
 * The line says '0' was paid, yet the price expected below is still the 12,500 of `you_pay`.
 */
const order = () => OrderConfModel.fromJson({ data: { items: [{ ...kurta, you_paid: '0' }] } });

test.each([
  ['view_cart', () => CartTracking.cartViewed(bag())],
  ['begin_checkout', () => CheckoutTracking.checkoutStarted(bag())],
  ['purchase', () => OrderTracking.orderSuccess(order(), 'NA')],
])(
  'the event "%s" names a product and its price like all others on the way to an order',
  (ga4, tell) => {
    const reports = vi.spyOn(EngagementService, 'trackEvent').mockResolvedValue();
    tell();
    // The third argument is optional, hence the empty default: a report without it fails at the
    // checks below instead of while it is taken apart.
    const [, properties, { fbaseAnalyEveName, parameters } = {}] = reports.mock.lastCall!;
    // Matching an array also compares its length, so a product reported twice would fail. The
    // price must be a number, not the shop's text '12,500'.
    expect(properties.Products).toMatchObject([{ name: 'Asha - Silk Kurta', price: 12_500 }]);
    expect(fbaseAnalyEveName).toBe(ga4);
    expect(parameters?.items).toMatchObject([
      {
        item_id: '7',
        item_name: 'Asha - Silk Kurta',
        item_brand: 'Asha',
        item_category: 'Women',
        item_variant: 'M',
        price: 12_500,
        quantity: 1,
      },
    ]);
  },
);
