/*
 * Answers a mixed set of shop calls: countries, links, addresses, support, newsletter, designers,
 * styles, prices and landing pages. Most handlers read the session's shopper or a data module and
 * wrap the result in an envelope, passing it through wholeAddresses first where needed. Insights,
 * one-time codes and cash orders use the inherited envelope instead, so their answers carry its
 * other word. Product cards depend on the place and currency of the request, which is why they are
 * built per request.
 */
import { productOf } from '../data/catalogue/all_products';
import { productCard, sliderCard } from '../data/catalogue/answers/product_card';
import { quickPrice } from '../data/catalogue/answers/quick_price';
import type { Product } from '../data/catalogue/product';
import { celebrityStyles } from '../data/celebrity_styles';
import { countries, countryOf } from '../data/countries';
import { directory, featuredDesigners } from '../data/designer_directory';
import { linkOf } from '../data/link_kinds';
import { offersOn } from '../data/offers';
import { popularListing } from '../data/popular_listing';
import { freshDesigners, popularStyles } from '../data/popular_styles';
import { PRODUCT_GONE } from '../data/refusals';
import { aboutUs, contactUs } from '../data/static_pages';
import { envelope } from '../http/envelope';
import { emailOf, textOf, type ShopRequest } from '../http/request';
import { get, post } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { CLOSED_PAGE, landingPageOf } from '../landing/pages';
import { ordersOf } from '../orders/purchases';
import { addressOf, removeAddress } from '../state/address_book';
import { bagCount } from '../state/bag';
import { currencyOf, locationOf, type Place } from '../state/place';
import { codeRoutes, NO_EMAIL } from './one_time_codes';
import { payOnDelivery } from './order';

const { success, invalid, refusal, failure } = envelope('staticPages');
/** Other services answered these calls before, and their word has stayed. */
const inherited = envelope('staticPages', 'success');

export const staticPages = shopService('staticPages', [
  get('/countries', () =>
    success({
      list: countries.map(({ id, name, dialling, currency }) => ({
        id,
        name,
        mobile_code: dialling,
        currency,
      })),
    }),
  ),
  post('/country/select', ({ session, body }) => {
    // The session changes only once the country is known, so a failed choice leaves the earlier
    // country in place.
    const country = countryOf(Number(body.country_id));
    if (!country) return failure(400, 'We do not ship to this country yet.');
    session.countryId = country.id;
    return success({ message: `You are now shopping in ${country.name}` });
  }),
  post('/url-tag', ({ body, env, url }) => {
    // The link is resolved against the environment and the origin of this request; one that can't
    // be resolved gives a 404.
    const link = linkOf(textOf(body, 'url'), env, url.origin);
    return link ? success(link) : failure(404, 'This link leads nowhere any more.');
  }),
  get('/accounts/insights', (request) => {
    const { shopper } = request.session;
    // The bag's total_items is renamed to cart_count here. The wishlist count is the plain length
    // of the stored list, so it can be higher than the wishlist page's total, which leaves out
    // pieces that are gone.
    const { total_items: cart_count, cart_items } = bagCount(shopper.bag);
    return inherited.success({
      wishlist_count: shopper.wishlist.length,
      wishlist_items: shopper.wishlist,
      cart_count,
      cart_items,
      newsletter_subscribed: shopper.subscribed,
      pending_orders: ordersOf(request).length > 0,
    });
  }),
  get('/static-pages/about-us', (request) => success(wholeAddresses(request, aboutUs))),
  get('/static-pages/contact-us', (request) =>
    success(wholeAddresses(request, contactUs(request.env))),
  ),
  post('/customers/:customer/address/remove/:id', ({ session: { shopper }, params }) => {
    const { addressBook } = shopper;
    // Looked up in the session shopper's own book; the customer in the path is not used. Removing
    // the same address twice gives a 404 the second time.
    const address = addressOf(addressBook, Number(params.id));
    if (!address) return failure(404, 'This address has been removed before.');
    removeAddress(addressBook, address.id);
    return success();
  }),
  ...codeRoutes(inherited, { send: '/otp/send', verify: '/otp/verify' }),
  post('/checkout/process-cod-order', payOnDelivery(inherited)),
  post('/support/message', ({ body }) => {
    if (!emailOf(body)) return invalid(NO_EMAIL);
    // Asks for at least seven digits with anything between them: "12-34 567" passes, "123456"
    // doesn't.
    if (!/(\d\D*){7}/.test(textOf(body, 'mobile'))) return invalid('We need your number, too.');
    if (!textOf(body, 'message')) return invalid('Please tell us what you have in mind.');
    return success({ message: 'Thank you. A stylist will write to you within a day.' });
  }),
  post('/newsletter/subscribe', (request) => subscription(request, true)),
  post('/newsletter/unsubscribe', (request) => subscription(request, false)),
  get('/homepage/popular-styles', (request) => {
    // A missing category_id becomes 0, as Number(null) is 0.
    const category = Number(request.url.searchParams.get('category_id'));
    return success(wholeAddresses(request, sliderOf(request, popularStyles(category))));
  }),
  get('/popular-styles', (request) => {
    // Handed to popularListing as a function, so that the listing can make cards without knowing
    // the shopper's place or currency.
    const cardOf = (product: Product) =>
      productCard(product, locationOf(request).code, currencyOf(request));
    return success(wholeAddresses(request, popularListing(request.url.searchParams, cardOf)));
  }),
  get('/designers', ({ session, url }) =>
    success(directory(session.shopper.followedDesigners, url.searchParams)),
  ),
  get('/featured-designers', ({ session }) =>
    success(featuredDesigners(session.shopper.followedDesigners)),
  ),
  get('/celebrity-styles', (request) =>
    success(wholeAddresses(request, celebrityStyles(request.url.searchParams))),
  ),
  get('/fresh-designs', () => success({ list: freshDesigners() })),
  get('/products/:id/quick-price', (request) => {
    const product = productOf(Number(request.params.id));
    // Here a missing product is refused, while the coupon list below answers with an empty
    // collection.
    if (!product) return refusal('This piece has left the shop.', PRODUCT_GONE);
    const answer = quickPrice(product, locationOf(request).code, currencyOf(request));
    return success(wholeAddresses(request, answer));
  }),
  get('/coupons/:id/list', ({ params }) => {
    const product = productOf(Number(params.id));
    return success({ promo_collection: product ? offersOn(product) : [] });
  }),
  // Any other address is a landing page.
  get('/*', landingPage),
]);

/**
 * The slider counterpart of cardOf, shared by the popular styles and the landing pages.
 */
const sliderOf = (place: Place, products: Product[]) =>
  products.map((product) => sliderCard(product, locationOf(place).code, currencyOf(place)));

function landingPage(request: ShopRequest) {
  // The part of the path matched by the star; without one, the key is an empty text.
  const key = request.params.rest ?? '';
  // Tested before the lookup, so the closed page gets its own refusal and not the 404 for unknown
  // pages.
  if (key === CLOSED_PAGE) return refusal('The private sale has not opened yet.', 1901);
  const page = landingPageOf(key);
  if (!page) return failure(404, 'This page has moved on.');
  // A page without cards goes out as it is, without a total_cards count.
  if (!('cards' in page)) return success(wholeAddresses(request, page));
  // Cards that name products get them as a finished list under "list", and the raw products are
  // left out. Other cards pass through unchanged.
  const cards = page.cards.map(({ products, ...card }) =>
    products ? { ...card, list: sliderOf(request, products) } : card,
  );
  return success(wholeAddresses(request, { ...page, total_cards: cards.length, cards }));
}

function subscription({ session, world, body }: ShopRequest, subscribed: boolean) {
  const email = emailOf(body);
  if (!email) return failure(400, NO_EMAIL);
  // The e-mail decides whose subscription changes: a shopper known by it comes first, even if
  // someone else is signed in. For an unknown address the flag is set on the session's shopper.
  const shopper = world.shopperOf(email) ?? session.shopper;
  shopper.subscribed = subscribed;
  return success({
    message: subscribed
      ? 'You are in. The next letter comes on Friday.'
      : 'You are off the list. Come back whenever you like.',
  });
}
