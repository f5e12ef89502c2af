import type { Properties } from './visitor';

/** The event has only a category and a label. */
type Plain = undefined;

/**
 * All events that the app sends, with the properties that they need besides a category and a label.
 * `Plain |` marks those that some places send without them.
 */
interface Events {
  // The start, and links from outside
  'Application Installed Custom': { event_values: Record<string, string> };
  Deeplink: { data: string };
  // Requests that the backend has refused
  track_http_status: HttpStatus;
  track_http_non_429_status: HttpStatus;
  // The bars around every page
  'Home Icon Clicked': Plain;
  'Search Icon Clicked': Plain;
  'Profile Icon Clicked': Plain;
  'Footer Menu Icon Clicked': Plain;
  'Notification icon Clicked': Plain;
  'WhatsApp Chat Clicked': Plain;
  'View Cart Clicked': Plain;
  'View Wishlist Products Clicked': Plain;
  // The side menu and the inbox
  'Currency Change': Plain;
  'Buttons Clicked': Plain;
  'Static Links Clicked': Plain;
  'Gift Card Clicked': Plain;
  'Notification Clicked': Plain;
  'Notification Deleted': Plain;
  // Links to pages, anywhere in the app
  'New Page Clicked': Plain | BlockPlace;
  'Curates Clicked': Plain | BlockPlace | Product;
  'Celebrity Clicked': Plain | BlockPlace;
  'Designer Clicked': Plain | BlockPlace | Product;
  'Instagram Clicked': BlockPlace;
  'Blog Page Clicked': BlockPlace;
  'Magazine Clicked': Plain | BlockPlace;
  'Landing Page Clicked': Plain | BlockPlace;
  'Product Category Clicked': Plain | BlockPlace | Product;
  'Product Clicked': BlockPlace | Product | Tapped;
  'View All Clicked': Plain | Product;
  'Reviews Clicked': Plain | BlockPlace;
  // Forms on landing pages
  'Wedding Outfit in Mind Submitted': LandingPlace;
  'Get Insider Access': LandingPlace;
  // Listings
  'Product List Viewed': Listing;
  'Products Searched': Listing;
  'Clearance Sale Page Viewed': Listing;
  'Color Page Viewed': Listing;
  'Curates Page Viewed': Listing;
  'Designer Page Viewed': Listing;
  'New Page Viewed': Listing;
  'Occasion Page Viewed': Listing;
  'Offers Page Viewed': Listing;
  'Price Page Viewed': Listing;
  'Product Page Viewed': Listing;
  'Ready to Ship Page Viewed': Listing;
  'Wishlist Page Viewed': Listing;
  'Filter Clicked': Plain | Filter;
  'Filter Searched': { filter_name: string };
  'Filter Reset': Plain;
  'Sort By Clicked': Plain;
  'Warehouse By Vemra Clicked': { section_name: string };
  // The directory of designers
  'Designer Followed': Plain;
  'Designer UnFollowed': Plain;
  'Designer Start alphabet first view clicked': Plain;
  'Designer Start alphabet on scroll clicked': Plain;
  'Featured Designer': Plain;
  // The product page
  'Product Viewed': Product;
  'Offers clicked': Plain;
  'Show All Clicked': Plain;
  'Show More Clicked/Show Less Clicked ': Plain;
  'Product Added': Product | GiftValue;
  'Product Added to Wishlist': Product;
  'Product Removed from Wishlist': Product;
  'Price On Request Clicked': Product;
  'Product Size Clicked': Product;
  'Product Color Clicked': Product;
  'Product Shared': Product;
  'View Similar Button Clicked': Plain;
  'Shop The Look Button Clicked': Plain;
  'Shop The Look API Called': Recommended;
  'Similar Products API Called': Recommended;
  'Best Paired With API Called': Recommended;
  'Coupon Copy': Plain;
  'Size guide clicked': Product;
  'Measuring Unit Changed': Plain;
  'Customize Size Opened': Plain;
  'Customize Size Submitted': Plain | Product;
  'Try Size Finder clicked': Plain;
  'Find My Size Clicked': BodyDetails;
  'Is This Your Correct Size': SizeDetails;
  'Reset Clicked': Plain;
  'Size Guide 1 Clicked': Plain;
  'Size Guide 2 Clicked': Plain;
  'Earn Loyalty Points Clicked': Product;
  'Price Match Guarantee Clicked': Product;
  'Ships in 24 Hours Intervention Clicked': Product;
  'About Vemra Page Clicked': Product;
  'Return Exchanges Page Clicked': Product;
  'Need Help Mail Clicked': Product;
  'Need Help Phone Clicked': Product;
  'Need Help WhatsApp Clicked': Product;
  // The bag
  'Cart Viewed': Bag;
  'Empty Cart': Plain;
  'Special Comment Checked': Plain;
  'Special Comment Un-checked': Plain;
  'Order Contains Gift Checked': Plain;
  'Order Contains Gift Un-checked': Plain;
  'Wishlist Initiated': Plain;
  'Loyalty Points Know More Viewed': Plain;
  'Free Gift in Cart Clicked ': Plain;
  'Free Gift Promo Clicked': { product_id: number | undefined };
  'Ordering this for an event': Plain;
  'Product Removed': Plain | Product;
  // Gift cards
  'Gift Card Page Viewed': Plain;
  'View More Clicked': Plain;
  'Gift Cart Edit Clicked': Plain;
  'Gift Cart Edited': GiftValue;
  // The addresses of an order
  'Checkout Started': Bag;
  'Address Selected': Plain;
  'Address Added': Plain;
  'Address Edited': Plain;
  'Billing Same As Shipping Checked': Plain;
  'Billing Same As Shipping Unchecked': Plain;
  'Header Navigation clicked': Plain;
  'Order Details View Opened': Plain;
  'Proceed To Payment Clicked': Plain;
  'Get Postal to Area': Plain;
  'Change Country': { pincode: string; pre_selected_country: string };
  'Change State': { pincode: string; pre_selected_state: string };
  'Change City': { pincode: string; pre_selected_city: string };
  'Leave Checkout': Plain;
  // The payment of an order
  'Clicked On T&C Link': Plain;
  'Address Edit Requested': Plain;
  'Un-Check Terms And Condition Checkbox': Plain;
  'Promo Code Applied': PromoCode;
  'Promo Code Removed': PromoCode;
  'Promo Code Failed': PromoCode & { error_reason: string };
  'Redeem Success': Plain;
  'Redeem OTP Verified': Plain;
  'Add Gift Card Clicked': Plain;
  'Gift Card Redeemed': Plain;
  'Cart Change Prompt': Plain;
  'International PayU': Plain;
  'Retry Payment Initiated': Plain;
  'Product Removed From Cart': Product;
  'COD Place Order Clicked': Plain;
  'Order Initiated': Bag;
  'Order Completed': Purchase;
  'Purchase Brand': Purchase;
  'Order Failed': { user_id: string };
  // The confirmation of an order
  'Track Your Order Clicked': Plain;
  'My Orders Clicked': Plain;
  'Shop More Clicked': Plain;
  // The list of orders and their details
  'Order Search': Plain;
  'Order Detail Clicked': OrderedLine;
  'Order Detail Viewed': OrderedLine;
  'Need Help Clicked': OrderedLine | Product;
  'Resend Gift Card Clicked': Plain;
  'Order Feedback Satisfactory': Plain;
  'Order Feedback Unsatisfactory': Plain;
  'Embedded Review Form': Plain;
  'Cancel Order Clicked': Plain | OrderedLine;
  'Cancel Order Initiated': OrderedLine & {
    refund_source: string | undefined;
    eligible_for_cancel: boolean | undefined;
  };
  'Return Order Clicked': OrderedLine;
  'Return Order Initiated': OrderedLine & {
    refund_source: string | undefined;
    eligible_for_return: boolean;
    return_type: string;
  };
  // The Profile tab
  'See All Orders Clicked': Plain;
  'Your Wishlist See All Clicked': Plain;
  'Keep Shopping for Edit Clicked': Plain;
  'Profile Updated': Profile;
  // Search
  'View All Products Clicked': Plain;
  'Recent Searches Clicked': Plain;
  'Top Searches Clicked': Plain;
  'Suggestions Clicked': Plain;
  'Occasion Clicked': Plain;
  'Image Search Clicked': Plain;
  'Try Image Search Instead': Plain;
  // Questions that the app asks
  'Android Enjoying Vemra Pop': Plain;
  'Android Rate Us Pop Up': Plain;
  'Android In App Update Layer': Plain;
  'Browse as a Guest': Plain | { count: number };
  'Lets Get Personal Modal Shown': Plain;
  'Login Opened': Plain;
  'Login Signup Nudge Shown': Plain;
  'Signup Opened': Plain;
  // Signing in, up and out
  'Forgot Password Clicked': Plain;
  'Login Failure': Plain | Refusal;
  'Login Success': { email: string; userId: string };
  'Login With OTP Button Clicked': Plain;
  'Logout Clicked': Plain;
  'Password Reset Link Opened': Plain;
  'Password Reset successful': Plain;
  'Send Password Reset link clicked': Plain;
  'Session Expired': Plain;
  'Signup Button Clicked': Plain;
  'Signup Failure': Plain | Refusal;
  'Signup Success': { email: string };
}

/** What the shopper has tapped. Firebase gets it as items. */
export interface Tapped {
  products: { toFirebase(): Properties }[];
}

/** The block of a landing page that was tapped, and the product that it shows there. */
export interface BlockPlace extends Partial<Tapped> {
  /** Counted from 1. */
  column_number: number;
  section_name: string;
}

/** Where on a landing page the event happened. Rows are counted from 1, too. */
export interface LandingPlace extends BlockPlace {
  row_number: number;
  landing_page_name?: string;
}

/** A product, as its model's `toSegment` describes it. */
export interface Product {
  product_id: number | undefined;
  name: string;
}

/** A list of products, by its name. */
export interface Listing {
  keyword: string;
  category: string;
}

interface Filter {
  filter_name: string;
  filter_value: string;
}

/** What is in the bag, and what it costs. */
interface Bag {
  Products: object[] | undefined;
  total_quantity: number | undefined;
  value: number;
}

interface Purchase extends Bag {
  order_id: number | undefined;
}

/** Why somebody couldn't sign in or up. */
interface Refusal {
  message: string;
  email: string;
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

export type EventName = keyof Events;

/** The events that can have these details. */
export type EventWith<D> = { [N in EventName]: D extends Events[N] ? N : never }[EventName];

/** The events that can do without details. */
export type PlainEvent = EventWith<Plain>;

/** Only plain events can leave them out. */
export type DetailsOf<N extends EventName> = [N] extends [PlainEvent]
  ? [details?: Events[N]]
  : [details: Events[N]];

/** All properties of an event, with the details that it can't do without. */
export type PropertiesOf<N extends EventName> = Properties &
  ([N] extends [PlainEvent] ? unknown : Events[N]);

/** Events whose details are sent to Segment only. */
export const detailsForSegmentOnly: ReadonlySet<EventName> = new Set([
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
