/*
 * These tests open the wallet and the loyalty points by a link and check the amounts, the history
 * and the way back. The gift card test enters a wrong PIN and then the right one, and counts the
 * calls to make sure that a double tap redeems the card once.
 */
import { expect, test } from './shop';

const ASHA = 'asha@vemrastyle.example';

test('a gift card opened by a link becomes credit, and the wallet’s history lists it', async ({
  shop,
}) => {
  const asked = shop.watchRequests('/gift-card/');
  await shop.openSignedIn(ASHA, '/?link=/user/wallet?gcNo=6042118002000021');
  const { top } = shop;
  const sheet = shop.page.getByRole('dialog', { name: 'Add Gift Card Details' });
  // The number is taken from the link and shown in groups of four digits. Only the PIN is left to
  // enter.
  await expect(sheet.getByLabel('Gift Card Number')).toHaveValue('6042 1180 0200 0021');
  const pin = sheet.getByLabel('Gift Card Pin');
  const add = sheet.getByRole('button', { name: 'Add to Credit' });
  await pin.fill('1111');
  await add.tap();
  await expect(shop.toast).toContainText('check its number and PIN');
  await expect(pin).toHaveValue('1111');
  await pin.fill('0246');
  // The second click must not send the card again. With the refused PIN before it, that makes two
  // calls in all.
  await add.dblclick();
  await expect(shop.toast).toHaveText('The gift card is now part of your credit.');
  await expect(sheet).toHaveCount(0);
  expect(asked).toHaveLength(2);

  // The card adds 2,000 to a credit of 250.
  await expect(top.getByText('₹2,250')).toBeVisible();
  await top.getByRole('tab', { name: 'Vemra Credit (Gift: ₹2,000)' }).tap();
  const rows = top.getByRole('row');
  // Row 0 is the heading. The text joins two cells: the amount "+ 2000" and the balance "2250"
  // after it.
  await expect(rows.nth(1)).toContainText('Credit+ 20002250');
  // The history goes back two years, but only the rows near the screen are drawn.
  const oldest = top.getByText('How to redeem wallet');
  await oldest.scrollIntoViewIfNeeded();
  // The oldest entry adds 150 to nothing, so the amount and the balance are the same.
  await expect(rows.last()).toContainText('+ 150150');
  expect(await rows.count()).toBeLessThan(90);

  await top.getByRole('button', { name: 'Back' }).tap();
  // The wallet was the first page opened, yet going back must lead to the home page and not out of
  // the app.
  await expect(shop.tab('Home')).toBeVisible();
});

test('the page of loyalty points shows their worth, their history and their terms', async ({
  shop,
  page,
}) => {
  await shop.openSignedIn(ASHA, '/?link=/user/loyalty-points');
  const { top } = shop;
  await expect(top.getByRole('heading', { name: 'Vemra Loyalty Points (8202)' })).toBeVisible();
  // Ten points are worth one rupee, and the rest is dropped: 8202 points give 820.
  await expect(top.getByText('₹820', { exact: true })).toBeVisible();
  await top.getByRole('button', { name: 'T&C apply' }).tap();
  await expect(top.getByRole('heading', { name: 'Loyalty and Referral T&C' })).toBeVisible();
  // The page comes to rest before the test goes back, so that the step back doesn't fall into the
  // change of pages.
  await shop.standStill();
  await page.goBack();
  await top.getByRole('button', { name: 'Contact Us' }).tap();
  await expect(top.getByRole('heading', { name: 'Contact Us' })).toBeVisible();
  await shop.standStill();
  await page.goBack();
  await expect(top.getByText('Tier Change History')).toBeVisible();
  await shop.standStill();
  await page.goBack();
  await expect(shop.tab('Home')).toBeVisible();
});
