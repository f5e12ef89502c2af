import { Owner } from '@/shop/backend/owner';
import { insights } from '@/shop/account/insights';
import { ShoppingBagPage } from '@/shop/navigation/pages';
import type { ShopShipPageModel } from './shop_ship_page_model';

/**
 * The bag with its sums and the order's details: the coupon, balances that pay for a part, dates
 * and addresses. The model behind the bag page loads it, also if no page has shown it yet.
 */
export const pricedBag: Owner<ShopShipPageModel> = new Owner(async () => {
  await ShoppingBagPage.kind.preload();
  return pricedBag.ask();
});

/** Whether the shop could not be asked about a change of the bag. The shopper has read that. */
export const isBagInDoubt = (): boolean => insights.isInDoubt || pricedBag.isInDoubt;
