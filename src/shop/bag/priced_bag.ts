import { Owner } from '@/shop/backend/owner';
import { insights } from '@/shop/account/insights';
import type { ShopShipPageModel } from './shop_ship_page_model';

/**
 * The bag with its sums and the order's details: the coupon, balances that pay for a part, dates
 * and addresses. The model that shows it sets how it is loaded.
 */
export const pricedBag = new Owner<ShopShipPageModel>();

/** Whether the shop could not be asked about a change of the bag. The shopper has read that. */
export const isBagInDoubt = (): boolean => insights.isInDoubt || pricedBag.isInDoubt;
