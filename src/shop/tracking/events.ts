/** Events that have only a category and a label. */
type PlainEvent =
  // The bars around every page
  | 'Home Icon Clicked'
  | 'Search Icon Clicked'
  | 'Profile Icon Clicked'
  | 'Footer Menu Icon Clicked'
  | 'Notification icon Clicked'
  | 'WhatsApp Chat Clicked'
  | 'View Cart Clicked'
  | 'View Wishlist Products Clicked'
  // The side menu and the inbox
  | 'Currency Change'
  | 'Buttons Clicked'
  | 'Static Links Clicked'
  | 'Gift Card Clicked'
  | 'Notification Clicked'
  | 'Notification Deleted'
  // Links to pages, anywhere in the app
  | 'New Page Clicked'
  | 'Curates Clicked'
  | 'Celebrity Clicked'
  | 'Designer Clicked'
  | 'Instagram Clicked'
  | 'Blog Page Clicked'
  | 'Magazine Clicked'
  | 'Landing Page Clicked'
  | 'Product Category Clicked'
  | 'Product Clicked'
  | 'View All Clicked'
  | 'Reviews Clicked'
  // Listings
  | 'Filter Clicked'
  | 'Filter Reset'
  | 'Sort By Clicked'
  // The directory of designers
  | 'Designer Followed'
  | 'Designer UnFollowed'
  | 'Designer Start alphabet first view clicked'
  | 'Designer Start alphabet on scroll clicked'
  | 'Featured Designer'
  // The product page
  | 'Product Viewed'
  | 'Offers clicked'
  | 'Show All Clicked'
  | 'Show More Clicked/Show Less Clicked '
  | 'Product Added'
  | 'Product Added to Wishlist'
  | 'Product Removed from Wishlist'
  | 'Price On Request Clicked'
  | 'Product Size Clicked'
  | 'Product Color Clicked'
  | 'Product Shared'
  | 'View Similar Button Clicked'
  | 'Shop The Look Button Clicked'
  | 'Coupon Copy'
  | 'Size guide clicked'
  | 'Measuring Unit Changed'
  | 'Customize Size Opened'
  | 'Customize Size Submitted'
  | 'Try Size Finder clicked'
  | 'Reset Clicked'
  | 'Size Guide 1 Clicked'
  | 'Size Guide 2 Clicked'
  | 'Earn Loyalty Points Clicked'
  | 'Price Match Guarantee Clicked'
  | 'Ships in 24 Hours Intervention Clicked'
  | 'About Vemra Page Clicked'
  | 'Return Exchanges Page Clicked'
  | 'Need Help Mail Clicked'
  | 'Need Help Phone Clicked'
  | 'Need Help WhatsApp Clicked'
  // The bag
  | 'Empty Cart'
  | 'Special Comment Checked'
  | 'Special Comment Un-checked'
  | 'Order Contains Gift Checked'
  | 'Order Contains Gift Un-checked'
  | 'Wishlist Initiated'
  | 'Loyalty Points Know More Viewed'
  | 'Free Gift in Cart Clicked '
  | 'Ordering this for an event'
  | 'Product Removed'
  // Gift cards
  | 'Gift Card Page Viewed'
  | 'View More Clicked'
  | 'Gift Cart Edit Clicked'
  // The addresses of an order
  | 'Address Selected'
  | 'Address Added'
  | 'Address Edited'
  | 'Billing Same As Shipping Checked'
  | 'Billing Same As Shipping Unchecked'
  | 'Header Navigation clicked'
  | 'Order Details View Opened'
  | 'Proceed To Payment Clicked'
  | 'Get Postal to Area'
  | 'Leave Checkout'
  // The payment of an order
  | 'Clicked On T&C Link'
  | 'Address Edit Requested'
  | 'Un-Check Terms And Condition Checkbox'
  | 'Redeem Success'
  | 'Redeem OTP Verified'
  | 'Add Gift Card Clicked'
  | 'Gift Card Redeemed'
  | 'Cart Change Prompt'
  | 'International PayU'
  | 'Retry Payment Initiated'
  | 'Product Removed From Cart'
  | 'COD Place Order Clicked'
  // The confirmation of an order
  | 'Track Your Order Clicked'
  | 'My Orders Clicked'
  | 'Shop More Clicked'
  // The list of orders and their details
  | 'Order Search'
  | 'Resend Gift Card Clicked'
  | 'Order Feedback Satisfactory'
  | 'Order Feedback Unsatisfactory'
  | 'Embedded Review Form'
  // Sent without details for gift cards only
  | 'Cancel Order Clicked'
  // The Profile tab
  | 'See All Orders Clicked'
  | 'Your Wishlist See All Clicked'
  | 'Keep Shopping for Edit Clicked'
  // Search
  | 'View All Products Clicked'
  | 'Recent Searches Clicked'
  | 'Top Searches Clicked'
  | 'Suggestions Clicked'
  | 'Occasion Clicked'
  | 'Image Search Clicked'
  | 'Try Image Search Instead'
  // Questions that the app asks
  | 'Android Enjoying Vemra Pop'
  | 'Android Rate Us Pop Up'
  | 'Android In App Update Layer'
  | 'Browse as a Guest'
  | 'Lets Get Personal Modal Shown'
  | 'Login Opened'
  | 'Login Signup Nudge Shown'
  | 'Signup Opened'
  // Signing in and up
  | 'Forgot Password Clicked'
  | 'Login Failure'
  | 'Login With OTP Button Clicked'
  | 'Password Reset Link Opened'
  | 'Password Reset successful'
  | 'Send Password Reset link clicked'
  | 'Signup Button Clicked'
  | 'Signup Failure';

/** Where on a landing page the event happened. Rows and columns are counted from 1. */
export interface LandingPlace {
  row_number: number;
  column_number: number;
  landing_page_name?: string;
  section_name: string;
}

interface Profile {
  Name: string;
  Email: string;
  mobile_number: string | null;
  Birthdate: string | null;
  Gender: string | null;
}

interface HttpStatus {
  url: string;
  http_status: number;
  connection: boolean;
  method: string;
  type: '429' | '4xx' | '5xx';
}

/** The product for which the visual search was asked. */
interface Recommended {
  product_id: number;
  subCat: string;
}

interface PromoCode {
  coupon_code: string;
  status: 'Success' | 'Failed';
}

/**
 * What a shopper has entered in the size finder, with units. Her bust or chest size is a separate
 * property.
 */
export interface BodyDetails {
  category: string;
  height: string;
  weight: string;
  waist: string;
  /** The position of the body shape in the list of shapes. */
  body_type: string;
  size_chart_id: string;
  item_sub_category_name: string;
}

/** The size that was recommended, with the measurements that the service has computed. */
interface SizeDetails extends BodyDetails {
  recommended_size: string;
  augginwaist: string;
  augginhips: string;
}

/** The status of an order's line, and how the order was paid. */
interface OrderedLine {
  order_status: string | undefined;
  payment_type: string | undefined;
}

/** The value of a gift card in the bag. */
interface GiftValue {
  price: number;
  currency: string;
}

/** Events that need further properties. */
interface DetailedEvents {
  'Gift Cart Edited': GiftValue;
  'Order Detail Clicked': OrderedLine;
  'Order Detail Viewed': OrderedLine;
  'Need Help Clicked': OrderedLine;
  'Return Order Clicked': OrderedLine;
  'Cancel Order Initiated': OrderedLine & {
    refund_source: string | undefined;
    eligible_for_cancel: boolean | undefined;
  };
  'Return Order Initiated': OrderedLine & {
    refund_source: string | undefined;
    eligible_for_return: boolean;
    return_type: string;
  };
  'Warehouse By Vemra Clicked': { section_name: string };
  'Shop The Look API Called': Recommended;
  'Similar Products API Called': Recommended;
  'Best Paired With API Called': Recommended;
  'Application Installed Custom': { event_values: Record<string, string> };
  'Wedding Outfit in Mind Submitted': LandingPlace;
  'Get Insider Access': LandingPlace;
  'Profile Updated': Profile;
  'Change Country': { pincode: string; pre_selected_country: string };
  'Change State': { pincode: string; pre_selected_state: string };
  'Change City': { pincode: string; pre_selected_city: string };
  'Promo Code Applied': PromoCode;
  'Promo Code Removed': PromoCode;
  'Promo Code Failed': PromoCode & { error_reason: string };
  'Find My Size Clicked': BodyDetails;
  'Is This Your Correct Size': SizeDetails;
  track_http_status: HttpStatus;
  track_http_non_429_status: HttpStatus;
}

export type EventName = PlainEvent | keyof DetailedEvents;

/** Events whose further properties are sent to Segment only. */
export const toldToSegmentAlone: ReadonlySet<EventName> = new Set([
  'Application Installed Custom',
  'Best Paired With API Called',
  'Change City',
  'Change Country',
  'Change State',
  'Gift Cart Edited',
  'Order Detail Viewed',
  'Product Added',
  'Profile Updated',
  'Promo Code Applied',
  'Promo Code Failed',
  'Promo Code Removed',
  'Shop The Look API Called',
  'Similar Products API Called',
]);

export type DetailsOf<N extends EventName> = N extends keyof DetailedEvents
  ? [details: DetailedEvents[N]]
  : [details?: object];
