import { HomeProvider } from '@/shop/navigation/home_provider';

/**
 * The app-wide models. Each is made at its first use; the rest are made in this order while the app
 * is idle.
 */
export const vemraProviders = [
  async () => (await import('@/shop/bag/wishlist_cart_action_prov')).WishlistCartActionProv,
  async () => (await import('@/screens/sign_in/login_prov')).LoginProv,
  async () => (await import('@/shop/checkout/shopping_bag_provider')).ShoppingBagProv,
  async () => (await import('@/screens/addresses/shipping_bag_provider')).ShippingProv,
  async () => (await import('@/screens/checkout/payment/payment_prov')).PaymentProv,
  async () =>
    (await import('@/screens/search/photo/search_by_image_view_model')).SearchByImageViewModel,
  async () => HomeProvider,
  async () => (await import('@/screens/search/search_view_model')).SearchViewModel,
];
