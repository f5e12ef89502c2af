/*
 * Turns a tracked event into the call that the Facebook client has for it. `trackFacebookEvent`
 * looks the event up in `steps`: an event with a step gets its own mapping of the properties, and
 * the others go out under their own name with just the shopper's id and currency. The properties
 * are untyped, so the steps check or convert values before they pass them on. A product view, a
 * wishlist or cart addition and a purchase are dropped silently if their price or value is not a
 * number.
 */
import { currentPlace } from '@/shop/shopper/current_place';
import type { FacebookEvents } from '@/platform/services/facebook_events';
import type { EventName } from './events';
import type { Properties } from './visitor';

type Step = (client: FacebookEvents, properties: Properties) => void;

/** Events that Facebook knows by a name and a form of its own. */
const steps: Partial<Record<EventName, Step>> = {
  'Signup Success': (client) => client.logCompletedRegistration(),
  'Product Viewed': fbViewContentEvent,
  'Products Searched': (client, properties) => client.logEvent('Search', fbSearchData(properties)),
  'Product Added to Wishlist': (client, properties) =>
    withProduct(properties, (product) => client.logAddToWishlist(product)),
  'Product Added': (client, properties) =>
    withProduct(properties, (product) => client.logAddToCart(product)),
  'Checkout Started': fbInitiateCheckout,
  'Order Completed': fbPurchase,
};

export function trackFacebookEvent(
  client: FacebookEvents,
  name: EventName,
  properties: Properties,
): void {
  const step = steps[name];
  if (step) step(client, properties);
  else client.logEvent(name, present(shopper(properties)));
}

const text = (value: unknown) => (value == null ? undefined : String(value));

const shopper = (properties: Properties): Properties => ({
  userId: properties.customer_id,
  currency: currentPlace.globalCurrencyCode,
});

/**
 * Removes null and undefined but keeps 0, false and empty text: {a: 0, b: null} becomes {a: 0}.
 */
function present(parameters: Properties): Properties {
  return Object.fromEntries(Object.entries(parameters).filter(([, value]) => value != null));
}

/**
 * `steps` names this function while the module is still loading, which works because function
 * declarations are hoisted. As a `const` down here it would throw at load. The arrow functions in
 * `steps` can use later constants, since they run only when an event arrives.
 */
function fbViewContentEvent(client: FacebookEvents, properties: Properties): void {
  const { product_id: id, price } = properties;
  if (typeof price !== 'number') return;
  client.logViewContent({
    content: JSON.stringify({ id, quantity: 1, item_price: price }),
    contentId: String(id),
    currency: text(properties.currency),
    value: price,
  });
}

type Product = Parameters<FacebookEvents['logAddToCart']>[0];

/** Facebook accepts only products with a price. */
function withProduct(properties: Properties, log: (product: Product) => void): void {
  const { product_id: id, price, currency } = properties;
  if (typeof price !== 'number') return;
  log({ contentId: String(id), contentType: 'Product', currency: text(currency), value: price });
}

const numberOrNone = (value: unknown) => (typeof value === 'number' ? value : undefined);

function fbInitiateCheckout(client: FacebookEvents, properties: Properties): void {
  // Unlike the product events, a checkout is sent even without a numeric total: `numItems` and
  // `value` are then undefined. Missing product ids become the text "null", because
  // JSON.stringify(undefined) would give no text at all.
  client.logInitiatedCheckout({
    contentId: JSON.stringify(properties.products_product_id ?? null),
    contentType: 'Product',
    numItems: numberOrNone(properties.total_quantity),
    currency: text(properties.currency),
    value: numberOrNone(properties.revenue),
    paymentInfoAvailable: false,
  });
}

const listOf = (value: unknown) => (Array.isArray(value) ? (value as Properties[]) : []);

/** Whole prices are sent with a decimal, such as "4100.0". */
const decimal = (value: unknown) => (Number.isInteger(value) ? `${String(value)}.0` : value);

function fbPurchase(client: FacebookEvents, properties: Properties): void {
  const { value, currency } = properties;
  if (typeof value !== 'number') return;
  const user = {
    externalID: properties.customer_id,
    email: properties.email,
    phone: properties.mobile,
  };
  const contents = listOf(properties.Products).map((product) => ({
    id: product.product_id,
    quantity: 1,
    item_price: decimal(product.price),
    delivery_category: 'home_delivery',
  }));
  // `present` can't drop the fields that `unquotedForm` builds, as it returns text even for a
  // missing value: without product ids `content_ids` is "null", and without products `contents` is
  // "[]".
  const parameters = present({
    order_id: properties.order_id,
    currency,
    content_ids: unquotedForm(properties.products_product_id),
    content_type: 'Product',
    user_data: unquotedForm(user),
    value,
    content_name: listOf(properties.products_sub_category_name)[0] ?? '',
    contents: unquotedForm(contents),
    num_items: properties.total_quantity,
  });
  client.logPurchase(value, text(currency) ?? '', parameters);
}

function fbSearchData(properties: Properties): Properties {
  return present({
    ...shopper(properties),
    search_string: properties.keyword,
    content_category: properties.category,
  });
}

/** The format that Facebook's reports expect for lists and maps: {id: 7, sizes: [S, M]} */
function unquotedForm(value: unknown): string {
  // Arrays have to be tested first. `typeof` calls them objects too, so [S, M] would otherwise
  // come out as {0: S, 1: M}.
  if (Array.isArray(value)) return `[${value.map(unquotedForm).join(', ')}]`;
  if (typeof value !== 'object' || value === null) return String(value ?? null);
  const pairs = Object.entries(value).map(([key, item]) => `${key}: ${unquotedForm(item)}`);
  return `{${pairs.join(', ')}}`;
}
