import { appModel } from '@/core/state/app_models';
import { insights } from '@/shop/account/insights';
import { Owner } from '@/shop/backend/owner';
import type { ShopShipPageModel } from './shop_ship_page_model';

/**
 * The bag with its sums and the order's details: the coupon, balances that pay for a part, dates
 * and addresses. The model behind the bag page loads it, also if no page has shown it yet.
 */
export const pricedBag = new Owner<ShopShipPageModel>(async () => {
  const { ShoppingBagProv } = await import('@/shop/checkout/shopping_bag_provider');
  return appModel(ShoppingBagProv).ask();
});

/** Whether the shop could not be asked about a change of the bag. The shopper has read that. */
export const isBagInDoubt = (): boolean => insights.isInDoubt || pricedBag.isInDoubt;
