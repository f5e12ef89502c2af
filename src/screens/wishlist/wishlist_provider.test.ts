/*
 * Checks that WishlistProvider pages through a list that shrinks, grows or fails on the way. A
 * small shop in memory answers it: wished holds the products, answerFor cuts pages from them and
 * asked records the requested pages. BagCount tells the provider about changed ids, as other pages
 * would.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UserLogin } from '@/shop/shopper/user_login';
import { EMPTY_WISHLIST } from '@/shop/account/wishlist_listing_model';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { DataState } from '@/core/state/data_state';
import { testBackend } from '@/test_backend';
import { WishlistProvider } from './wishlist_provider';

const { sent } = testBackend();
/**
 * The eight products set up below therefore fill three pages, the last with two.
 */
const ON_A_PAGE = 3;
/** The ids of the products on the wishlist, as the shop knows them. */
let wished: number[];
let asked: number[];
let wishlist: WishlistProvider;

const pageOf = (url: unknown) => Number(new URL(String(url)).searchParams.get('p'));
/**
 * Pages count from 1: page 2 takes positions 3 to 5, which are the products 4, 5 and 6.
 */
const answerFor = (page: number) =>
  Response.json({
    message: 'success',
    data: {
      total_pages: Math.ceil(wished.length / ON_A_PAGE),
      list: wished.slice((page - 1) * ON_A_PAGE, page * ON_A_PAGE).map((id) => ({ id })),
    },
  });

beforeEach(() => {
  asked = [];
  wished = [1, 2, 3, 4, 5, 6, 7, 8];
  // The ids must be known before the provider is made below, or their arrival could pass for a
  // change.
  BagCount.adoptWishlist(wished);
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 5 }));
  sent.mockImplementation(async (url) => {
    asked.push(pageOf(url));
    return answerFor(pageOf(url));
  });
  wishlist = new WishlistProvider();
});
// BagCount outlives each test, so an old provider must stop following it.
afterEach(() => wishlist.dispose());

const shown = () => wishlist.items.map(({ id }) => id);
/** Removes products from the wishlist, as this or another page would. */
function remove(...ids: number[]): void {
  // The shop's list changes first, because telling BagCount can make the provider ask for it at
  // once.
  wished = wished.filter((id) => !ids.includes(id));
  BagCount.adoptWishlist(wished);
}
async function scrollToEnd(): Promise<void> {
  // The limit of nine rounds turns a list that never ends into a failed test instead of a hanging
  // one.
  for (let page = 0; wishlist.hasMore && page < 9; page += 1) await wishlist.more({ atOnce: true });
}

test('scrolling shows every product once, even if products are removed in between', async () => {
  await wishlist.load();
  remove(1, 3);
  expect(shown()).toEqual([2]);
  await wishlist.more();
  expect(shown()).toEqual([2, 4, 5]);
  remove(4);
  await scrollToEnd();
  expect(shown()).toEqual([2, 5, 6, 7, 8]);
  // Removals move later products forward, so page 1 is asked again: after 1 and 3 are gone it
  // holds 2, 4 and 5, and after 4 is gone 2, 5 and 6. Only then does page 2 bring 7 and 8.
  expect(asked).toEqual([1, 1, 1, 2]);
  remove(8);
  expect(wishlist.hasMore).toBe(false);
});

test('removing a product while the next page loads doesn’t skip another one', async () => {
  await wishlist.load();
  // Built before the removal, so it holds 4, 5 and 6. Afterwards 7 moves up to page 2, and going
  // straight on to page 3 would miss it.
  const late = answerFor(2);
  sent.mockImplementationOnce(async () => {
    remove(2);
    return late;
  });
  await wishlist.more();
  await scrollToEnd();
  expect(shown()).toEqual([1, 3, 4, 5, 6, 7, 8]);
});

test('an empty page ends the list, and a page that has failed is loaded again', async () => {
  await wishlist.load();
  sent.mockImplementationOnce(async () => new Response('', { status: 500 }));
  await wishlist.more();
  // A failed further page leaves the list usable: the state stays fetched and more can still be
  // asked for.
  expect(wishlist).toMatchObject({ isStuck: true, hasMore: true, state: DataState.fetched });
  sent.mockImplementationOnce(async () =>
    Response.json({ message: 'success', data: { total_pages: 3, list: [] } }),
  );
  await wishlist.more({ atOnce: true });
  // The empty page outweighs the three pages that the shop still claims.
  expect(wishlist).toMatchObject({ isStuck: false, hasMore: false, state: DataState.fetched });
  expect(shown()).toEqual([1, 2, 3]);
});

test('removing all visible products loads the rest, if there are any', async () => {
  await wishlist.load();
  remove(1, 2, 3);
  await vi.waitFor(() => expect(shown()).toEqual([4, 5, 6]));
  await scrollToEnd();
  // Counted before the last removal, which must empty the list without another request.
  const requests = asked.length;
  remove(...wished);
  expect(wishlist).toMatchObject({ ...EMPTY_WISHLIST, state: DataState.error });
  expect(wishlist.answer).toBeUndefined();
  expect(asked).toHaveLength(requests);
});

test('a product that the shop sends twice shows once', async () => {
  // The repeated 2 falls within page 1, the repeated 1 on page 2, so both kinds of duplicate are
  // covered.
  wished = [1, 2, 2, 3, 1, 4];
  await wishlist.load();
  await scrollToEnd();
  expect(shown()).toEqual([1, 2, 3, 4]);
});

test('a product added on another page shows when the shopper comes back', async () => {
  // The ids arrive after the list: that is no change, so nothing may load again.
  BagCount.adoptWishlist([]);
  // The provider from the setup already knew the ids; this case needs one that starts without
  // them.
  wishlist.dispose();
  wishlist = new WishlistProvider();
  await wishlist.load();
  BagCount.adoptWishlist(wished);
  expect(asked).toEqual([1]);
  // The new product comes first, so page 1 now holds 9, 1 and 2.
  wished = [9, ...wished];
  BagCount.adoptWishlist(wished);
  await vi.waitFor(() => expect(shown()).toEqual([9, 1, 2]));
});
