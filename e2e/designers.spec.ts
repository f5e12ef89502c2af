/*
 * Covers the directory of designers: finding one by letter or search, following with the star, and
 * filtering. Tests enter through openDirectory and read whether a designer is followed from
 * `aria-pressed` on her star. The directory stays beneath the pages opened from it, so several
 * checks go back and expect it to have kept its place or learned what changed meanwhile. Where
 * nothing may be sent, recording starts before the tap, and the visible result is awaited before
 * the record is read.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from './shop';

/**
 * Without `exact`, a name would also match the longer names that contain it.
 */
const star = (shop: Shop, name: string): Locator =>
  shop.top.getByRole('button', { name: `Follow ${name}`, exact: true });
const strip = (shop: Shop): Locator => shop.top.getByRole('navigation', { name: 'Letters' });
/**
 * `exact` matters most here, as "A" would otherwise match any button in the strip with an "a" in
 * its name.
 */
const letter = (shop: Shop, name: string): Locator =>
  strip(shop).getByRole('button', { name, exact: true });
const tab = (shop: Shop, name: string): Locator => shop.top.getByRole('tab', { name });

async function openDirectory(shop: Shop): Promise<void> {
  await shop.tab('Menu').tap();
  await shop.top.getByRole('button', { name: 'Designers', exact: true }).first().tap();
  await expect(star(shop, 'Aangan Home')).toBeVisible();
}

test('one of six hundred designers is found by her letter, or by how her name begins', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await openDirectory(shop);
  // The height of one letter serves as the step along the strip.
  const first = (await letter(shop, 'A').boundingBox())!;
  const finger = await shop.touch(letter(shop, 'A'), { x: 18, y: 8 });
  // Counting A as 0, S is 18 letters further down. The 8 steps after that reach 26, one past Z,
  // where "0-9" stands.
  await finger.moveBy(0, first.height * 18);
  await expect(star(shop, 'Saanjh Atelier')).toBeInViewport();
  await finger.moveBy(0, first.height * 8);
  await finger.letGo();
  await expect(star(shop, '101 Threads of Rovanth')).toBeInViewport();
  // The list is long, but only part of it may be in the page at once.
  expect(await shop.top.getByRole('button', { name: /^Follow/ }).count()).toBeLessThan(120);
  const latest = async () => (await shop.recorded('Segment', 'track')).at(-1);
  // The finger passed many letters, so only the last event is compared, and it must name the place
  // where the finger was lifted. toMatchObject allows further properties.
  await expect.poll(latest).toMatchObject({
    event: 'Designer Start alphabet on scroll clicked',
    properties: { event_category: 'Designer Catalog', event_label: '0-9' },
  });

  await shop.top.getByPlaceholder('Search for designers').fill('SU');
  // Reading the names below doesn't wait for anything, so the result of the search has to be on
  // the page first.
  await expect(shop.top.getByRole('heading', { name: 'S', exact: true })).toBeVisible();
  const found = await shop.top.getByRole('button', { name: /^Follow/ }).allInnerTexts();
  expect(found.length).toBeGreaterThan(3);
  const sui = shop.top.getByRole('button', { name: 'Sui Studio', exact: true });
  // An open keyboard leaves her name right above the tabs, where the filter has its place.
  const { y, height } = (await sui.boundingBox())!;
  // A name at 400 that is 44 high gives a screen of 500, with 56 left beneath it. The width
  // doesn't matter to the check.
  await page.setViewportSize({ width: 360, height: Math.ceil(y + height + 56) });
  await sui.tap();
  await expect(shop.top).toHaveAttribute('data-page', 'PLPDesignView');
  await expect(shop.top.getByRole('article').first()).toContainText('Sui Studio');
  await page.goBack();
  await page.context().setOffline(true);
  await expect(shop.top.getByText('You are offline.')).toBeVisible();
  await page.context().setOffline(false);
  // Coming back and losing the connection must both leave the list where she was.
  await expect(star(shop, 'Sui Studio')).toBeInViewport();
});

test('a guest who taps a star is asked to sign in, and nothing is sent', async ({ shop, page }) => {
  await shop.openAsGuest();
  await openDirectory(shop);
  const calls = shop.watchRequests('/designers/follow');
  await star(shop, 'Aangan Home').tap();
  // The dialog shows that the tap has been dealt with, so an empty record means that no call was
  // made for it.
  await expect(page.getByRole('dialog', { name: "Let's get personal" })).toBeVisible();
  expect(calls).toEqual([]);
});

test('the directory shows whom a guest follows once she has signed in on another page', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await openDirectory(shop);
  await shop.top.getByPlaceholder('Search for designers').fill('ilaira');
  await expect(star(shop, 'Ilaira')).toHaveAttribute('aria-pressed', 'false');
  await shop.top.getByRole('button', { name: 'Ilaira', exact: true }).tap();
  // The wishlist is just a way to be asked to sign in somewhere other than the directory.
  await shop.top
    .getByRole('button', { name: /^Wishlist: / })
    .first()
    .tap();
  await page.getByRole('button', { name: 'Continue with Email' }).tap();
  await shop.top.getByLabel('Email', { exact: true }).fill('asha@vemrastyle.example');
  await shop.top.getByLabel('Password', { exact: true }).fill('asha1234');
  await shop.top.getByRole('button', { name: 'SIGN IN', exact: true }).tap();
  // The wish from before signing in is carried out afterwards. Waiting for its toast makes sure
  // that she is signed in before going back.
  await expect(shop.toast).toHaveText('Added to your Wishlist');
  await page.goBack();
  // This account already follows the designer. The star was drawn for a guest, so it has to change
  // without the directory being opened anew.
  await expect(star(shop, 'Ilaira')).toHaveAttribute('aria-pressed', 'true');
});

test('designers followed with two quick taps are both under MY DESIGNER, until she unfollows them', async ({
  shop,
}) => {
  await shop.openSignedIn('dev@vemrastyle.example');
  await openDirectory(shop);
  await shop.standStill();
  await shop.tapFast(star(shop, 'Aangan Home'));
  // Nothing is awaited between the two stars, so the calls may overlap. Neither answer may undo
  // the other's star.
  await shop.tapFast(star(shop, 'Aarohi Elsmoor'));
  await expect(star(shop, 'Aangan Home')).toHaveAttribute('aria-pressed', 'true');
  await expect(star(shop, 'Aarohi Elsmoor')).toHaveAttribute('aria-pressed', 'true');
  await tab(shop, 'MY DESIGNER').tap();
  const mine = shop.top.getByRole('tabpanel', { name: 'MY DESIGNER' });
  // A star keeps the name "Follow" when pressed, so this finds the designers already followed.
  const followed = mine.getByRole('button', { name: /^Follow/ });
  await expect(followed).toHaveCount(2);
  await followed.first().tap();
  await expect(followed).toHaveCount(1);
  // The first has left the list by now, so `first` means the other designer.
  await followed.first().tap();
  await expect(mine.getByText('NO DESIGNERS FOUND')).toBeVisible();
  await tab(shop, 'ALL').tap();
  await expect(star(shop, 'Aangan Home')).toHaveAttribute('aria-pressed', 'false');
});

test('the filter lists only designers who make what was ticked', async ({ shop, page }) => {
  await shop.openAsGuest();
  await openDirectory(shop);
  const filter = shop.top.getByRole('button', { name: 'Filter' });
  await filter.tap();
  await page.getByLabel('Jewellery').tap();
  await page.getByRole('button', { name: 'APPLY' }).tap();
  // openDirectory saw this designer, so her absence shows that the filter has worked.
  await expect(star(shop, 'Aangan Home')).toHaveCount(0);
  await expect(star(shop, 'Alka Ostervane')).toBeVisible();

  // Recording starts after the first APPLY. Confirming the same choice again must not load the
  // directory.
  const loads = shop.watchRequests('/designers');
  await filter.tap();
  await expect(page.getByLabel('Jewellery')).toBeChecked();
  await page.getByRole('button', { name: 'APPLY' }).tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(loads).toEqual([]);
});
