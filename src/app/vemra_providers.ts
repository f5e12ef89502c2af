import { HomeProvider } from '@/core/navigation/home_provider';

/**
 * The app-wide models, in the order in which they are made. Each is made at its first use; those
 * that nobody needed by then are made once home stands still.
 */
export const vemraProviders = [
  async () => (await import('@/core/services/wishlist_cart_action_prov')).WishlistCartActionProv,
  async () => (await import('@/module/login/login_prov')).LoginProv,
  async () => (await import('@/module/cart/shopping/data/shopping_bag_provider')).ShoppingBagProv,
  async () => (await import('@/module/cart/shipping/data/shipping_bag_provider')).ShippingProv,
  async () => (await import('@/module/cart/payment/data/payment_prov')).PaymentProv,
  async () =>
    (await import('@/feature/search/photo/search_by_image_view_model')).SearchByImageViewModel,
  async () => HomeProvider,
  async () => (await import('@/feature/search/search_view_model')).SearchViewModel,
];
