import { Owner } from '@/shop/backend/owner';
import type { ShopShipPageModel } from './shop_ship_page_model';

/**
 * The bag with its sums and the order's details: the coupon, balances that pay for a part, dates
 * and addresses. The model that shows it sets how it is loaded.
 */
export const pricedBag = new Owner<ShopShipPageModel>();
