/*
 * Builds the URLs of requests by joining a service's base address with a path; nothing is sent
 * from here. Values that vary go through the `path` tag, which encodes each of them as one
 * segment, while flags choose between fixed words. The base is read at each call and not on
 * import. Outside services take their address from `deployment` and mostly get their parameters as
 * a query string. `session.ts` recognises some requests by comparing their URL with the result of
 * these functions, so the same arguments have to give the same text.
 */
import { AppConfig } from '@/shop/config/app_config';
import { deployment } from '@/platform/deployment';

/**
 * The fixed URLs: a service's base and a path. Each argument is one segment of the path. Landing pages
 * and some listings are asked for by addresses of their own.
 */

type Id = number | string;

/**
 * Only the values are encoded. The fixed text of the template stays as written, so a "?" or "=" in
 * it keeps its meaning: `/wishlist?p=${2}` gives "/wishlist?p=2". An empty value is allowed and
 * leaves its place empty.
 */
function path(strings: TemplateStringsArray, ...values: Id[]): string {
  return String.raw({ raw: strings }, ...values.map(segment));
}

/** "." and ".." would lead to another service, however they are encoded. */
function segment(value: Id): string {
  // Only a value that consists of nothing but the dots is refused. In "../a" the slash is encoded,
  // which gives the harmless single segment "..%2Fa".
  if (value === '.' || value === '..') throw new TypeError(`"${value}" can't be part of a path`);
  // Broken texts may hold half a character, which can't be encoded.
  return encodeURIComponent(String(value).replaceAll(/\p{Surrogate}/gu, '\uFFFD'));
}

/** Narrows a list of designers to those who make what the filter stands for. */
const narrowedBy = (filterId = '') => filterId && path`?id=${filterId}`;

// Account
export const bootstrapAPI = () => AppConfig.accountBaseUrl + '/app-bootstrap';
export const socialAccountLoginApi = () => AppConfig.accountBaseUrl + '/users/social-login';
export const loginApi = () => AppConfig.accountBaseUrl + '/users/login';
export const registerApi = () => AppConfig.accountBaseUrl + '/users/registration';
export const forgotPasswordApi = () => AppConfig.accountBaseUrl + '/users/forgot-password';
export const resetPasswordApi = () => AppConfig.accountBaseUrl + '/users/reset-password';
/**
 * `session.ts` compares a refused URL with this one to tell a sign-out that the shopper asked for
 * from a session that ended by itself.
 */
export const logoutApi = () => AppConfig.accountBaseUrl + '/users/logout';
export const changePasswordApi = (customerId: Id) =>
  AppConfig.accountBaseUrl + path`/users/${customerId}/change-password`;
/** The static-pages service sends the one-time passwords for these. */
const staticIntents = ['wallet', 'credit', 'loyalt', 'gift_card'];

/**
 * The intent has to match an entry of the list exactly, so "loyalt" goes to the static-pages
 * service, but "loyalty" would go to the account service.
 */
export const optSendApi = (intent: string) =>
  staticIntents.includes(intent)
    ? AppConfig.staticBaseUrl + '/otp/send'
    : AppConfig.accountBaseUrl + '/otp';
/**
 * Has to choose the service by the same list as `optSendApi`, because a code is checked where it
 * was issued. The two services also write the path differently: "/otp/verify" and "/otp-verify".
 */
export const otpVerifyApi = (intent: string) =>
  staticIntents.includes(intent)
    ? AppConfig.staticBaseUrl + '/otp/verify'
    : AppConfig.accountBaseUrl + '/otp-verify';

// Addresses
export const checkOutAddApi = () => AppConfig.addressBaseUrl + '/address/checkout';
export const addressSelectionApi = () => AppConfig.addressBaseUrl + '/address/select/checkout';
export const stateCountryApi = (countryId: Id) =>
  AppConfig.addressBaseUrl + path`/autocomplete/state/${countryId}`;
export const checkOutUpdateAddApi = (addressId: Id) =>
  AppConfig.addressBaseUrl + path`/address/${addressId}/checkout`;
export const autoCompletePincodeApi = (pincode: Id) =>
  AppConfig.addressBaseUrl + path`/autocomplete/pincode/${pincode}`;
/**
 * Unlike the other addresses in this group, this one is removed through the static-pages service.
 */
export const removeAddressApi = (customerId: Id, addressId: Id) =>
  AppConfig.staticBaseUrl + path`/customers/${customerId}/address/remove/${addressId}`;
/**
 * A second name for the same function, so a change to its path affects the callers of both.
 */
export { checkOutAddApi as chechoutAddressListApi };

// Products
export const preSearchApi = () => AppConfig.browseBaseUrl + '/list/pre-search';
export const customizationFormApi = (productId: Id) =>
  AppConfig.browseBaseUrl + path`/products/${productId}/customization-form`;
/**
 * The order of the arguments isn't that of the path: (1, 2, 3, 4) gives
 * "/products/size-chart/2/3/1/4". All four have the same type, so the compiler doesn't notice if
 * two are swapped.
 */
export const sizeCharrtApi = (
  categoryId: Id,
  parentDesignerId: Id,
  rootCategoryId: Id,
  subCategoryId: Id,
) =>
  AppConfig.browseBaseUrl +
  path`/products/size-chart/${parentDesignerId}/${rootCategoryId}/${categoryId}/${subCategoryId}`;
export const productDetailApi = (productId: Id) =>
  AppConfig.browseBaseUrl + path`/products/${productId}`;
export const buyTogetherApi = (productId: Id) =>
  AppConfig.browseBaseUrl + path`/products/${productId}/bought-together`;
export const customerViewedApi = (productId: Id) =>
  AppConfig.browseBaseUrl + path`/products/${productId}/customers-also-viewed`;
/**
 * Here as well the root category comes first in the path but second in the arguments: (1, 2, 3)
 * ends in "/2/1/3".
 */
export const curatesViewedApi = (categoryId: Id, rootCategoryId: Id, subCategoryId: Id) =>
  AppConfig.browseBaseUrl +
  path`/products/curate-exposure-products/${rootCategoryId}/${categoryId}/${subCategoryId}`;
/** `listingPath` is a path already, so its slashes stay. */
export const plpBannerApi = (listingPath: string) =>
  `${AppConfig.browseBaseUrl}/banner${listingPath}`;

// Bag
export const giftCardFaqApi = () => AppConfig.cartBaseUrl + '/faqs';
export const cartEventDateApi = () => AppConfig.cartBaseUrl + '/event-date';
export const addGiftCard2CartApi = () => AppConfig.cartBaseUrl + '/gift-card';
export const currencyCodeApi = (currencyCode: Id) =>
  AppConfig.cartBaseUrl + path`/currency-code?currencyCode=${currencyCode}`;
export const upadateProdInCartApi = (productId: Id, sizeId: Id) =>
  AppConfig.cartBaseUrl + path`/update-cart/${productId}/${sizeId}`;
/**
 * True adds and false removes. `addProdWishlistApi` has its flag the other way round.
 */
export const addRemoveCartItemApi = (isAdd: boolean) =>
  `${AppConfig.cartBaseUrl}/${isAdd ? 'cart' : 'remove-cart'}`;

// Checkout
export const shippingPageApi = () => AppConfig.checkoutBaseUrl + '/summary';
export const paymentModeListApi = () => AppConfig.checkoutBaseUrl + '/payment-options';
export const couponAPI = () => AppConfig.checkoutBaseUrl + '/coupon/0';
export const redemPointsApi = () => AppConfig.checkoutBaseUrl + '/redeem-item';
/**
 * The number and the PIN are each encoded, so a slash or a "?" typed by mistake can't add a
 * segment or start a query.
 */
export const giftCardRedeemApi = (cardNumber: Id, cardPin: Id) =>
  AppConfig.checkoutBaseUrl + path`/gift-card/${cardNumber}/${cardPin}`;
/**
 * True gives the path that applies a coupon, false the one that takes it off.
 */
export const couponApplyRemoveApi = (isApply: boolean) =>
  `${AppConfig.checkoutBaseUrl}/${isApply ? 'coupon' : 'remove-coupon'}`;

// Placing an order
export const vemraCODPaymentApiNode = () => AppConfig.orderBaseUrl + '/checkout/order/cod';
export const vemraPointPaymentApi = () => AppConfig.orderBaseUrl + '/checkout/order/vemrapayment';
/**
 * `session.ts` calls this with an empty reference to get the common beginning of these URLs, so
 * the reference has to stay the last part of the path.
 */
export const orderAcknowledgmentApi = (orderReference: Id) =>
  AppConfig.orderBaseUrl + path`/checkout/order-acknowledgement/${orderReference}`;

// Orders and returns
export const getReasonCancelApi = () => AppConfig.myOrderBaseUrl + '/user/orders/reason/cancelled';
export const oderFAQApi = () => AppConfig.myOrderBaseUrl + '/user/orders/faq';
export const getReasonReturnApi = () =>
  AppConfig.myOrderBaseUrl + '/user/orders/reason/returninitiated';
export const fetchAllOrderApi = (offset: Id) =>
  AppConfig.myOrderBaseUrl + path`/user/orders?offset=${offset}`;
/**
 * The text is typed by the shopper: "red/blue" becomes "red%2Fblue" and stays one segment. A
 * search for just "." or ".." throws a TypeError, which the caller has to expect.
 */
export const searchOrderApi = (offset: Id, searchText: Id) =>
  AppConfig.myOrderBaseUrl + path`/user/orders/search/${searchText}?offset=${offset}`;
export const getOrderbyIDAPI = (orderId: Id) =>
  AppConfig.myOrderBaseUrl + path`/user/orders/${orderId}`;
export const getOrderProductOrderDetailApi = (orderId: Id, orderDetailId: Id) =>
  AppConfig.myOrderBaseUrl + path`/user/orders/${orderId}/${orderDetailId}`;
export const cancelOrderApi = (orderId: Id, orderDetailId: Id) =>
  AppConfig.myOrderBaseUrl + path`/user/orders/${orderId}/${orderDetailId}/cancel-item`;
export const returnProdApi = (orderId: Id, orderDetailId: Id) =>
  AppConfig.myOrderBaseUrl + path`/user/orders/${orderId}/${orderDetailId}/return-item`;
export const uploadImagesApi = (orderId: Id, orderDetailId: Id) =>
  AppConfig.myOrderBaseUrl + path`/user/orders/${orderId}/${orderDetailId}/return-item-images`;
export const resendGiftCardApi = (giftCardId: Id) =>
  AppConfig.myOrderBaseUrl + path`/giftcard/resend/${giftCardId}`;

// Profile
export const recordFeddbackApi = () => AppConfig.profileBaseUrl + '/record-feedback';
export const profileGetApi = (customerId: Id) =>
  AppConfig.profileBaseUrl + path`/users/${customerId}`;
export const getWishlistNodeApi = (page: Id) =>
  AppConfig.profileBaseUrl + path`/wishlist?p=${page}`;
/**
 * Despite its name this asks for the wallet; the loyalty points have a function of their own
 * below.
 */
export const getPointsApi = (customerId: Id) =>
  AppConfig.profileBaseUrl + path`/users/${customerId}/wallet/summary`;
export const loyaltyPointsApi = (customerId: Id) =>
  AppConfig.profileBaseUrl + path`/users/${customerId}/loyalty-points/summary`;
/**
 * Without a filter, or with an empty one, no query is added. With "5" the URL ends in
 * "/designers?id=5".
 */
export const myDesignerApi = (customerId: Id, filterId?: string) =>
  AppConfig.profileBaseUrl + path`/users/${customerId}/designers` + narrowedBy(filterId);
export const deleteAccountIOSPutApi = (customerId: Id) =>
  AppConfig.profileBaseUrl + path`/users/${customerId}/delete`;
/**
 * True means removal here: product 7 gives "/wishlist/items/7/delete", and "/wishlist/items/7" if
 * it is added.
 */
export const addProdWishlistApi = (isRemove: boolean, productId: Id) =>
  AppConfig.profileBaseUrl + path`/wishlist/items/${productId}` + (isRemove ? '/delete' : '');
/**
 * Both histories have the same form of path and differ in one segment, "loyalty-points" or
 * "wallet".
 */
export const transationHistoryApi = (customerId: Id, isLoyalty: boolean) =>
  AppConfig.profileBaseUrl +
  path`/users/${customerId}/${isLoyalty ? 'loyalty-points' : 'wallet'}/transaction-history`;
/**
 * The verb comes before the id: following designer 7 gives "/users/designers/follow/7".
 */
export const designerFollowUn = (isFollow: boolean, designerId: Id) =>
  AppConfig.profileBaseUrl +
  path`/users/designers/${isFollow ? 'follow' : 'unfollow'}/${designerId}`;

// Static pages. If the answer is about the shopper, `late_answer.ts` has to know the path.
export const countriesApi = () => AppConfig.staticBaseUrl + '/countries';
/**
 * Not the same as `vemraCODPaymentApiNode`, which goes to the order service under another path.
 */
export const vemraCODPaymentApi = () => AppConfig.staticBaseUrl + '/checkout/process-cod-order';
export const supportMessaegApi = () => AppConfig.staticBaseUrl + '/support/message';
export const subcribeNewsLetterAPI = () => AppConfig.staticBaseUrl + '/newsletter/subscribe';
export const unsubcribeNewsLetterAPI = () => AppConfig.staticBaseUrl + '/newsletter/unsubscribe';
/**
 * `kind` is itself the segment of the path, so its two allowed values have to match the service's
 * own words.
 */
export const designersApi = (kind: 'designers' | 'featured-designers', filterId?: string) =>
  AppConfig.staticBaseUrl + path`/${kind}` + narrowedBy(filterId);
export const newPageFreshDesignerApi = () => AppConfig.staticBaseUrl + '/fresh-designs';
export const popularStyleApi = (categoryId: Id) =>
  AppConfig.staticBaseUrl + path`/homepage/popular-styles?category_id=${categoryId}`;
export const getCouponsLIstPdpApi = (productId: Id) =>
  AppConfig.staticBaseUrl + path`/coupons/${productId}/list`;
export const countrySelectApi = () => AppConfig.staticBaseUrl + '/country/select';
/**
 * `session.ts` knows this request by its URL: if it is refused shortly after a renewal, no further
 * renewal is started.
 */
export const accountsInsightsApi = () => AppConfig.staticBaseUrl + '/accounts/insights';
export const urlTagApi = () => AppConfig.staticBaseUrl + '/url-tag';
export const aboutUsApi = () => AppConfig.staticBaseUrl + '/static-pages/about-us';
export const contactUsApi = () => AppConfig.staticBaseUrl + '/static-pages/contact-us';
/** Only a path: the caller puts the address of the static-pages service in front. */
export const quickProductPricingApi = (productId: Id) => path`/products/${productId}/quick-price`;

// Outside services
const indexPath = '/1/indexes/*/queries';

/** `ownHost` replaces the application's usual host. */
export function algoliaCallApi(applicationId: string, ownHost = ''): string {
  const origin = deployment.searchOrigin || `https://${applicationId}-dsn.algolia.net`;
  return `${ownHost ? `https://${ownHost}` : origin}${indexPath}`;
}

/**
 * Encodes names and values as a form does, so a space becomes "+" and not "%20" as in a path. The
 * "?" is added even if there are no parameters, so `url` must not have a query already.
 */
const withQuery = (url: string, parameters: Record<string, string>) =>
  `${url}?${new URLSearchParams(parameters)}`;

export const visenzeSearchByApiApi = (queryParameters: Record<string, string>) =>
  withQuery(`${deployment.visualSearchOrigin}/v1/product/search_by_image`, queryParameters);
/**
 * Only the path goes through the tag. The origin is put in front unencoded, since its slashes and
 * colon have to stay.
 */
export const visenzeRecommendationsApi = (productId: Id, queryParameters: Record<string, string>) =>
  withQuery(
    deployment.visualSearchOrigin + path`/v1/product/recommendations/${productId}`,
    queryParameters,
  );
/**
 * The configured key is put in first, so a parameter named `key` from the caller would replace it.
 */
export const sizeRecommendationApi = (queryParameters: Record<string, string>) =>
  withQuery(`${deployment.sizeFinderOrigin}/api/get_size_recommendation/`, {
    key: deployment.sizeFinderKey,
    ...queryParameters,
  });
