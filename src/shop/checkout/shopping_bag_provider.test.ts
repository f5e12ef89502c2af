/*
 * Runs the bag's state object against a fake backend, so that its requests, events, toasts and
 * stored measurements can be compared with what each step should cause. A request goes through
 * `sent`, is written to `asked` and is answered from `answers` by the last part of its URL. The
 * setup before each test restores the usual answers and the shared shopper, counts and
 * preferences; a test then swaps single answers, often between two loads. The order of calls
 * matters as much as their results, because a change must reach the shop before the bag is priced
 * again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { toastOnScreen } from '@/core/popups/toast';
import { prefs } from '@/core/state/preferences';
import { ModelList } from '@/shop/product/model_list';
import { UserLogin } from '@/shop/shopper/user_login';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome } from '@/shop/navigation/pages';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import { noNotes } from './checkout_provider';
import { orderUnderWay } from './order_under_way';
import { ShoppingBagProv } from './shopping_bag_provider';

const { sent, toast } = testBackend();
const line = new ModelList({ id: 9, sizeId: 3, name: 'Gown' });
const measurements = 'custom_size_9_3';

/**
 * Gives back a function, so that each request gets a fresh Response; the body of a Response can be
 * read only once.
 */
const ok = (data: object) => () => Response.json({ message: 'success', data });
const answers: Record<string, () => Response | Promise<Response>> = {};
let asked: string[];
let context: AppNavigator['current'];
let events: string[];

beforeEach(() => {
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 5 }));
  BagCount.reset();
  prefs().set(measurements, '{}');
  context = new AppNavigator(AppHome(), () => AppHome()).current;
  events = [];
  // Only the names are collected here; a test that needs the properties reads them from the mock's
  // last call.
  vi.spyOn(EngagementService, 'trackEvent').mockImplementation(async (name) => {
    events.push(name);
  });
  asked = [];
  Object.assign(answers, {
    summary: ok({ total_items: 1, total_amount_payable: '900' }),
    9: ok({ code: 1503, wishlist_items: [9] }),
    delete: ok({ code: 1504, wishlist_items: [] }),
    cart: ok({ cart_items: [{ product_id: 9, size_id: 3 }] }),
    'remove-cart': ok({ cart_items: [] }),
  });
  // The call is noted before its answer is looked up. It therefore counts even if the answer
  // throws or there is none, as with `insights` in the table below.
  sent.mockImplementation(async (url) => {
    const call = String(url).split('/').at(-1)!;
    asked.push(call);
    return answers[call]!();
  });
});

/**
 * A 202 passes as ok for fetch, yet the shop means a refusal by it.
 */
const refusal = () =>
  Response.json({ message: 'Blocker', data: { message: 'No' } }, { status: 202 });
/**
 * Thrown inside the async mock, this becomes a rejected promise, which is how fetch reports a
 * broken connection.
 */
const cableOut = () => {
  throw new TypeError('Failed to fetch');
};

// The wishlist is asked first, so a refusal there leaves the bag untouched. `summary` follows only
// a move that worked: after a failure the bag is priced again only if it had been priced before,
// and here it never was.
test.each([
  ['goes', {}, true, ['9', 'remove-cart', 'summary']],
  ['stays when the wishlist refuses it', { 9: refusal }, false, ['9']],
  [
    'stays when the connection breaks',
    { 'remove-cart': cableOut },
    false,
    ['9', 'remove-cart', 'insights'],
  ],
])('moving a line from the bag to the wishlist: the line %s', async (_, broken, goes, calls) => {
  Object.assign(answers, broken);
  expect(await new ShoppingBagProv().movetoWishlistApi(context, line)).toBe(goes);
  expect(asked).toEqual(calls);
  expect(prefs().getString(measurements)).toBe(goes ? undefined : '{}');
  expect(events).toEqual(goes ? ['Product Added to Wishlist'] : []);
});

// The same refusal keeps the line in the bag in the table above. The difference is that product 9
// is known to be on the wishlist beforehand.
test('a product that is already on the wishlist still leaves the bag when it is moved there', async () => {
  BagCount.adoptWishlist([9]);
  answers[9] = refusal;
  expect(await new ShoppingBagProv().movetoWishlistApi(context, line)).toBe(true);
});

// `addFromWishlist` tracks nothing itself; a report added there would make a second event.
test('a product moved from the wishlist to the bag is reported once', async () => {
  await new ShoppingBagProv().addFromWishlist(context, line);
  expect(asked).toEqual(['cart', 'delete', 'summary']);
  expect(events).toEqual(['Product Added']);
});

test('after a change, old sums are not shown even if the new ones can’t be loaded', async () => {
  const bag = new ShoppingBagProv();
  let shown: unknown;
  bag.addListener(() => (shown = bag.answer));
  await bag.load();
  answers.summary = cableOut;
  // This failed load follows no change, so the notes are still those last sent and the old answer
  // stays.
  await bag.load();
  expect(shown).toMatchObject({ data: { totalItems: 1 } });
  // The removal itself succeeds; only the pricing after it fails, and by then the old sums are
  // wrong.
  await bag.removeCartItemApi(line);
  expect(shown).toBeUndefined();
});

// `isOutdated` compares the lists of items by identity. Although `shopTells` builds a new array
// each time, the stored list must stay the same one as long as its items are equal.
test('a bag that the shop tells again is only outdated if it has changed', async () => {
  const shopTells = (sizeId: number) =>
    BagCount.adopt({ cartCount: 1, cartItems: [{ productId: 9, sizeId, customized: false }] });
  const bag = new ShoppingBagProv();
  shopTells(3);
  await bag.load();
  shopTells(3);
  expect(bag.isOutdated).toBe(false);
  shopTells(4);
  expect(bag.isOutdated).toBe(true);
});

test('a page that shows the bag is reported once, when the bag has first loaded', async () => {
  const bag = new ShoppingBagProv();
  answers.summary = cableOut;
  bag.opensOn('bag');
  await bag.load();
  expect(events).toEqual([]);
  const price_breakdown = [{ name: 'Bag Total', type: 1, amount: '39,999' }];
  answers.summary = ok({ total_amount_payable: '27,999', price_breakdown, list: [{ id: 9 }] });
  // The first load that succeeds clears the page waiting to be reported, so two loads at once
  // still give one event.
  await Promise.all([bag.load(), bag.load()]);
  expect(events).toEqual(['Cart Viewed']);
  const [, properties] = vi.mocked(EngagementService.trackEvent).mock.lastCall!;
  // The shop sends amounts as text with commas, and the event needs numbers: '27,999' to pay
  // becomes the value 27999, and the Bag Total of '39,999' becomes the revenue.
  const sums = { value: 27_999, revenue: 39_999, tax: 0, total_quantity: 1 };
  expect(properties).toMatchObject(sums);
  bag.opensOn('checkout');
  await bag.load();
  expect(events).toEqual(['Cart Viewed', 'Checkout Started']);

  // The checkout closes before a load has succeeded, so the good load afterwards has no page to
  // report and the count stays at two.
  answers.summary = cableOut;
  bag.opensOn('checkout');
  await bag.load();
  bag.closesOn('checkout');
  answers.summary = ok({});
  await bag.load();
  expect(events).toHaveLength(2);
});

test('an order can’t be placed before the shop has been told of its gift message', async () => {
  const bag = new ShoppingBagProv();
  await bag.load();
  // `note` makes a new object, which no longer matches the notes last sent with a good load. That
  // mismatch makes the failed load drop the answer.
  bag.note({ isGift: true, giftMessage: 'For you' });
  answers.summary = cableOut;
  await bag.load();
  expect(bag.answer).toBeUndefined();
});

test('gift message and instructions are kept until the order is placed or the bag opens afresh', async () => {
  const bag = new ShoppingBagProv();
  const note = { isGift: true, giftMessage: 'For you' };
  // Reads the latest request of whatever kind, so it only works while the pricing call is the last
  // one sent.
  const sentNotes = () => JSON.parse(String(sent.mock.lastCall![1]!.body)).gift_message;
  bag.opensOn('bag');
  bag.note(note);
  await bag.removeCartItemApi(line);
  expect(sentNotes()).toBe('For you');

  // The shopper signs in, and another bag page opens before the first one has closed.
  bag.opensOn('bag');
  // The count of open bag pages goes from 2 to 1, not to 0, so the notes stay.
  bag.closesOn('bag');
  await bag.load();
  expect(sentNotes()).toBe('For you');

  bag.closesOn('bag');
  bag.opensOn('bag');
  await bag.load();
  expect(sentNotes()).toBe('');

  // Placing the order clears the notes, though the bag page is still open below the confirmation.
  bag.note(note);
  bag.ordered();
  // One bag page still counts as open, so this opening doesn't reset the notes; the empty message
  // is the work of `ordered`.
  bag.opensOn('bag');
  await bag.load();
  expect(sentNotes()).toBe('');
});

test('an order that wasn’t placed keeps its notes, as she has left them, until the bag is empty', async () => {
  const notes = { isGift: true, giftMessage: 'For you', orderInstructions: '' };
  orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes });
  /** What the shop is told after a restart. */
  const sentMessage = async () => {
    // A new provider has no open pages and no notes of its own, so it takes them from the order
    // under way.
    const bag = new ShoppingBagProv();
    bag.opensOn('bag');
    await bag.load();
    return [bag, JSON.parse(String(sent.mock.lastCall![1]!.body)).gift_message] as const;
  };
  const [bag, message] = await sentMessage();
  expect(message).toBe('For you');
  // Goes through the first provider, but is also written to the order under way, where the next
  // provider finds it.
  bag.note({ giftMessage: 'For him' });
  expect((await sentMessage())[1]).toBe('For him');
  BagCount.adopt({ cartCount: 0 });
  expect(bag.notes).toEqual(noNotes());
  expect((await sentMessage())[1]).toBe('');
});

test('she reads that her bag is empty, unless she has paid after the shop’s first no', async () => {
  const told = vi.fn();
  const stop = orderUnderWay.listen(told);
  const empty = { message: 'Your bag is empty', code: 1602 };
  Object.assign(answers, {
    summary: () => Response.json({ message: 'Blocker', data: empty }, { status: 202 }),
    insights: ok({ cart_count: 0 }),
    70101: refusal,
  });
  orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes: noNotes() });
  // The reference is also the last part of the URL that asks about the order, hence the key 70101
  // in `answers`.
  orderUnderWay.note({ reference: '70101', stage: 'refused' });
  BagCount.bagCount.value = 1;
  await new ShoppingBagProv().load();
  expect([await toast(), told.mock.calls]).toEqual(['Your bag is empty', []]);

  // If that is no news, she needn't wait for an answer that hangs.
  toastOnScreen.value = undefined;
  // The count isn't set back to 1 here. With an empty bag and an order already refused, pricing
  // skips its wait of up to 5000 ms for news.
  answers[70101] = () => new Promise(() => {});
  await new ShoppingBagProv().load();
  expect(await toast()).toBe('Your bag is empty');

  toastOnScreen.value = undefined;
  BagCount.bagCount.value = 1;
  // Now the order turns out to be placed: the listener hears of it once, and no toast speaks of an
  // empty bag.
  answers[70101] = ok({ order_id: 70101 });
  await new ShoppingBagProv().load();
  expect([await toast(), told.mock.calls]).toEqual([undefined, [[expect.anything()]]]);
  stop();
});
