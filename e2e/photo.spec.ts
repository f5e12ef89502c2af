/*
 * Searches for products with a drawn photo whose shapes have known places, so that the boxes on
 * the screen can be checked in numbers. `openSheet` brings a guest to the choice between camera
 * and gallery, and `give` answers the file chooser that a tap there opens. `placeOf` turns a box
 * into shares of the photo, which makes the result independent of the size at which it is shown.
 * Further tests cover which products count as viewed, and wrong files, failures and a refused
 * camera.
 */
import type { Locator } from '@playwright/test';
import sharp from 'sharp';
import { expect, test, type Shop } from './shop';

const SEARCH = '/search_by_image';

/** A photo of a red top and a yellow skirt. */
const photo = sharp(
  Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="1600">
    <rect width="1200" height="1600" fill="#e8e2dc"/>
    <rect x="360" y="160" width="480" height="540" fill="#a51c30"/>
    <rect x="240" y="700" width="720" height="740" fill="#e08a1e"/></svg>`),
).jpeg();

/**
 * Sharp's methods change the object they are called on, so each picture is made from a clone.
 * Turning `photo` itself would turn it for the later tests too.
 */
const upright = () => photo.clone().toBuffer();
/** The photo as many cameras store it: on its side, with a note that says how to turn it. */
const turned = () => photo.clone().rotate(-90).withMetadata({ orientation: 6 }).toBuffer();

async function give(shop: Shop, way: Locator, picture: Promise<Buffer>): Promise<void> {
  // The wait begins before the tap, or the chooser could open unnoticed. It is awaited only when
  // the file is ready.
  const chooser = shop.page.waitForEvent('filechooser');
  await way.tap();
  const file = { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await picture };
  await (await chooser).setFiles(file);
}

const button = (shop: Shop, name: string | RegExp): Locator =>
  shop.page.getByRole('button', { name });

async function openSheet(shop: Shop): Promise<void> {
  await shop.openAsGuest();
  await shop.tab('Search').tap();
  await button(shop, 'Search with a photo').tap();
  await expect(button(shop, 'Gallery')).toBeVisible();
}

/** Where a thing's box lies on the photo: left, top, width and height in per cent. */
async function placeOf(shop: Shop, thing: string): Promise<number[]> {
  await shop.standStill();
  // Both boxes are measured on a page at rest, since a movement between the two measurements would
  // shift one against the other.
  const [around, box] = await Promise.all([
    shop.top.getByAltText('Your photo').boundingBox(),
    button(shop, thing).boundingBox(),
  ]);
  const { x, y, width, height } = around!;
  const share = (value: number, whole: number) => Math.round((value / whole) * 100);
  return [
    share(box!.x - x, width),
    share(box!.y - y, height),
    share(box!.width, width),
    share(box!.height, height),
  ];
}

/** The service finds edges only roughly, so three per cent more or less are fine. */
const near = (places: number[]) => places.map((place) => expect.closeTo(place, -0.8));

const names = (shop: Shop): Locator => shop.top.getByRole('article');

test('a photo search marks the top and the skirt, and a tap on one shows similar products', async ({
  shop,
}) => {
  await openSheet(shop);
  await give(shop, button(shop, 'Gallery'), upright());
  await expect(button(shop, 'top')).toHaveAttribute('aria-pressed', 'true');
  // The shares follow from the drawing: 360 of 1200 is 30, 160 of 1600 is 10, 480 of 1200 is 40,
  // and 540 of 1600 is 33.75, rounded to 34. In `near`, a precision of -0.8 allows differences
  // below 10^0.8 / 2, which is about 3.15.
  expect(await placeOf(shop, 'top')).toEqual(near([30, 10, 40, 34]));
  expect(await placeOf(shop, 'skirt')).toEqual(near([20, 44, 60, 46]));
  await expect(names(shop).first()).toContainText(/Crimson|Wine/);

  // Begins after the first search has finished, so the list holds only what the double tap on the
  // skirt sends.
  const asked = shop.watchRequests(SEARCH);
  await button(shop, 'skirt').dblclick();
  await expect(names(shop).first()).toContainText(/Saffron|Mustard|Gold/);
  await expect(button(shop, 'skirt')).toHaveAttribute('aria-pressed', 'true');
  await expect(button(shop, 'top')).toBeVisible();
  expect(asked).toHaveLength(1);
});

test('a product found by photo counts as viewed once, when all of it was on the screen', async ({
  shop,
}) => {
  await openSheet(shop);
  await give(shop, button(shop, 'Gallery'), upright());
  await expect(button(shop, 'skirt')).toBeVisible();
  const viewed = async () => {
    const views = await shop.recorded('Visual search', 'product_view');
    return views.map(({ pid }) => pid);
  };
  // The products have been found but lie below the photo, not wholly on the screen, so none of
  // them counts yet.
  expect(await viewed()).toEqual([]);
  const page = shop.top.locator('main');
  // The first scroll brings two products fully into view. Scrolling away and back shows them
  // again, and the count has to stay at 2.
  for (const top of [200, 0, 200]) {
    await page.evaluate((main, place) => main.scrollTo(0, place), top);
    await expect.poll(async () => (await viewed()).length).toBe(2);
  }
});

test('a photo taken with the camera turned has its boxes in the right places', async ({ shop }) => {
  await openSheet(shop);
  await give(shop, button(shop, /^Camera/), turned());
  await expect(button(shop, 'skirt')).toBeVisible();
  // The same numbers as for the upright photo, although the pixels are stored on their side. The
  // picture and its boxes must both follow the orientation note.
  expect(await placeOf(shop, 'top')).toEqual(near([30, 10, 40, 34]));
});

test('a photo search goes on after a wrong file, a cancelled choice or a failed search', async ({
  shop,
  page,
}) => {
  await openSheet(shop);
  // Plain text under the name and type of a JPEG, so only a look at the content can tell that it
  // isn't a picture.
  await give(shop, button(shop, 'Gallery'), Promise.resolve(Buffer.from('A red lehenga')));
  await expect(shop.toast).toContainText("This file isn't a picture.");
  await give(shop, button(shop, 'Gallery'), upright());
  const again = button(shop, 'Retake Photo');

  const chooser = page.waitForEvent('filechooser');
  await again.tap();
  await button(shop, 'Click Photo').tap();
  await chooser;
  // The chooser is left without a file, and the test sends the `cancel` event itself. The old
  // photo and its boxes must still be there afterwards.
  await page.locator('input[type=file]').dispatchEvent('cancel');
  await expect(button(shop, 'skirt')).toBeVisible();

  await shop.steer({ fail: { status: 500, html: true, path: SEARCH } });
  await again.tap();
  await give(shop, button(shop, 'Select Photo'), turned());
  await expect(shop.toast).toContainText('Something Went Wrong');
  // The boxes belong to the previous photo and mustn't stay on the new one when its search fails.
  await expect(button(shop, 'skirt')).toHaveCount(0);
  await shop.steer({ fail: null });
  // RETRY has to search with the photo already chosen, as no file is given again here.
  await button(shop, 'RETRY').tap();
  await expect(button(shop, 'skirt')).toBeVisible();

  await names(shop).first().getByRole('button').first().tap();
  await expect(button(shop, 'ADD TO BAG')).toBeVisible();
  // The first step back returns from the product to the results, the second to the choice of a
  // photo. The photos tried in between may not add steps of their own.
  await page.goBack();
  await expect(button(shop, 'skirt')).toBeVisible();
  await page.goBack();
  await expect(button(shop, 'Gallery')).toBeVisible();
});

test('a shopper who refuses the camera is told how to allow it, and can still choose a photo', async ({
  shop,
  context,
}) => {
  // An empty list grants nothing, so the browser refuses the camera at once instead of asking.
  await context.grantPermissions([]);
  await openSheet(shop);
  await button(shop, /^Camera/).tap();
  await expect(shop.page.getByText('You need to give permission')).toBeVisible();
  await button(shop, 'Okay').tap();
  await give(shop, button(shop, 'Gallery'), upright());
  await expect(button(shop, 'skirt')).toBeVisible();
});
