/*
 * Covers the product page from its first view out of a listing to sizes, bag, wishlist, pictures,
 * video and failed loading. Tests that need a finished page use `openProduct`, which waits for the
 * Share button, because that comes only with the server's answer. `size` and `scrollTo` serve
 * several tests: the first works on the page as well as in a sheet, the second moves the page's
 * `main`, which is what scrolls here.
 */
import type { Locator } from '@playwright/test';
import { button, expect, test, type Shop } from './shop';

/** Opens one of the sandbox's products by a link from outside. */
async function openProduct(shop: Shop, id: number): Promise<void> {
  await shop.open(`/?link=/designer/piece/${id}`);
  await expect(button(shop.top, 'Share')).toBeVisible();
  await shop.standStill();
}

const size = (place: Locator, name: string) => place.getByRole('radio', { name });

const scrollTo = (shop: Shop, offset: number) =>
  shop.top.locator('main').evaluate((main, top) => main.scrollTo({ top }), offset);

test('a product page opened from a listing shows price and sizes at once, and nothing jumps later', async ({
  shop,
  page,
}) => {
  await shop.open('/?link=/collection/women');
  const tile = button(shop.top, /Emerald Silk Saree ₹/);
  // Waits until the picture in the listing is fully shown, since the product page is expected to
  // have a picture while its own data is held back.
  await expect(tile.locator('img')).toHaveCSS('opacity', '1');
  // A gate for the requests. The promise hands its `resolve` to `answer` at once, and each `/v1/`
  // request waits until the test calls it.
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/v1/**', async (route) => {
    await answered;
    await route.continue();
  });
  await tile.tap();
  await shop.standStill();

  const body = shop.top.locator('main');
  // Rectangles are turned into text in the page, so that they can be passed out and compared by
  // value. Each selector takes its first match, and a missing part makes the call fail.
  const places = () =>
    body.evaluate((main) =>
      ['section', 'h2', 's', '[role=radiogroup]', '[role=radio]:last-child'].map((part) =>
        JSON.stringify(main.querySelector(part)!.getBoundingClientRect()),
      ),
    );
  await expect(body).toContainText('Devika Arul');
  // The three figures belong together: ₹62,500 less 10% is ₹56,250.
  await expect(body).toContainText('₹ 56,250 ₹ 62,500 10% Off');
  const picture = body.locator('img').first();
  const widthOf = (image: HTMLImageElement) => image.naturalWidth;
  // An image has a natural width of 0 until it is loaded. More than 9 pixels also rules out a tiny
  // filler.
  await expect.poll(() => picture.evaluate(widthOf)).toBeGreaterThan(9);
  const before = await places();
  // Share is still missing, which proves that `before` was measured without the server's answer.
  await expect(button(body, 'Share')).toHaveCount(0);

  answer();
  await expect(button(body, 'Share')).toBeVisible();
  await expect(button(body, 'Price match Guarantee')).toBeVisible();
  expect(await places()).toEqual(before);
});

test('ADD TO BAG asks for a size wherever she has scrolled to, and adds the product once', async ({
  shop,
}) => {
  const added = shop.watchRequests('/cart/v1/cart');
  await openProduct(shop, 100_701);
  const { top } = shop;
  const sizes = top.getByRole('radiogroup');
  // A price stands in front of a size only where it differs from the price of the page, so ₹22,000
  // belongs to XL.
  await expect(sizes).toHaveText('SM₹22,000XL');
  const buy = button(top, 'ADD TO BAG');

  await expect(sizes).not.toBeInViewport();
  await buy.tap();
  // The first tap without a size brings the whole group into view and puts the focus on its first
  // size. The second tap finds it in view already and shakes it instead.
  await expect(sizes).toBeInViewport({ ratio: 1 });
  await expect(size(top, 'S')).toBeFocused();

  await buy.tap();
  await expect(sizes).toHaveAttribute('data-shaking');
  await expect(sizes).not.toHaveAttribute('data-shaking');

  await button(top, 'Show More').first().tap();
  await button(top, 'Show More').tap();
  // So far down, the sizes are out of reach, and the same button asks in a sheet instead of
  // scrolling the page.
  await scrollTo(shop, 2000);
  await buy.tap();
  const sheet = shop.page.getByRole('dialog', { name: 'SELECT SIZE' });
  await size(sheet, 'XL').tap();
  await button(sheet, 'Close').tap();
  await expect(sheet).toHaveCount(0);

  await scrollTo(shop, 400);
  await expect(top.locator('main')).toContainText('₹ 22,000');
  // With XL chosen the page costs ₹22,000, so now S and M bear their differing price of ₹20,000
  // and XL bears none. It also shows that the choice made in the sheet outlasts its closing.
  await expect(sizes).toHaveText('₹20,000S₹20,000MXL');
  await buy.dblclick();
  await expect(shop.toast).toHaveText('Added to your Bag');
  await expect(button(top, 'Bag, 1')).toBeVisible();
  // Counts the whole test: the taps without a size, the closed sheet and the double tap together
  // may send one request.
  expect(added).toHaveLength(1);
  await button(top, 'GO TO BAG').tap();
  await expect(top.getByRole('heading', { name: 'Shopping Bag', exact: true })).toBeFocused();
});

test('a guest who taps WISHLIST on a product page and signs in has the product on her wishlist', async ({
  shop,
}) => {
  await openProduct(shop, 100_702);
  // Matches only the beginning, so the same locator still finds the button when it reads
  // WISHLISTED.
  const wish = button(shop.top, /^WISHLIST/);
  await wish.dblclick();
  const sheet = shop.page.getByRole('dialog');
  // One tap on Close has to be enough, although the double tap could have opened the sheet twice.
  await button(sheet, 'Close').tap();
  await expect(sheet).toHaveCount(0);
  await expect(wish).toHaveText('WISHLIST');

  await wish.tap();
  await button(sheet, 'Continue with Email').tap();
  await shop.top.getByLabel('Email', { exact: true }).fill('asha@vemrastyle.example');
  await shop.top.getByLabel('Password', { exact: true }).fill('asha1234');
  await shop.top.getByRole('button', { name: 'SIGN IN', exact: true }).tap();
  await expect(shop.toast).toHaveText('Added to your Wishlist');
  await expect(wish).toHaveText('WISHLISTED');
});

test('product pictures can be swiped, zoomed and closed with a finger', async ({ shop, page }) => {
  await openProduct(shop, 100_701);
  const gallery = shop.top.getByRole('region', { name: 'Pictures' });
  const pager = gallery.locator('div').first();
  await expect(pager.locator('img').last()).toHaveAttribute('src', /tr:w-575\.0,dpr-2\/uploads/);
  // The position in pages: 0 is the first picture, 1 the second, and a fraction lies between them.
  const at = () => pager.evaluate((pages) => pages.scrollLeft / pages.clientWidth);
  // Her thumb begins on a button that lies over the pictures.
  const swipe = await shop.touch(button(gallery, 'View Similar'));
  await swipe.moveBy(-200, 0);
  // The finger is still down after 200 of 360 pixels, about 0.56 of a page, so the pictures have
  // to follow it. Only letting go makes them settle on a whole page.
  expect(await at()).toBeGreaterThan(0.4);
  await swipe.letGo();
  await expect.poll(at).toBe(1);

  await button(gallery, 'Picture 2').tap();
  const zoom = page.getByRole('dialog', { name: 'Pictures' });
  await expect(button(zoom, 'Picture 2')).toHaveAttribute('aria-current', 'true');
  // The viewer keeps neighbouring pictures in hidden items, so only the item that isn't hidden is
  // measured.
  const picture = zoom.locator('.pswp__item[aria-hidden=false] img').last();
  const width = async () => Math.round((await picture.boundingBox())!.width);
  // The picture may still be growing while the viewer opens, and its width is the measure for the
  // zoom below.
  await expect(page.locator('[data-phase=shown]', { has: zoom })).toBeVisible();
  expect(await width()).toBe(360);
  // Two quick taps on the same spot zoom in, and two more bring the picture back to the window's
  // width of 360.
  await page.touchscreen.tap(180, 300);
  await page.touchscreen.tap(180, 300);
  await expect.poll(width).toBeGreaterThan(500);
  await page.touchscreen.tap(180, 300);
  await page.touchscreen.tap(180, 300);
  await expect.poll(width).toBe(360);

  const finger = await shop.touch(picture);
  await finger.moveBy(0, 260);
  await finger.letGo();
  await expect(zoom).toHaveCount(0);
  // The gallery behind the viewer has to be at the second picture still.
  expect(await at()).toBe(1);
});

test('a product video plays by itself, silently, and only while it is on the screen', async ({
  shop,
}) => {
  await openProduct(shop, 100_707);
  // Looked up in the whole page and not in `top`, because it is also asked for while the bag lies
  // over the product.
  const video = shop.page.locator('video');
  const isPlaying = () => video.evaluate((player: HTMLVideoElement) => !player.paused);
  await expect.poll(isPlaying).toBe(true);
  // Browsers commonly block a video that starts by itself with sound, so being muted is also a
  // condition for playing at all.
  expect(await video.evaluate((player: HTMLVideoElement) => player.muted)).toBe(true);
  await scrollTo(shop, 500);
  await expect.poll(isPlaying).toBe(false);
  await scrollTo(shop, 0);
  await expect.poll(isPlaying).toBe(true);
  await shop.top.getByRole('button', { name: 'Bag', exact: true }).tap();
  // The video is still in the document under the bag, so it has to be paused and not merely
  // covered.
  await expect.poll(isPlaying).toBe(false);
  await button(shop.top, 'Back').tap();
  await expect.poll(isPlaying).toBe(true);
});

test('a product page that failed to load can be retried', async ({ shop, page }) => {
  await shop.steer({ fail: { status: 500, html: true, path: '/products/' } });
  await shop.open('/?link=/designer/piece/100701');
  const retry = button(shop.top, 'RETRY');
  await expect(shop.top).toContainText('Something Went Wrong');
  // The failure is lifted before the tap, so this one retry has to be enough to bring the sizes.
  await shop.steer({ fail: null });
  await retry.tap();
  await expect(size(shop.top, 'M')).toBeVisible();

  await page.context().setOffline(true);
  await expect(shop.top).toContainText('You are offline.');
  await page.context().setOffline(false);
  await expect(shop.top).not.toContainText('You are offline.');
  // The product was loaded before the connection went, so it must still be usable after the
  // message has gone, without loading the page again.
  await size(shop.top, 'M').tap();
  await expect(size(shop.top, 'M')).toBeChecked();
});
