/*
 * Exercises product listings while the answers of the product index are held back, delayed or
 * failed: paging, returning to the same place, slow pictures, filters and reopening. The helpers
 * open a listing from the menu and scroll it in small steps, while locators for products and
 * filter buttons are evaluated anew at each use. Several tests hold requests behind a promise that
 * the test itself resolves, which lets them compare the screen just before and just after an
 * answer.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from './shop';

const INDEX = '**/indexes/*/queries';

const products = (shop: Shop): Locator => shop.top.getByRole('article');
const chip = (shop: Shop, name: string): Locator =>
  shop.top.getByRole('button', { name, exact: true });

async function openMenuEntry(shop: Shop, name: string): Promise<void> {
  await shop.openAsGuest();
  await shop.tab('Menu').tap();
  await shop.top.getByRole('button', { name, exact: true }).tap();
  await expect(products(shop).first()).toBeVisible();
}

const openListing = (shop: Shop, url: string) =>
  shop.show('PLPDesignView', { name: 'Listing', url });

/** Scrolls down in small steps, as a finger does, so that every row is drawn. */
const scrollBy = (shop: Shop, pixels: number) =>
  shop.top.locator('main').evaluate(async (list, way) => {
    // A distance of 3000 takes 12 steps, each followed by a frame. The returned position is the
    // real one, so at the end of the list it is smaller than the distance asked for.
    for (let gone = 0; gone < way; gone += 250) {
      list.scrollTop += 250;
      await new Promise(requestAnimationFrame);
    }
    return list.scrollTop;
  }, pixels);

test('a listing loads more on scrolling, and back from a product leads to the very same place', async ({
  shop,
  page,
}) => {
  await openMenuEntry(shop, 'Kids');
  // The first page of products ends long before this.
  await expect.poll(() => scrollBy(shop, 3000)).toBeGreaterThan(10_000);
  expect(await products(shop).count()).toBeLessThan(40);
  const box = (await shop.top.locator('main').boundingBox())!;
  const seen = () => page.screenshot({ clip: box, animations: 'disabled' });
  // A picture outside the window counts as fine, since it may not have been loaded yet. One inside
  // must have a natural width, which is 0 until its data has arrived.
  const hasPictures = () =>
    shop.top.locator('main img').evaluateAll((pictures) =>
      pictures.every((picture) => {
        const { top, bottom } = picture.getBoundingClientRect();
        const isSeen = bottom > 0 && top < innerHeight;
        return !isSeen || (picture as HTMLImageElement).naturalWidth > 0;
      }),
    );
  await expect.poll(hasPictures).toBe(true);
  // Two shots taken 300 ms apart must be identical before one can serve as the reference,
  // otherwise a picture still fading in would spoil the comparison after going back.
  await expect(async () => {
    const before = await seen();
    await page.waitForTimeout(300);
    expect((await seen()).equals(before)).toBe(true);
  }).toPass();
  const before = await seen();

  // A tap at a point leaves the list where it is, whereas a tap on a locator may scroll its
  // element into view first and so change the place to return to.
  await page.touchscreen.tap(90, 300);
  await expect(shop.top).toHaveAttribute('data-page', 'PDPPage');
  await shop.standStill();
  await page.goBack();
  await shop.standStill();
  await expect(shop.top).toHaveAttribute('data-page', 'PLPDesignView');
  await expect.poll(async () => (await seen()).equals(before)).toBe(true);
});

test('more products arrive without moving anything that is on the screen, banner included', async ({
  shop,
  page,
}) => {
  // With this distance, the app asks for the next page of products at once.
  await shop.steer({ remote: { scrollpixels: 9000 } });
  let send = () => {};
  // The promise runs its function at once, so send already releases the waiting requests by the
  // time any route is called.
  const isSeen = new Promise<void>((resolve) => (send = resolve));
  await page.route(INDEX, async (route) => {
    // The first page has a number of 0 or none and passes straight through. Later pages wait until
    // the positions have been measured.
    if (route.request().postDataJSON().requests[0].page) await isSeen;
    await route.continue();
  });
  await openMenuEntry(shop, 'Kids');
  const list = shop.top.locator('main');
  const scrollTo = (top: number) => list.evaluate((element, to) => (element.scrollTop = to), top);
  const banner = shop.top.getByRole('button', { name: 'Clearance Sale' });
  const below = products(shop).nth(6);
  await scrollTo(750);
  await expect(banner).toBeInViewport({ ratio: 1 });
  await expect(below).toBeInViewport();
  const places = async () => [await banner.boundingBox(), await below.boundingBox()];
  const before = await places();
  send();
  await expect.poll(() => list.evaluate((element) => element.scrollHeight)).toBeGreaterThan(10_000);
  expect(await places()).toEqual(before);

  // While the banner was visible it had to stay put. Scrolling far away removes it from the page,
  // and only then may it take its new place further down, where 750 no longer shows it but 1800
  // does.
  await scrollTo(5500);
  await expect(banner).toHaveCount(0);
  await scrollTo(750);
  await expect(below).toBeInViewport();
  await expect(banner).not.toBeInViewport();
  await scrollTo(1800);
  await expect(banner).toBeInViewport({ ratio: 1 });
});

test('a slow picture on the screen says "Image Not Found", and is shown once it arrives', async ({
  shop,
  page,
}) => {
  await shop.steer({ remote: { imagetimeout: 2 } });
  let send = () => {};
  const isSent = new Promise<void>((resolve) => (send = resolve));
  await page.route('**/uploads/product/**', async (route) => {
    await isSent;
    await route.continue();
  });
  await openMenuEntry(shop, 'Kids');
  const [seen, below] = [products(shop).first(), products(shop).last()];
  const failure = 'Image Not Found';
  // Hidden first and visible next shows that the words appear only after a wait and not at once.
  await expect(seen.getByText(failure)).toBeHidden();
  await expect(seen.getByText(failure)).toBeVisible();
  // The last product's picture is just as late, but it is off the screen and must not complain.
  await expect(below.getByText(failure)).toHaveCount(0);
  send();
  await expect(seen.getByText(failure)).toBeHidden();
  await expect(seen.locator('img').first()).toHaveCSS('opacity', '1');
});

test('two filters tapped in a row both apply, even if the first answer arrives last', async ({
  shop,
  page,
}) => {
  await openMenuEntry(shop, 'Kids');
  // Her thumb begins on the arrow that lies over the filters.
  const swipe = await shop.touch(chip(shop, 'More filters'));
  await swipe.moveBy(-200, 0);
  await swipe.letGo();
  await expect(chip(shop, 'Customizable')).toBeInViewport({ ratio: 1 });

  let answers = 0;
  await page.route(INDEX, async (route) => {
    answers += 1;
    // Only the first answer is held for 1500 ms, so the answer for both filters overtakes the one
    // for the first filter alone.
    if (answers === 1) await new Promise((resolve) => setTimeout(resolve, 1500));
    await route.continue();
  });
  await chip(shop, 'Ready To Ship').tap();
  await expect(chip(shop, 'Ready To Ship')).toHaveAttribute('aria-pressed', 'true');
  await chip(shop, 'On Sale').tap();
  const first = products(shop).first();
  await expect(first).toContainText('Ready to Ship');
  await expect(first).toContainText('% OFF');
  const shown = await first.textContent();
  // By now the delayed answer has arrived, and it must not replace the products that match both
  // filters.
  await page.waitForTimeout(1800);
  await expect(first).toHaveText(shown!);

  await chip(shop, 'On Sale').tap();
  await chip(shop, 'Ready To Ship').tap();
  // One product without the words is enough to show that the filter has been taken off again.
  await expect(products(shop).filter({ hasNotText: 'Ready to Ship' }).first()).toBeVisible();
});

test('if more products fail to load, the listed ones stay, and scrolling tries again', async ({
  shop,
  page,
}) => {
  await openMenuEntry(shop, 'Kids');
  await page.route(INDEX, (route) => route.fulfill({ status: 500 }));
  await scrollBy(shop, 12_000);
  await expect(shop.top.getByRole('button', { name: 'Show more' })).toBeInViewport();
  await expect(products(shop).last()).toBeVisible();
  await page.unroute(INDEX);
  await page.waitForTimeout(1000);
  const end = await scrollBy(shop, 250);
  // At the very end scrollTop can't grow, so a further step down would cause no scroll event. Ten
  // pixels back leave room for one.
  await shop.top.locator('main').evaluate((list) => (list.scrollTop -= 10));
  await expect.poll(() => scrollBy(shop, 3000)).toBeGreaterThan(end + 2000);
});

test('a search without a result says so and offers to continue shopping', async ({ shop }) => {
  await shop.openAsGuest();
  await openListing(shop, '/search?q=xyzzyqq');
  await expect(shop.top).toContainText('No Products Found');
  await shop.top.getByRole('button', { name: 'Continue Shopping' }).tap();
  await expect(shop.top).toHaveAttribute('data-page', 'AppHome');
});

test('a listing opened again shows its products before the shop answers', async ({
  shop,
  page,
}) => {
  await openMenuEntry(shop, 'Kids');
  const shown = await products(shop).first().textContent();
  await page.goBack();
  // The index now takes 20 seconds, while the check below waits 5 at most, so the products can't
  // come from a new answer.
  await shop.steer({ slow: { ms: 20_000, path: 'indexes' } });
  await shop.top.getByRole('button', { name: 'Kids', exact: true }).tap();
  await expect(products(shop).first()).toHaveText(shown!, { timeout: 5000 });
});
