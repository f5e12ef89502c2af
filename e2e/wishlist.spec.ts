/*
 * These tests work on a long wishlist: they scroll through it, remove products and move them into
 * the bag, also while calls break. The list draws only the tiles near the screen, so counting them
 * means scrolling through it and collecting what appears. Tiles are found by their text or as the
 * first that fits, because positions shift as soon as one leaves. Moving a product takes one call
 * for the bag and one for the wishlist, and the last test breaks each of them in turn.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from './shop';

const DREAMER = 'tara@vemrastyle.example';
const BAG = '**/cart/v1/cart';
const WISHLIST = '**/wishlist/items/**';

const tiles = (shop: Shop): Locator => shop.top.getByRole('article');
/**
 * The name must have a digit after the comma, so the button is found only while it states a
 * number.
 */
const bag = (shop: Shop): Locator => shop.top.getByRole('button', { name: /^Bag, \d/ });
/** How many pieces are in the bag, which isn't empty when a test begins. */
const countBag = async (shop: Shop): Promise<number> => Number(await bag(shop).textContent());

async function openWishlist(shop: Shop): Promise<void> {
  await shop.openSignedIn(DREAMER);
  await shop.top.getByRole('button', { name: 'Wishlist', exact: true }).tap();
  await expect(tiles(shop).first()).toBeVisible();
  await shop.standStill();
}

/** Moves a product into the bag, in the first of its sizes. */
async function moveToBag(shop: Shop, tile: Locator): Promise<void> {
  await tile.getByRole('button', { name: 'Move to bag' }).tap();
  await shop.page.getByRole('radio').first().tap();
  await shop.page.getByRole('button', { name: 'ADD TO BAG' }).tap();
  // The move is over once the sheet and the waiting sign are both gone. A caller may then change
  // routes or start the next move without disturbing calls still under way.
  await expect(shop.page.getByRole('radio')).toHaveCount(0);
  await expect(shop.page.getByRole('alert', { name: 'Please wait' })).toHaveCount(0);
}

/** Scrolls to the end; gives the picture of each tile, twice if a product is listed twice. */
const everything = (shop: Shop): Promise<string[]> =>
  shop.top.locator('main').evaluate(async (list) => {
    // The key is the place in the list, not the picture. A tile seen again at the next step
    // replaces its own entry, while a product listed at two places keeps two.
    const seen = new Map<string, string>();
    list.scrollTop = 0;
    for (let isEnd = false; !isEnd;) {
      // The tiles that are drawn together with the end of the list still count.
      isEnd = list.textContent!.includes('Hope to see you');
      for (const tile of list.querySelectorAll('article')) {
        const place = `${tile.parentElement!.offsetLeft} ${tile.parentElement!.offsetTop}`;
        seen.set(place, tile.querySelector('img')!.src);
      }
      list.scrollTop += 250;
      // The list needs a moment to draw the next tiles. The small steps keep each tile in the
      // document for at least one round.
      await new Promise((resolve) => setTimeout(resolve, 30));
    }
    return [...seen.values()];
  });

test('all forty products of the wishlist are there on scrolling, each once', async ({ shop }) => {
  await openWishlist(shop);
  const shown = await everything(shop);
  // The first number counts places and the second different pictures. A product listed twice would
  // lower only the second.
  expect([shown.length, new Set(shown).size]).toEqual([40, 40]);
});

test('ten products move from the wishlist into the bag, and thirty are left', async ({ shop }) => {
  // Ten moves in a row need more than the usual time; this triples the limit.
  test.slow();
  await openWishlist(shop);
  const priced = tiles(shop).filter({ hasNotText: 'Price on Request' });
  const inBag = await countBag(shop);
  for (let moved = 1; moved <= 10; moved += 1) {
    // The locator is resolved again in each round, so it finds the next product once the one
    // before has left the list.
    await moveToBag(shop, priced.first());
    await expect(bag(shop)).toHaveText(String(inBag + moved));
  }
  const events = await shop.recorded('Segment', 'track');
  const added = events.filter(({ event }) => event === 'Product Added');
  expect(added).toHaveLength(10);
  expect(added[0]).toMatchObject({ properties: { event_category: 'Wishlist' } });
  const left = await everything(shop);
  // Forty products less ten leave thirty, and none may appear twice after the list has closed its
  // gaps.
  expect([left.length, new Set(left).size]).toEqual([30, 30]);
});

test('a product can be removed in the wishlist, after a question, or on its own page', async ({
  shop,
  page,
}) => {
  await openWishlist(shop);
  // The texts are read before anything is removed, since a position would point to another product
  // afterwards.
  const names = (await tiles(shop).allTextContents()).slice(0, 3);
  const tile = (at: number) => tiles(shop).filter({ hasText: names[at] });
  await tile(0).getByRole('button', { name: 'Remove' }).tap();
  // Cancelling must change nothing: the same tile is needed again for the second try.
  await page.getByRole('button', { name: 'CANCEL' }).tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await tile(0).getByRole('button', { name: 'Remove' }).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'REMOVE' }).tap();
  await expect(shop.toast).toHaveText('Removed from your Wishlist');
  await expect(tile(0)).toHaveCount(0);

  await tile(1).getByRole('button').first().tap();
  await shop.top.getByRole('button', { name: 'WISHLISTED' }).tap();
  // "WISHLISTED" contains "WISHLIST", so without the exact match this would pass before the
  // product is removed.
  await expect(shop.top.getByRole('button', { name: 'WISHLIST', exact: true })).toBeVisible();
  await expect(page.getByRole('alert', { name: 'Please wait' })).toHaveCount(0);
  await page.goBack();
  // The next product has to be visible first, which shows that the list is drawn. Only then does
  // the missing one mean something.
  await expect(tile(2)).toBeVisible();
  await expect(tile(1)).toHaveCount(0);
});

/** Which call breaks while a product moves, if the shop got it, and where the product ends up. */
const breaks = [
  { on: BAG, isHeard: false, inBag: false, isWished: true },
  { on: BAG, isHeard: true, inBag: true, isWished: false },
  { on: WISHLIST, isHeard: false, inBag: true, isWished: true },
  { on: WISHLIST, isHeard: true, inBag: true, isWished: false },
];

test('a product on its way from the wishlist to the bag never gets lost, wherever the connection breaks', async ({
  shop,
  page,
}) => {
  await openWishlist(shop);
  const priced = tiles(shop).filter({ hasNotText: 'Price on Request' });
  const names = (await priced.allTextContents()).slice(0, breaks.length);
  const inBag = await countBag(shop);
  for (const [at, { on, isHeard }] of breaks.entries()) {
    await page.route(on, async (route) => {
      // With isHeard, the call reaches the shop and takes effect, but the app sees a broken
      // connection in both cases. It can't tell from the failure alone whether the product has
      // moved.
      if (isHeard) await route.fetch();
      await route.abort();
    });
    await moveToBag(shop, tiles(shop).filter({ hasText: names[at] }));
    // Only the current move may meet the broken call, so the route is removed before the next one.
    await page.unroute(on);
  }

  // The wishlist is opened anew, so that the checks see what the shop has stored and not what the
  // page still remembers.
  await openWishlist(shop);
  const arrived = breaks.filter((broken) => broken.inBag);
  // Three of the four cases end in the bag, so the count grows by three. Only a bag call that the
  // shop never got leaves it as it was.
  await expect(bag(shop)).toHaveText(String(inBag + arrived.length));
  const wished = await tiles(shop).allTextContents();
  expect(names.map((name) => wished.includes(name))).toEqual(
    breaks.map(({ isWished }) => isWished),
  );
});
