/*
 * Checks when a sign-in sheet may be dismissed and when it must hold. The sheet of the first start
 * ignores swipes, outside taps, back and Escape, while the one after a reload gives way to a long
 * swipe. Positions are compared through topOf, so the tests pause until the sheet rests before
 * they measure it.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from './shop';

/**
 * The distance from the top of the viewport in pixels. The element must be visible, as there is no
 * box otherwise.
 */
const topOf = async (element: Locator) => (await element.boundingBox())!.y;

test('the first sign-in sheet stays until the shopper chooses', async ({ shop, page }) => {
  await shop.open();
  const sheet = page.getByRole('dialog');
  const guest = sheet.getByRole('button', { name: 'Browse as Guest' });
  await expect(guest).toBeInViewport({ ratio: 1 });
  await page.waitForTimeout(400);
  const resting = await topOf(sheet);

  const drag = await shop.touch(sheet);
  await drag.moveBy(0, 250);
  await drag.letGo();
  await page.touchscreen.tap(180, 60);
  await page.goBack();
  await page.keyboard.press('Escape');
  // Gives a sheet that was set moving time to leave or settle; an immediate measurement could miss
  // it.
  await page.waitForTimeout(400);
  expect(await topOf(sheet)).toBe(resting);

  await sheet.getByRole('button', { name: 'Continue with Email' }).tap();
  await expect(shop.top).toHaveAttribute('data-page', 'SignUp');
  await expect(shop.top.getByRole('textbox').first()).toBeVisible();
  // Leaving the form makes her a guest, so the sheet must not return.
  await page.goBack();
  await expect(shop.top).toHaveAttribute('data-page', 'AppHome');
  await expect(sheet).toHaveCount(0);
  await shop.tab('Menu').tap();
  await shop.tab('Home').tap();
  await expect(sheet).toHaveCount(0);
});

test('a later sign-in sheet can be swiped away', async ({ shop, page }) => {
  await shop.openAsGuest();
  await page.reload();
  const sheet = page.getByRole('dialog');
  await expect(sheet).toBeVisible();
  await page.waitForTimeout(400);
  const resting = await topOf(sheet);

  const short = await shop.touch(sheet);
  await short.moveBy(0, 60);
  // The finger went down 60 pixels, and the sheet must have followed by more than 40.
  expect(await topOf(sheet)).toBeGreaterThan(resting + 40);
  // The finger rests before it lifts, so this is a short drag and no flick. The sheet then slides
  // back, which is why its position is polled.
  await page.waitForTimeout(200);
  await short.letGo();
  await expect.poll(() => topOf(sheet)).toBe(resting);

  const long = await shop.touch(sheet);
  await long.moveBy(0, 260);
  await long.letGo();
  await expect(sheet).toHaveCount(0);
  await shop.tab('Menu').tap();
  await expect(shop.tab('Menu')).toBeVisible();
});

test('the sign-in sheet of the wishlist fits on a small phone', async ({ shop, page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await shop.openAsGuest();
  await shop.top.getByRole('button', { name: 'Wishlist' }).tap();
  const sheet = page.getByRole('dialog', { name: "Let's get personal" });
  const email = sheet.getByRole('button', { name: 'Continue with Email' });
  // A ratio of 1 demands the whole button on the 320 by 568 screen, without scrolling.
  await expect(email).toBeInViewport({ ratio: 1 });
  await email.tap();
  await expect(shop.top.getByRole('heading', { name: 'Sign In' }).first()).toBeVisible();
  await page.goBack();
  await expect(shop.tab('Menu')).toBeVisible();
  await expect(sheet).toHaveCount(0);
});
