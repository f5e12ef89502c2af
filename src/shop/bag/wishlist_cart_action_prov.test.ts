/*
 * Checks that a change of the wishlist or the bag leaves the returned value, the toast, the busy
 * overlay and the contents in `BagCount` in agreement. The tests prepare the backend's answers,
 * run a change through `WishlistCartActionProv` or `CartProvider`, and look at the results and the
 * requests sent. `BagCount`, `currentShopper` and the overlay are shared by the tests, so they are
 * set anew before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import { UserLogin } from '@/shop/shopper/user_login';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome } from '@/shop/navigation/pages';
import { busyOverlay, popOutloadingView } from '@/core/state/loader';
import { CartProvider } from './cart_provider';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { testBackend } from '@/test_backend';
import { LoginProvider } from '@/shop/account/login_provider';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { WishlistCartActionProv } from './wishlist_cart_action_prov';

const { sent, answer, toast } = testBackend();
let navigator: AppNavigator;

beforeEach(() => {
  popOutloadingView();
  BagCount.reset();
  // Product 7 is wished from the start, while the tests change product 9. A failed change can thus
  // be seen by the list staying `[7]`.
  BagCount.adoptWishlist([7]);
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 5 }));
  navigator = new AppNavigator(AppHome(), () => AppHome());
});

const change = (remove: boolean) =>
  new WishlistCartActionProv().addRemoveFromWishlistFunc(navigator.current, remove, 9);

/**
 * Both this answer and the next report success, so the message alone can't show that the shop did
 * the opposite of what was asked. Two cases below swap them and expect a failure.
 */
const added = { message: 'Success', data: { code: 1503, wishlist_items: [9, 7] } };
const removed = { message: 'success', data: { code: 1504, wishlist_items: [] } };
const unlisted = { message: 'success', data: { code: 1504 } };
const refused = { message: 'Blocker', data: { message: 'Your wishlist is full', code: 1505 } };

test.each<[string, boolean, number, object, number[], string | undefined]>([
  ['an addition', false, 200, added, [9, 7], 'Added to your Wishlist'],
  ['a removal', true, 200, removed, [], 'Removed from your Wishlist'],
  ['a removal told without a list', true, 200, unlisted, [], 'Removed from your Wishlist'],
  [
    'a removal in answer to an addition',
    false,
    200,
    removed,
    [7],
    'Failed to add to your Wishlist',
  ],
  [
    'an addition in answer to a removal',
    true,
    200,
    added,
    [7],
    'Failed to remove from your Wishlist',
  ],
  ['a refusal', false, 202, refused, [7], 'Your wishlist is full'],
])('a change of the wishlist: %s', async (_, remove, status, body, items, text) => {
  answer(status, body);
  // Works only because the successful cases end with two products or none, and the failed ones
  // with just product 7. A success that leaves one product would need its own column.
  const changed = items.length !== 1;
  expect(await change(remove)).toBe(changed);
  expect([BagCount.wishlistItems.value, BagCount.wishlistCount.value]).toEqual([
    items,
    items.length,
  ]);
  expect(await toast()).toBe(text);
  expect(busyOverlay.value).toBe(false);
  const [url, { method } = {}] = sent.mock.calls[0]!;
  expect(`${method} ${String(url)}`).toMatch(
    remove ? /^PUT .*\/wishlist\/items\/9\/delete$/ : /^POST .*\/wishlist\/items\/9$/,
  );
});

const line = new ModelList({ id: 9, sizeId: 3, quantity: 1, parentId: 0 });
const bagged = { message: 'success', data: { cart_items: [{ product_id: 9, size_id: 3 }] } };
/**
 * The tests send these with status 202. Code 1601 stands for a product that is in the bag already,
 * 1701 for a plain refusal.
 */
const withCode = (code: number) => ({ message: 'Blocker', data: { code } });

/** The shop's answer to the question what is in the bag. */
const standing = (...lines: object[]) => ({ message: 'Success', data: { cart_items: lines } });
const there = standing({ product_id: 9, size_id: 3 });
/**
 * Not JSON, so even with status 200 it doesn't tell whether the change was made.
 */
const lost = '<html>';
const gone = "We don't know yet whether it is ";

// The last column is what the shop says is in the bag when asked afterwards. For a lost addition,
// `there` proves success and an empty bag proves failure; without the column that answer is
// unreadable too, and the outcome stays unknown.
test.each<[string, boolean, number, object | string, boolean, string, object?]>([
  ['an addition', true, 200, bagged, true, 'Added to your Bag'],
  ['a removal', false, 200, standing(), true, 'Removed from your Bag'],
  ['a refusal', true, 202, withCode(1701), false, FAILURE_TEXT],
  ['a failed addition', true, 400, { message: 'x' }, false, 'Failed to Add in your Bag'],
  ['a failed removal', false, 400, { message: 'x' }, false, 'Failoed to remove from your Bag'],
  ['already there', true, 202, withCode(1601), false, 'Item Already Exist in your Bag', there],
  ['an addition with a lost answer', true, 200, lost, true, 'Added to your Bag', there],
  ['an addition that never reached the shop', true, 200, lost, false, FAILURE_TEXT, standing()],
  ['a removal with a lost answer', false, 500, lost, true, 'Removed from your Bag', standing()],
  ['a removal that never reached the shop', false, 500, lost, false, FAILURE_TEXT, there],
  ['an addition whose outcome is unknown', true, 200, lost, false, `${gone}in your bag.`],
  ['a removal whose outcome is unknown', false, 200, lost, false, `${gone}still in your bag.`],
])('a change of the bag: %s', async (_, add, status, body, changed, text, insights) => {
  // The bag starts in the state that the change should end, so a change that wasn't made can be
  // told from one that was.
  BagCount.adoptBag(add ? [] : [{ productId: 9, sizeId: 3 }]);
  sent.mockImplementation(async (url) => {
    const isQuestion = String(url).endsWith('/accounts/insights');
    if (isQuestion) return insights ? Response.json(insights) : new Response(lost);
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  });
  const bag = new WishlistCartActionProv();
  expect(await bag.addRemoveProdToCart(add, line)).toBe(changed);
  // `there` is compared by identity, so a case must pass that very object. Without insights, the
  // line is in the bag after an addition that succeeded or a removal that failed.
  const isThere = insights ? insights === there : changed === add;
  expect(BagCount.checkInBagProdSize(9, 3)).toBe(isThere);
  expect(await toast()).toBe(text);
  expect(busyOverlay.value).toBe(false);
});

test('counts that were asked for before a change are asked for again', async () => {
  // Replaced as soon as the promise below is created, since its executor runs at once.
  let answerLate = () => {};
  sent.mockReturnValueOnce(
    new Promise((resolve) => (answerLate = () => resolve(Response.json(standing())))),
  );
  const counts = LoginProvider.getBagCount();
  // The first question must have used up the delayed answer before the change starts, or the
  // change would receive it.
  await vi.waitFor(() => expect(sent).toHaveBeenCalled());
  answer(200, bagged);
  await new WishlistCartActionProv().addRemoveProdToCart(true, line);
  // Set before the old answer is released, so that the repeated question finds the current bag.
  // The late answer says the bag is empty and would otherwise wipe out the added line.
  answer(200, there);
  answerLate();
  await counts;
  expect(BagCount.checkInBagProdSize(9, 3)).toBe(true);
});

test('a product is sent to the bag with its size, and with measurements if it is made to measure', async () => {
  answer(200, bagged);
  const measured = new ModelList({ ...line, customized: true, customization: { waist: '28' } });
  // Differs from the next call only in the second argument. Measurements are sent only if that is
  // true, even though the line itself is marked as customized.
  await CartProvider.addRemoveCartItem(true, false, undefined, measured);
  await CartProvider.addRemoveCartItem(true, true, undefined, measured);
  await CartProvider.addRemoveCartItem(false, false, undefined, line);
  await CartProvider.addRemoveCartItem(false, false, { giftCardId: 4 }, undefined);
  const product = { id: 9, size_id: 3, quantity: 1 };
  expect(sent.mock.calls.map(([, init]) => JSON.parse(String(init?.body)))).toEqual([
    { products: product },
    { products: { ...product, customize: true, customization: { waist: '28' } } },
    { size_id: 3, product_id: 9 },
    { giftCardId: 4 },
  ]);
});

// Code 1601 counts as being in the bag, so the product still leaves the wishlist. With 1701 the
// move stops, and the product stays wished.
test.each([
  ['moves', bagged, removed, true, []],
  ['leaves the wishlist when it is in the bag already', withCode(1601), removed, true, []],
  ['stays wished when the bag refuses it', withCode(1701), removed, false, [7, 9]],
  ['is in both when the wishlist keeps it', bagged, refused, true, [7, 9]],
])(
  'moving a wished product to the bag: it %s',
  async (_, bagAnswer, wishlistAnswer, inBag, wished) => {
    BagCount.adoptWishlist([7, 9]);
    const asked: string[] = [];
    sent.mockImplementation(async (url) => {
      if (String(url).endsWith('/accounts/insights')) return new Response(lost);
      const isBag = String(url).endsWith('/cart');
      asked.push(isBag ? 'bag' : 'wishlist');
      return Response.json(isBag ? bagAnswer : wishlistAnswer);
    });
    expect(await new WishlistCartActionProv().moveToBag(navigator.current, line)).toBe(inBag);
    // The order matters: if the bag refuses, the wishlist must not be asked at all, or the product
    // would be in neither.
    expect(asked).toEqual(inBag ? ['bag', 'wishlist'] : ['bag']);
    // Narrower than `inBag`: with code 1601 the move succeeds, but no readable list of the bag
    // arrives for `BagCount` to adopt.
    expect(BagCount.checkInBagProdSize(9, 3)).toBe(bagAnswer === bagged);
    expect(BagCount.wishlistItems.value).toEqual(wished);
    expect(busyOverlay.value).toBe(false);
  },
);

test('a shopper who has been signed out is asked to sign in', async () => {
  currentShopper.signedOut();
  // Not awaited yet, so that the toast can be looked for while the change is still running.
  const answered = change(false);
  const text = "Seems to be you're logged out";
  await vi.waitFor(async () => expect(await toast()).toBe(text));
  expect(await answered).toBe(false);
  expect(sent).not.toHaveBeenCalled();
  expect(navigator.current.name).toBe('/SingInPage');
});
