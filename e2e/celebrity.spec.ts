/*
 * Tests the list of celebrity looks: sorting, filtering, opening a product and keeping its place
 * through a lost connection. The page announces how many looks it has, and scrollThrough collects
 * the ones really drawn. Comparing the two numbers shows whether a look is missing or takes
 * another's place.
 */
import type { Locator } from '@playwright/test';
import { button, expect, test, type Shop } from './shop';

const looks = (shop: Shop): Locator => shop.top.locator('main [data-side] > button');
/**
 * The words on both sides of the number matter: a search for 12 can't match a page that shows 120.
 */
const showing = (shop: Shop, count: number): Promise<void> =>
  expect(shop.top.getByText(`Celebrity | Showing ${count} Styles`)).toBeVisible();

async function openLooks(shop: Shop): Promise<void> {
  await shop.open('/?link=/celebrity-styles');
  await showing(shop, 120);
}

/** Scrolls through the whole list; gives the text of each look by the address of its picture. */
async function scrollThrough(shop: Shop): Promise<Map<string, string>> {
  const list = shop.top.locator('main');
  const seen = new Map<string, string>();
  const note = async () => {
    // Picture and text are read in one go inside the page, so the list can't change between the
    // two.
    const drawn = await looks(shop).evaluateAll((all) =>
      all.map((look) => [look.querySelector('img')!.src, look.textContent]),
    );
    // A look seen again overwrites its own entry and isn't counted twice. If the list repeated one
    // look in place of another, the map would stay too small.
    for (const [picture, text] of drawn) seen.set(picture!, text!);
  };
  await list.evaluate((element) => element.scrollTo(0, 0));
  // A loop made of retries: each round notes what is drawn, scrolls 500 further and fails until
  // the closing text appears. Noting comes before scrolling, or the first looks could be missed.
  // The short timeout of 50 ms keeps the rounds quick.
  await expect(async () => {
    await note();
    await list.evaluate((element) => element.scrollBy(0, 500));
    await expect(list).toContainText("We'll be back with more Items soon", { timeout: 50 });
  }).toPass({ intervals: [30], timeout: 45_000 });
  await shop.standStill();
  // The last scroll may have drawn looks that no round has noted.
  await note();
  return seen;
}

test('celebrity looks can be sorted and filtered, and none is listed twice or missing', async ({
  shop,
}) => {
  await openLooks(shop);
  await button(shop, 'Sort').tap();
  await shop.page.getByRole('radio', { name: 'Price: Low to High' }).tap();
  await showing(shop, 120);
  expect((await scrollThrough(shop)).size).toBe(120);

  await button(shop, 'Filter').tap();
  await shop.top.getByPlaceholder('Search for Celebrity').fill('le');
  await shop.top.getByRole('checkbox', { name: 'Leena Prakash' }).tap();
  await button(shop, 'APPLY').tap();
  await showing(shop, 13);
  const hers = await scrollThrough(shop);
  expect(hers.size).toBe(13);
  expect([...hers.values()].every((text) => text.startsWith('Leena Prakash'))).toBe(true);

  // Applying the same filter again must not load the list, so the record has to stay empty. It
  // starts here, after the loads above.
  const asked = shop.watchRequests('/celebrity-styles?');
  await button(shop, 'Filter').tap();
  await expect(shop.top.getByRole('checkbox', { name: 'Leena Prakash' })).toBeChecked();
  await button(shop, 'APPLY').tap();
  await shop.standStill();
  expect(asked).toEqual([]);
  await button(shop, 'Filter').tap();
  await button(shop, 'Clear All').tap();
  await expect(shop.toast).toHaveText('All Filters Cleared.');
  // Clearing takes effect at once, without APPLY.
  await showing(shop, 120);
  expect((await scrollThrough(shop)).size).toBe(120);
});

test('a celebrity look opens its product, and the list keeps its place when the connection breaks', async ({
  shop,
}) => {
  await openLooks(shop);
  const list = shop.top.locator('main');
  await list.evaluate((element) => element.scrollTo(0, 2000));
  await shop.page.context().setOffline(true);
  await expect(shop.top.getByText('You are offline.')).toBeVisible();
  await shop.page.context().setOffline(false);
  await expect(shop.top.getByText('You are offline.')).toHaveCount(0);
  expect(await list.evaluate((element) => element.scrollTop)).toBe(2000);

  const look = looks(shop).filter({ hasText: 'Zoya Quillon' }).first();
  // innerText puts a line break between blocks, so the last line can be taken as the designer.
  // textContent would run the lines together.
  const designer = (await look.innerText()).split('\n').at(-1)!;
  await look.tap();
  await expect(shop.top).toHaveAttribute('data-page', 'PDPPage');
  await expect(shop.top.getByText(designer).first()).toBeVisible();
});
