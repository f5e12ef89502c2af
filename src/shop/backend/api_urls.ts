import { AppConfig } from '@/shop/config/app_config';
import { settings } from '@/platform/settings';

/** The URL of every call: a service's base and a path. Each argument is one segment of the path. */

type Id = number | string;

const config = new AppConfig();

function path(strings: TemplateStringsArray, ...values: Id[]): string {
  return String.raw({ raw: strings }, ...values.map(segment));
}

/** "." and ".." would lead to another service, however they are encoded. */
function segment(value: Id): string {
  if (value === '.' || value === '..') throw new TypeError(`"${value}" can't be part of a path`);
  // Half a character, as broken texts have it, can't be encoded.
  return encodeURIComponent(String(value).replaceAll(/\p{Surrogate}/gu, '\uFFFD'));
}

/** What designers make. */
const narrowedBy = (filterId = '') => filterId && path`?id=${filterId}`;

// Account
export const bootstrapAPI = () => config.accountBaseUrl + '/app-bootstrap';
export const socialAccountLoginApi = () => config.accountBaseUrl + '/users/social-login';
export const loginApi = () => config.accountBaseUrl + '/users/login';
export const registerApi = () => config.accountBaseUrl + '/users/registration';
export const forgotPasswordApi = () => config.accountBaseUrl + '/users/forgot-password';
export const resetPasswordApi = () => config.accountBaseUrl + '/users/reset-password';
export const logoutApi = () => config.accountBaseUrl + '/users/logout';
export const changePasswordApi = (customerId: Id) =>
  config.accountBaseUrl + path`/users/${customerId}/change-password`;
/** One-time passwords for these are a matter of the static-pages service. */
const staticIntents = ['wallet', 'credit', 'loyalt', 'gift_card'];

export const optSendApi = (intent: string) =>
  staticIntents.includes(intent)
    ? config.staticBaseUrl + '/otp/send'
    : config.accountBaseUrl + '/otp';
export const otpVerifyApi = (intent: string) =>
  staticIntents.includes(intent)
    ? config.staticBaseUrl + '/otp/verify'
    : config.accountBaseUrl + '/otp-verify';

// Addresses
export const checkOutAddApi = () => config.addressBaseUrl + '/address/checkout';
export const addressSelectionApi = () => config.addressBaseUrl + '/address/select/checkout';
export const stateCountryApi = (countryId: Id) =>
  config.addressBaseUrl + path`/autocomplete/state/${countryId}`;
export const checkOutUpdateAddApi = (addressId: Id) =>
  config.addressBaseUrl + path`/address/${addressId}/checkout`;
export const autoCompletePincodeApi = (pincode: Id) =>
  config.addressBaseUrl + path`/autocomplete/pincode/${pincode}`;
export const removeAddressApi = (customerId: Id, addressId: Id) =>
  config.staticBaseUrl + path`/customers/${customerId}/address/remove/${addressId}`;
export { checkOutAddApi as chechoutAddressListApi };

// Products
export const preSearchApi = () => config.browseBaseUrl + '/list/pre-search';
export const customizationFormApi = (productId: Id) =>
  config.browseBaseUrl + path`/products/${productId}/customization-form`;
export const sizeCharrtApi = (
  categoryId: Id,
  parentDesignerId: Id,
  rootCategoryId: Id,
  subCategoryId: Id,
) =>
  config.browseBaseUrl +
  path`/products/size-chart/${parentDesignerId}/${rootCategoryId}/${categoryId}/${subCategoryId}`;
export const productDetailApi = (productId: Id) =>
  config.browseBaseUrl + path`/products/${productId}`;
export const buyTogetherApi = (productId: Id) =>
  config.browseBaseUrl + path`/products/${productId}/bought-together`;
export const customerViewedApi = (productId: Id) =>
  config.browseBaseUrl + path`/products/${productId}/customers-also-viewed`;
export const curatesViewedApi = (categoryId: Id, rootCategoryId: Id, subCategoryId: Id) =>
  config.browseBaseUrl +
  path`/products/curate-exposure-products/${rootCategoryId}/${categoryId}/${subCategoryId}`;
/** The listing path is a path already, with its own slashes. */
export const plpBannerApi = (listingPath: string) => `${config.browseBaseUrl}/banner${listingPath}`;

// Bag
export const giftCardFaqApi = () => config.cartBaseUrl + '/faqs';
export const cartEventDateApi = () => config.cartBaseUrl + '/event-date';
export const addGiftCard2CartApi = () => config.cartBaseUrl + '/gift-card';
export const currencyCodeApi = (currencyCode: Id) =>
  config.cartBaseUrl + path`/currency-code?currencyCode=${currencyCode}`;
export const upadateProdInCartApi = (productId: Id, sizeId: Id) =>
  config.cartBaseUrl + path`/update-cart/${productId}/${sizeId}`;
export const addRemoveCartItemApi = (isAdd: boolean) =>
  `${config.cartBaseUrl}/${isAdd ? 'cart' : 'remove-cart'}`;

// Checkout
export const shippingPageApi = () => config.checkoutBaseUrl + '/summary';
export const paymentModeListApi = () => config.checkoutBaseUrl + '/payment-options';
export const couponAPI = () => config.checkoutBaseUrl + '/coupon/0';
export const redemPointsApi = () => config.checkoutBaseUrl + '/redeem-item';
export const giftCardRedeemApi = (cardNumber: Id, cardPin: Id) =>
  config.checkoutBaseUrl + path`/gift-card/${cardNumber}/${cardPin}`;
export const couponApplyRemoveApi = (isApply: boolean) =>
  `${config.checkoutBaseUrl}/${isApply ? 'coupon' : 'remove-coupon'}`;

// Placing an order
export const vemraCODPaymentApiNode = () => config.orderBaseUrl + '/checkout/order/cod';
export const vemraPointPaymentApi = () => config.orderBaseUrl + '/checkout/order/vemrapayment';
export const orderAcknowledgmentApi = (orderReference: Id) =>
  config.orderBaseUrl + path`/checkout/order-acknowledgement/${orderReference}`;

// Orders and returns
export const getReasonCancelApi = () => config.myOrderBaseUrl + '/user/orders/reason/cancelled';
export const oderFAQApi = () => config.myOrderBaseUrl + '/user/orders/faq';
export const getReasonReturnApi = () =>
  config.myOrderBaseUrl + '/user/orders/reason/returninitiated';
export const fetchAllOrderApi = (offset: Id) =>
  config.myOrderBaseUrl + path`/user/orders?offset=${offset}`;
export const searchOrderApi = (offset: Id, searchText: Id) =>
  config.myOrderBaseUrl + path`/user/orders/search/${searchText}?offset=${offset}`;
export const getOrderbyIDAPI = (orderId: Id) =>
  config.myOrderBaseUrl + path`/user/orders/${orderId}`;
export const getOrderProductOrderDetailApi = (orderId: Id, orderDetailId: Id) =>
  config.myOrderBaseUrl + path`/user/orders/${orderId}/${orderDetailId}`;
export const cancelOrderApi = (orderId: Id, orderDetailId: Id) =>
  config.myOrderBaseUrl + path`/user/orders/${orderId}/${orderDetailId}/cancel-item`;
export const returnProdApi = (orderId: Id, orderDetailId: Id) =>
  config.myOrderBaseUrl + path`/user/orders/${orderId}/${orderDetailId}/return-item`;
export const uploadImagesApi = (orderId: Id, orderDetailId: Id) =>
  config.myOrderBaseUrl + path`/user/orders/${orderId}/${orderDetailId}/return-item-images`;
export const resendGiftCardApi = (giftCardId: Id) =>
  config.myOrderBaseUrl + path`/giftcard/resend/${giftCardId}`;

// Profile
export const recordFeddbackApi = () => config.profileBaseUrl + '/record-feedback';
export const profileGetApi = (customerId: Id) => config.profileBaseUrl + path`/users/${customerId}`;
export const getWishlistNodeApi = (page: Id) => config.profileBaseUrl + path`/wishlist?p=${page}`;
export const getPointsApi = (customerId: Id) =>
  config.profileBaseUrl + path`/users/${customerId}/wallet/summary`;
export const loyaltyPointsApi = (customerId: Id) =>
  config.profileBaseUrl + path`/users/${customerId}/loyalty-points/summary`;
export const myDesignerApi = (customerId: Id, filterId?: string) =>
  config.profileBaseUrl + path`/users/${customerId}/designers` + narrowedBy(filterId);
export const deleteAccountIOSPutApi = (customerId: Id) =>
  config.profileBaseUrl + path`/users/${customerId}/delete`;
export const addProdWishlistApi = (isRemove: boolean, productId: Id) =>
  config.profileBaseUrl + path`/wishlist/items/${productId}` + (isRemove ? '/delete' : '');
export const transationHistoryApi = (customerId: Id, isLoyalty: boolean) =>
  config.profileBaseUrl +
  path`/users/${customerId}/${isLoyalty ? 'loyalty-points' : 'wallet'}/transaction-history`;
export const designerFollowUn = (isFollow: boolean, designerId: Id) =>
  config.profileBaseUrl + path`/users/designers/${isFollow ? 'follow' : 'unfollow'}/${designerId}`;

// Static pages
export const countriesApi = () => config.staticBaseUrl + '/countries';
export const vemraCODPaymentApi = () => config.staticBaseUrl + '/checkout/process-cod-order';
export const supportMessaegApi = () => config.staticBaseUrl + '/support/message';
export const subcribeNewsLetterAPI = () => config.staticBaseUrl + '/newsletter/subscribe';
export const unsubcribeNewsLetterAPI = () => config.staticBaseUrl + '/newsletter/unsubscribe';
export const designersApi = (kind: 'designers' | 'featured-designers', filterId?: string) =>
  config.staticBaseUrl + path`/${kind}` + narrowedBy(filterId);
export const newPageFreshDesignerApi = () => config.staticBaseUrl + '/fresh-designs';
export const popularStyleApi = (categoryId: Id) =>
  config.staticBaseUrl + path`/homepage/popular-styles?category_id=${categoryId}`;
export const getCouponsLIstPdpApi = (productId: Id) =>
  config.staticBaseUrl + path`/coupons/${productId}/list`;
export const countrySelectApi = () => config.staticBaseUrl + '/country/select';
export const accountsInsightsApi = () => config.staticBaseUrl + '/accounts/insights';
export const urlTagApi = () => config.staticBaseUrl + '/url-tag';
export const aboutUsApi = () => config.staticBaseUrl + '/static-pages/about-us';
export const contactUsApi = () => config.staticBaseUrl + '/static-pages/contact-us';
/** Has no host of its own: the client puts the static-pages service in front. */
export const quickProductPricingApi = (productId: Id) => path`/products/${productId}/quick-price`;

// Outside services
export const indexPath = '/1/indexes/*/queries';

/** Without a host of its own, a call goes to the one that serves the application. */
export function algoliaCallApi(applicationId: string, ownHost = ''): string {
  const origin = settings.searchOrigin || `https://${applicationId}-dsn.algolia.net`;
  return `${ownHost ? `https://${ownHost}` : origin}${indexPath}`;
}

const withQuery = (url: string, parameters: Record<string, string>) =>
  `${url}?${new URLSearchParams(parameters)}`;

export const visenzeSearchByApiApi = (queryParameters: Record<string, string>) =>
  withQuery(`${settings.visualSearchOrigin}/v1/product/search_by_image`, queryParameters);
export const visenzeRecommendationsApi = (productId: Id, queryParameters: Record<string, string>) =>
  withQuery(
    settings.visualSearchOrigin + path`/v1/product/recommendations/${productId}`,
    queryParameters,
  );
export const sizeRecommendationApi = (queryParameters: Record<string, string>) =>
  withQuery(`${settings.sizeFinderOrigin}/api/get_size_recommendation/`, {
    key: settings.sizeFinderKey,
    ...queryParameters,
  });
