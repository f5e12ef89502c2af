import type { OrderConfModel } from '@/shop/checkout/order_conf_model';
import type { JsonObject } from '@/core/utils/json_record';
import type { QandA } from '@/shop/orders/faq_model';
import type { OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import type { RefundSources, ReturnSources } from '@/shop/orders/request_choices';
import type { ProductData } from '@/shop/product/product_data';
import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import type { QuickPrices } from '@/shop/product/sizes/quick_prices';
import type { SizeGuideData } from '@/shop/product/sizes/size_guide';
import type { TrustReviewItem } from '@/shop/landing/trust_review';
import type { MyFilterProps } from '@/screens/celebrities/my_filter';
import type { ReturnAnswer } from '@/shop/orders/return_repo_provider';
import type { Refined } from '@/screens/listing/refine/refine_provider';
import type { RefineGroupProps } from '@/screens/listing/refine/refine_group_page';
import type { PageContext } from '@/core/navigation/page_context';
import { page } from '@/core/navigation/page_value';

/**
 * Every page of the app with its props and its component. Only this file may refer from here to the
 * screens. It imports each one when the page is first opened.
 */

// The shell
export const SplashScreen = page('SplashScreen', () => import('@/app/splash_screen'));
export const AppHome = page<{ skipLoginPrompt?: boolean }>(
  'AppHome',
  () => import('@/app/home/app_home'),
);
export const Maintenance = page('Maintenance', () => import('@/screens/shell/maintenance'));
export const StartShoppingUI = page(
  'StartShoppingUI',
  () => import('@/screens/shell/start_shopping_ui'),
);
export const DynamicLink = page<{ url?: string; openedFromInbox?: boolean }>(
  'DynamicLink',
  () => import('@/screens/shell/dynamic_link'),
);
export const WebViewContainer = page<{ url: string; title?: string; routeUntilHome?: boolean }>(
  'WebViewContainer',
  () => import('@/screens/shell/webview_container'),
);

// Tabs and landing pages
export const HomePage = page<{
  pageName: string;
  pagePath: string;
  backToHome?: boolean;
  isTab?: boolean;
}>('HomePage', () => import('@/screens/landing/home_page'), { isHeavy: true });
export const SearchPage = page<{ isTab?: boolean }>(
  'SearchPage',
  () => import('@/screens/search/search_page'),
);
export const SearchByImage = page(
  'SearchByImage',
  () => import('@/screens/search/photo/search_by_image'),
);
export const MyProfilePage = page<{ isTab?: boolean }>(
  'MyProfilePage',
  () => import('@/screens/profile/my_profile_page'),
);
export const MenuPage = page<{ isTab?: boolean }>('MenuPage', () => import('@/screens/menu/menu'));

// Account
/** Where the shopper was when she had to sign in, and where she goes afterwards. */
export interface SignInProps {
  fromPage?: string;
  fromCart?: boolean;
  redirectRoute?: string;
}
export interface SignUpProps extends SignInProps {
  openedFromSignIn?: boolean;
}
export const SingInPage = page<SignInProps>(
  'SingInPage',
  () => import('@/screens/sign_in/sing_in_page'),
);
export const SignUp = page<SignUpProps>('SignUp', () => import('@/screens/sign_in/sign_up'));
export const ForgotPassword = page<{ initialEmail?: string }>(
  'ForgotPassword',
  () => import('@/screens/sign_in/forgot_password'),
);
export const ResetPassword = page<{ resetLink: string }>(
  'ResetPassword',
  () => import('@/screens/sign_in/reset_password'),
);
export const AccountDeletionPage = page<{ email: string }>(
  'AccountDeletionPage',
  () => import('@/screens/account/account_deletion_page'),
);
export const ProfileAddressPage = page(
  'ProfileAddressPage',
  () => import('@/screens/addresses/profile_address_page'),
);
export const SettingsPage = page('SettingsPage', () => import('@/screens/account/settings_page'));
export const EmailSubscriptionPage = page(
  'EmailSubscriptionPage',
  () => import('@/screens/account/email_subscription_page'),
);
export const ShareFeedbackPage = page(
  'ShareFeedbackPage',
  () => import('@/screens/feedback/share_feedback_page'),
);
export const ChangePasswordPage = page(
  'ChangePasswordPage',
  () => import('@/screens/sign_in/change_password_page'),
);
export const AccountDetailPage = page<{ fromDeepLink?: boolean }>(
  'AccountDetailPage',
  () => import('@/screens/account/account_detail_page'),
);
export const VemraWallet = page<{ fromDeepLink?: boolean; gcNo?: string }>(
  'VemraWallet',
  () => import('@/screens/wallet/vemra_wallet'),
);
export const VemraLoyaltyPage = page<{ fromDeepLink?: boolean }>(
  'VemraLoyaltyPage',
  () => import('@/screens/wallet/vemra_loyalty_page'),
);
export const WishlistDesignPage = page<{ fromDeepLink?: boolean }>(
  'WishlistDesignPage',
  () => import('@/screens/wishlist/wishlist_design_page'),
  { isHeavy: true },
);
export const GiftCardPage = page<{ fromDeepLink?: boolean }>(
  'GiftCardPage',
  () => import('@/screens/gift_card/gift_card_page'),
);
export const NotificationPage = page(
  'NotificationPage',
  () => import('@/screens/notifications/notification_page'),
  { isHeavy: true },
);
export const AboutVemra = page<{ title?: string }>(
  'AboutVemra',
  () => import('@/screens/menu/about_us'),
);
export const ContactUs = page<{ title?: string }>(
  'ContactUs',
  () => import('@/screens/menu/contact_us'),
);

// Listings and products
export const PLPDesignView = page<{ name: string; url: string; routeUntilHome?: boolean }>(
  'PLPDesignView',
  () => import('@/screens/listing/plp'),
  { isHeavy: true },
);
export const HorizontalProductPlp = page<{ title: string; url: string }>(
  'HorizontalProductPlp',
  () => import('@/screens/listing/horizontal_product_plp'),
  { isHeavy: true },
);
export const RefinePage = page<Refined>(
  'RefinePage',
  () => import('@/screens/listing/refine/refine_page'),
);
export const RefinePriceRange = page<RefineGroupProps>(
  'RefinePriceRange',
  () => import('@/screens/listing/refine/refine_price_range'),
);
export const RefineCategoryPage = page<RefineGroupProps>(
  'RefineCategoryPage',
  () => import('@/screens/listing/refine/refine_category_page'),
);
export const RefineSizePage = page<RefineGroupProps>(
  'RefineSizePage',
  () => import('@/screens/listing/refine/refine_size_page'),
);
const refineList = () => import('@/screens/listing/refine/refine_list_page');
export const RefineColorPage = page<RefineGroupProps>('RefineColorPage', refineList);
export const RefineDesignerPage = page<RefineGroupProps>('RefineDesignerPage', refineList);
export const RefineOccasionPage = page<RefineGroupProps>('RefineOccasionPage', refineList);
export const RefineDeliveryPage = page<RefineGroupProps>('RefineDeliveryPage', refineList);
export const RefineTypePage = page<RefineGroupProps>('RefineTypePage', refineList);
export interface PDPPageProps {
  /** The product's address on the shop's web site, which ends with its id. */
  url: string;
  routeUntilHome?: boolean;
  /** False if the shopper didn't come from her last search. */
  attachQueryId?: boolean;
  /** The picture that the shopper tapped to open this page. */
  imageUrl?: string;
  /** The details on the tapped card, shown until the product has loaded. */
  preModel?: ProductItemDetailModel;
  /** True if `preModel` has all that is needed to buy the product. */
  showButtonsWhileLoading?: boolean;
}
export const PDPPage = page<PDPPageProps>('PDPPage', () => import('@/screens/product/pdp'));
export interface SizeGuideProps {
  product: ProductData;
  /** The latest prices, if the page below has loaded them. */
  prices?: QuickPrices;
  /** If left out, the guide loads it. */
  chart?: SizeGuideData;
  /** The size that is chosen so far. */
  sizeId?: number;
}
/** The result of the size guide and of the made-to-measure page. */
export interface SizeGuideResult {
  sizeId?: number;
  /** True if the shopper put the product into the bag there, in that size. */
  isInBag?: boolean;
}
export const SizeGuideView = page<SizeGuideProps, SizeGuideResult>(
  'SizeGuideView',
  () => import('@/screens/product/size_guide/size_guide_view'),
);
export interface CustomizeProps {
  product: ProductData;
  /** The earlier measurements and their size, as they were sent to the bag, to fill in the form. */
  preCustomizedData?: JsonObject;
  /** Set if the page changes a line of the bag. */
  mode?: 'cart';
}
export const CustomizePage = page<CustomizeProps, SizeGuideResult>(
  'CustomizePage',
  () => import('@/screens/product/customize_size/customize_page'),
);
export const DesignerPage = page<{ goHomeOnBack?: boolean }>(
  'DesignerPage',
  () => import('@/screens/designers/designer_page'),
  { isHeavy: true },
);
export const CelebrityDetailPage = page<{ title: string; url: string; goHomeOnBack?: boolean }>(
  'CelebrityDetailPage',
  () => import('@/screens/celebrities/celebrity_detail_page'),
  { isHeavy: true },
);
export const MyFilter = page<MyFilterProps>(
  'MyFilter',
  () => import('@/screens/celebrities/my_filter'),
);
export const TrustPilotListPage = page<{ reviews?: TrustReviewItem[]; tapsDisabled?: boolean }>(
  'TrustPilotListPage',
  () => import('@/screens/landing/blocks/reviews/trustpilot_list_page'),
  { isHeavy: true },
);

// Bag and orders
export const ShoppingBagPage = page<{ backToHome?: boolean }>(
  'ShoppingBagPage',
  () => import('@/screens/bag/shopping_bag_page'),
);
export const ShippingPage = page('ShippingPage', () => import('@/screens/checkout/shipping_page'));
export const PaymentOptionPage = page(
  'PaymentOptionPage',
  () => import('@/screens/checkout/payment/payment_option_page'),
);
export const CouponsList = page(
  'CouponsList',
  () => import('@/screens/checkout/coupons/coupons_list'),
);
export interface PaymentWebViewProps {
  /**
   * The address of the payment page, the address to which its gateway returns, and the name of the
   * payment mode.
   */
  url: string;
  callbackUrl?: string;
  mode?: string;
  /** The page that started the payment. A failure is shown there. */
  openerContext: PageContext;
  /** Starts the failed payment again, with the same payment mode. */
  onRetry: () => void;
}
export const PaymentWebView = page<PaymentWebViewProps>(
  'PaymentWebView',
  () => import('@/screens/checkout/gateway/payment_webview'),
);
export interface OrderConfirmationProps {
  model: OrderConfModel;
  /** True if the shop has acknowledged the order, which lists its items in another form. */
  isOnline: boolean;
  /** True if the order is paid on delivery. */
  isCod: boolean;
}
export const OrderConfirmation = page<OrderConfirmationProps>(
  'OrderConfirmation',
  () => import('@/screens/checkout/confirmation/order_confirmation'),
);
export const OrderPage = page<{ fromDeepLink?: boolean }>(
  'OrderPage',
  () => import('@/screens/orders/orders_page'),
);
export interface OrderDetailsProps {
  orderId: number;
  /** The line to show; the order's first one if left out. */
  orderDetailId?: number;
  productId: number;
  /** The order as the list has it, shown until the page has loaded. */
  known?: OrderData;
  fromDeepLink?: boolean;
}
export const OrderDetailsPage = page<OrderDetailsProps>(
  'OrderDetailsPage',
  () => import('@/screens/orders/details/order_details_page'),
);
/** A line of an order, and the order's own details. */
export interface OrderLineProps {
  orderLine: OrderLineItems;
  orderData: OrderData;
}
/** Closes with true when the line may have changed meanwhile. */
export const CancellationPage = page<OrderLineProps, 'cancelled' | boolean>(
  'CancellationPage',
  () => import('@/screens/orders/cancel/cancellation_page'),
);
export interface CancelConfirmationProps extends OrderLineProps {
  /** Left out for an order that is paid on delivery. */
  refundSource?: RefundSources;
}
export const CancelConfirmation = page<CancelConfirmationProps>(
  'CancelConfirmation',
  () => import('@/screens/orders/cancel/cancel_confirmation'),
);
/** Closes with true when the line may have changed meanwhile. */
export const ReturnFlow = page<OrderLineProps, boolean>(
  'ReturnFlow',
  () => import('@/screens/orders/return/return_flow'),
);
export interface ReturnConfirmationProps extends OrderLineProps {
  returnMethod: ReturnSources;
  refundSource?: RefundSources;
  /** The line that is sent in exchange. */
  exchangedLine?: OrderLineItems;
  answer: ReturnAnswer;
}
export const ReturnConfirmation = page<ReturnConfirmationProps>(
  'ReturnConfirmation',
  () => import('@/screens/orders/return/return_confirmation'),
);
export const NeedHelpPage = page(
  'NeedHelpPage',
  () => import('@/screens/orders/help/need_help_page'),
);
export interface NeedHelpQAProps {
  /** The title of the topic. */
  activity: string;
  qaList: QandA[];
}
export const NeedHelpQAPage = page<NeedHelpQAProps>(
  'NeedHelpQAPage',
  () => import('@/screens/orders/help/need_help_qa_page'),
);

// Part of the app bar
export const SearchBarApp = page('SearchBarApp', () => import('@/screens/search/search_bar_app'));
