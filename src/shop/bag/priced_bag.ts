import { Owner } from '@/shop/backend/owner';
import type { ShopShipPageModel } from './shop_ship_page_model';

/**
 * The bag with its sums, and what belongs to the order: the coupon, balances that pay for it, dates
 * and addresses. The model that shows it asks for it.
 */
export const pricedBag = new Owner<ShopShipPageModel>();
