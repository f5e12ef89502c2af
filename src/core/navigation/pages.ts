import type { OrderConfModel } from '@/core/models/checkout/order_conf_model';
import type { JsonObject } from '@/core/models/json_record';
import type { QandA } from '@/core/models/orders/faq_model';
import type { OrderData } from '@/core/models/orders/my_order_model';
import type { OrderLineItems } from '@/core/models/orders/order_line_items';
import type { RefundSources, ReturnSources } from '@/core/models/orders/request_choices';
import type { ProductData } from '@/core/models/product/product_data';
import type { ProductItemDetailModel } from '@/core/models/product/product_item_detail_model';
import type { SizeGuideData } from '@/core/models/size_guide';
import type { TrustReviewItem } from '@/core/models/trust_review';
import type { MyFilterProps } from '@/module/product/celebrity/filter/my_filter';
import type { ReturnAnswer } from '@/core/providers/return_repo_provider';
import type { Refined } from '@/module/product/refine/data/refine_provider';
import type { RefineGroupProps } from '@/module/product/refine/pages/refine_group_page';
import type { PageContext } from './navigator/page_context';
import { page } from './navigator/page_value';

/**
 * Every page of the app, once: what it is given and where it lives. This is the only place that
 * looks from here to the features, and it does so when a page is first opened.
 */

// The shell
export const SplashScreen = page('SplashScreen', () => import('@/app/splash/splash_screen'));
export const AppHome = page<{ skipLoginPrompt?: boolean }>(
  'AppHome',
  () => import('@/app/home/app_home'),
);
export const Maintenance = page(
  'Maintenance',
  () => import('@/core/widgets/full_page/maintenance'),
);
export const StartShoppingUI = page(
  'StartShoppingUI',
  () => import('@/core/widgets/full_page/start_shopping_ui'),
);
export const DynamicLink = page<{ url?: string; openedFromInbox?: boolean }>(
  'DynamicLink',
  () => import('@/core/engagement/links/dynamic_link'),
);
export const WebViewContainer = page<{ url: string; title?: string; routeUntilHome?: boolean }>(
  'WebViewContainer',
  () => import('@/core/web/webview_container'),
);

// Tabs and landing pages
export const HomePage = page<{
  pageName: string;
  pagePath: string;
  backToHome?: boolean;
  isTab?: boolean;
}>('HomePage', () => import('@/feature/home/home_page'));
export const SearchPage = page<{ isTab?: boolean }>(
  'SearchPage',
  () => import('@/feature/search/search_page'),
);
export const SearchByImage = page(
  'SearchByImage',
  () => import('@/feature/search/photo/search_by_image'),
);
export const MyProfilePage = page<{ isTab?: boolean }>(
  'MyProfilePage',
  () => import('@/feature/profile/profile_page/my_profile_page'),
);
export const MenuPage = page<{ isTab?: boolean }>('MenuPage', () => import('@/feature/menu/menu'));

// Account
/** Where a sign-in was asked for. */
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
  () => import('@/module/login/sing_in_page'),
);
export const SignUp = page<SignUpProps>('SignUp', () => import('@/module/login/sign_up'));
export const ForgotPassword = page<{ initialEmail?: string }>(
  'ForgotPassword',
  () => import('@/module/password/forgot_password'),
);
export const ResetPassword = page<{ resetLink: string }>(
  'ResetPassword',
  () => import('@/module/password/reset_password'),
);
export const AccountDeletionPage = page<{ email: string }>(
  'AccountDeletionPage',
  () => import('@/feature/profile/account_deletion/account_deletion_page'),
);
export const ProfileAddressPage = page(
  'ProfileAddressPage',
  () => import('@/feature/profile/addresses/profile_address_page'),
);
export const SettingsPage = page(
  'SettingsPage',
  () => import('@/feature/profile/settings/settings_page'),
);
export const EmailSubscriptionPage = page(
  'EmailSubscriptionPage',
  () => import('@/feature/profile/settings/email_subscription_page'),
);
export const ShareFeedbackPage = page(
  'ShareFeedbackPage',
  () => import('@/feature/profile/feedback/share_feedback_page'),
);
export const ChangePasswordPage = page(
  'ChangePasswordPage',
  () => import('@/module/password/change_password_page'),
);
export const AccountDetailPage = page<{ fromDeepLink?: boolean }>(
  'AccountDetailPage',
  () => import('@/feature/profile/account_details/account_detail_page'),
);
export const VemraWallet = page<{ fromDeepLink?: boolean; gcNo?: string }>(
  'VemraWallet',
  () => import('@/feature/profile/wallet/vemra_wallet'),
);
export const VemraLoyaltyPage = page<{ fromDeepLink?: boolean }>(
  'VemraLoyaltyPage',
  () => import('@/feature/profile/loyalty/vemra_loyalty_page'),
);
export const WishlistDesignPage = page<{ fromDeepLink?: boolean }>(
  'WishlistDesignPage',
  () => import('@/module/wishlist/wishlist_design_page'),
);
export const GiftCardPage = page<{ fromDeepLink?: boolean }>(
  'GiftCardPage',
  () => import('@/module/gift_card/gift_card_page'),
);
export const NotificationPage = page(
  'NotificationPage',
  () => import('@/module/notification/notification_page'),
);
export const AboutVemra = page<{ title?: string }>(
  'AboutVemra',
  () => import('@/feature/menu/about_us/about_us'),
);
export const ContactUs = page<{ title?: string }>(
  'ContactUs',
  () => import('@/feature/menu/contact_us/contact_us'),
);

// Listings and products
export const PLPDesignView = page<{ name: string; url: string; routeUntilHome?: boolean }>(
  'PLPDesignView',
  () => import('@/module/product/plp/presentation/pages/plp'),
);
export const HorizontalProductPlp = page<{ title: string; url: string }>(
  'HorizontalProductPlp',
  () => import('@/module/product/plp/presentation/pages/horizontal_product_plp'),
);
export const RefinePage = page<Refined>(
  'RefinePage',
  () => import('@/module/product/refine/pages/refine_page'),
);
export const RefinePriceRange = page<RefineGroupProps>(
  'RefinePriceRange',
  () => import('@/module/product/refine/pages/refine_price_range'),
);
export const RefineCategoryPage = page<RefineGroupProps>(
  'RefineCategoryPage',
  () => import('@/module/product/refine/pages/refine_category_page'),
);
export const RefineSizePage = page<RefineGroupProps>(
  'RefineSizePage',
  () => import('@/module/product/refine/pages/refine_size_page'),
);
const refineList = () => import('@/module/product/refine/pages/refine_list_page');
export const RefineColorPage = page<RefineGroupProps>('RefineColorPage', refineList);
export const RefineDesignerPage = page<RefineGroupProps>('RefineDesignerPage', refineList);
export const RefineOccasionPage = page<RefineGroupProps>('RefineOccasionPage', refineList);
export const RefineDeliveryPage = page<RefineGroupProps>('RefineDeliveryPage', refineList);
export const RefineTypePage = page<RefineGroupProps>('RefineTypePage', refineList);
export interface PDPPageProps {
  /** As on the shop's web site; it ends with the product's id. */
  url: string;
  routeUntilHome?: boolean;
  /** Off: the last search did not lead here. */
  attachQueryId?: boolean;
  /** The picture by which the shopper has come here. */
  imageUrl?: string;
  /** What the tapped card knows of the product. */
  preModel?: ProductItemDetailModel;
  /** What the card knows is enough to buy by. */
  showButtonsWhileLoading?: boolean;
}
export const PDPPage = page<PDPPageProps>(
  'PDPPage',
  () => import('@/module/product/pdp/presentation/pages/pdp'),
  { atOnce: true },
);
export interface SizeGuideProps {
  product: ProductData;
  /** Left out, the guide asks for it. */
  chart?: SizeGuideData;
  /** Chosen so far. */
  sizeId?: number;
}
/** What the guide closes with, and the made-to-measure page as well. */
export interface SizeGuideResult {
  sizeId?: number;
  /** The product was bought there, in that size. */
  isInBag?: boolean;
}
export const SizeGuideView = page<SizeGuideProps>(
  'SizeGuideView',
  () => import('@/module/product/size_guide/size_guide_view'),
);
export interface CustomizeProps {
  product: ProductData;
  /** What stands in the form already, as it was sent to the bag, and the size that it is for. */
  preCustomizedData?: JsonObject;
  /** The page changes a line of the bag, and not a product that is looked at. */
  mode?: 'cart';
}
export const CustomizePage = page<CustomizeProps>(
  'CustomizePage',
  () => import('@/module/product/customize_size/customize_page'),
);
export const DesignerPage = page<{ goHomeOnBack?: boolean }>(
  'DesignerPage',
  () => import('@/module/product/designers/designer_page'),
);
export const CelebrityDetailPage = page<{ title: string; url: string; goHomeOnBack?: boolean }>(
  'CelebrityDetailPage',
  () => import('@/module/product/celebrity/celebrity_detail_page'),
);
export const MyFilter = page<MyFilterProps>(
  'MyFilter',
  () => import('@/module/product/celebrity/filter/my_filter'),
);
export const TrustPilotListPage = page<{ reviews?: TrustReviewItem[]; tapsDisabled?: boolean }>(
  'TrustPilotListPage',
  () => import('@/feature/home/blocks/reviews/trustpilot_list_page'),
);

// Bag and orders
export const ShoppingBagPage = page<{ backToHome?: boolean }>(
  'ShoppingBagPage',
  () => import('@/module/cart/shopping/shopping_bag_page'),
  { atOnce: true },
);
export const ShippingPage = page(
  'ShippingPage',
  () => import('@/module/cart/shipping/shipping_page'),
);
export const PaymentOptionPage = page(
  'PaymentOptionPage',
  () => import('@/module/cart/payment/payment_option_page'),
);
export const CouponsList = page('CouponsList', () => import('@/module/cart/coupons/coupons_list'));
export interface PaymentWebViewProps {
  /** The payment mode's own: its address, where its gateway returns to, and its name. */
  url: string;
  callbackUrl?: string;
  mode?: string;
  /** The page that the payment was started on; it is told there that the payment has failed. */
  openerContext: PageContext;
  /** Pays once more in the way that has failed. */
  onRetry: () => void;
}
export const PaymentWebView = page<PaymentWebViewProps>(
  'PaymentWebView',
  () => import('@/core/web/payment_webview'),
);
export interface OrderConfirmationProps {
  model: OrderConfModel;
  /** Paid on the gateway's page. */
  isOnline: boolean;
  /** To be paid when it arrives. */
  isCod: boolean;
}
export const OrderConfirmation = page<OrderConfirmationProps>(
  'OrderConfirmation',
  () => import('@/module/orders/confirmation/order_confirmation'),
);
export const OrderPage = page<{ fromDeepLink?: boolean }>(
  'OrderPage',
  () => import('@/module/orders/list/orders_page'),
);
export interface OrderDetailsProps {
  orderId: number;
  /** The line to show; the order's first one if left out. */
  orderDetailId?: number;
  productId: number;
  /** What the list knows of the order. */
  known?: OrderData;
  fromDeepLink?: boolean;
}
export const OrderDetailsPage = page<OrderDetailsProps>(
  'OrderDetailsPage',
  () => import('@/module/orders/details/order_details_page'),
);
/** A line of an order, and the order as far as it concerns the line. */
export interface OrderLineProps {
  orderLine: OrderLineItems;
  orderData: OrderData;
}
/** Closes with true when the line may have changed meanwhile. */
export const CancellationPage = page<OrderLineProps>(
  'CancellationPage',
  () => import('@/module/orders/cancel/cancellation_page'),
);
export interface CancelConfirmationProps extends OrderLineProps {
  /** Left out for what is paid on delivery. */
  refundSource?: RefundSources;
}
export const CancelConfirmation = page<CancelConfirmationProps>(
  'CancelConfirmation',
  () => import('@/module/orders/cancel/cancel_confirmation'),
);
/** Closes with true when the line may have changed meanwhile. */
export const ReturnFlow = page<OrderLineProps>(
  'ReturnFlow',
  () => import('@/module/return/return_flow'),
);
export interface ReturnConfirmationProps extends OrderLineProps {
  returnMethod: ReturnSources;
  refundSource?: RefundSources;
  /** What comes in its place. */
  exchangedLine?: OrderLineItems;
  answer: ReturnAnswer;
}
export const ReturnConfirmation = page<ReturnConfirmationProps>(
  'ReturnConfirmation',
  () => import('@/module/return/confirmation/return_confirmation'),
);
export const NeedHelpPage = page(
  'NeedHelpPage',
  () => import('@/module/orders/help/need_help_page'),
);
export interface NeedHelpQAProps {
  /** The topic. */
  activity: string;
  qaList: QandA[];
}
export const NeedHelpQAPage = page<NeedHelpQAProps>(
  'NeedHelpQAPage',
  () => import('@/module/orders/help/need_help_qa_page'),
);

// Parts of the shell that a feature owns
export const SearchBarApp = page('SearchBarApp', () => import('@/feature/search/search_bar_app'));
