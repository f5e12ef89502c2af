import { BagCount } from '@/core/services/bag_count';
import { any, bool, int, ints, list, object, own, record, text, type Of } from './json_record';

const bagLine = { sizeId: int('size_id'), customized: any('customized') };
const cartItem = record({ productId: int('product_id'), ...bagLine });
const cartItemById = record({ productId: int('id'), ...bagLine });

/** One line of the bag. */
export type CartItem = Of<typeof cartItem>;
export const CartItem = {
  ...cartItem,
  /** The gift-card cart names the product "id". */
  fromJson: (json: unknown, byId = false): CartItem =>
    (byId ? cartItemById : cartItem).fromJson(json),
};

const insights = record({
  wishlistCount: int('wishlist_count'),
  wishlistItems: list('wishlist_items', ints),
  cartCount: int('cart_count'),
  cartItems: list('cart_items', CartItem),
  newsletterSubscribed: bool('newsletter_subscribed'),
  pendingOrders: bool('pending_orders'),
});

export type AccountInsightsData = Of<typeof insights>;
export const AccountInsightsData = {
  ...insights,
  /** Whoever reads the insights brings the app's counts up to date. */
  fromJson(json: unknown): AccountInsightsData {
    const data = insights.fromJson(json);
    BagCount.wishlistCount.value = data.wishlistCount;
    BagCount.wishlistItems = data.wishlistItems ?? [];
    BagCount.bagCount.value = data.cartCount;
    BagCount.cartBagItems = data.cartItems ?? [];
    return data;
  },
};

export const AccountInsightsModel = record({
  status: int('status'),
  message: text('message'),
  data: object('data', AccountInsightsData),
  error: own<string>('error'),
});
export type AccountInsightsModel = Of<typeof AccountInsightsModel>;
