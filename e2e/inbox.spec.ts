/*
 * Drives the notifications inbox from a guest's session: a tap reads a message, a swipe throws it
 * away, and the markup in a pushed title is cut down to bold and coloured text. One helper hands
 * the app a message, the other opens the inbox and returns its list items. Those items are a
 * locator, looked up afresh at each use, so the same value counts fewer messages after a removal.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from './shop';

const push = (shop: Shop, gcm_title: string) => {
  const receivedTime = new Date().toISOString();
  const message = { campaignId: 'x', isClicked: false, receivedTime, payload: { gcm_title } };
  return shop.tell({ pushMessage: message });
};

async function openInbox(shop: Shop): Promise<Locator> {
  await shop.top.getByRole('button', { name: 'Notifications' }).tap();
  await expect(shop.top.getByRole('heading', { name: 'Notifications' })).toBeVisible();
  return shop.top.getByRole('listitem');
}

test('a message is read with a tap and thrown away with a swipe', async ({ shop, page }) => {
  await shop.openAsGuest();
  const messages = await openInbox(shop);
  await expect(messages).toHaveCount(4);
  const first = messages.first();
  await expect(first.locator('[data-unread]')).toHaveCount(1);
  await first.tap();
  await expect(page.locator('[data-page=DynamicLink]')).toHaveCount(0);
  await expect(shop.top.getByRole('heading', { name: 'Notifications' })).toHaveCount(0);
  await page.goBack();
  // Going back matters here, as the mark can only be seen to be gone once the inbox is on the
  // screen again.
  await expect(first.locator('[data-unread]')).toHaveCount(0);

  // The inbox slides back into its place first.
  await expect.poll(async () => (await first.boundingBox())!.x).toBe(0);
  const finger = await shop.touch(first);
  await finger.moveBy(250, 0);
  await finger.letGo();
  await expect(messages).toHaveCount(3);

  // A flick at the end is enough, however long the finger has rested before.
  const second = await shop.touch(first);
  await second.moveBy(20, 0);
  await page.waitForTimeout(500);
  // The finger covers 140 pixels in all, well short of the 250 of the first swipe.
  await second.moveBy(120, 0, 2);
  await second.letGo();
  await expect(messages).toHaveCount(2);
});

test('a message keeps its bold and coloured words, but no links, pictures or scripts', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await push(
    shop,
    `<strong>Silk</strong><img src=x onerror="document.title='reached'"> <a href="//x">now</a>
     <span onclick="alert(1)" style="color: red; position: fixed; background: url(//x)">today</span>`,
  );
  const title = (await openInbox(shop)).first().locator('strong').locator('..');
  // The pushed title spans two source lines, so each run of white space becomes one blank before
  // the comparison.
  const html = (await title.innerHTML()).replace(/\s+/g, ' ');
  expect(html).toBe('<strong>Silk</strong> now <span style="color:red">today</span>');
  // The picture's error handler would set this title, so the title reveals whether the script ran.
  await expect(page).not.toHaveTitle('reached');
});
