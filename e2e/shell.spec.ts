/*
 * Walks through the frame around the pages: the tabs, the back button, and the questions asked at
 * the start. The first two tests follow navigation from the home tab, and the others steer the
 * country before opening the app, so that the location question appears. Where something must not
 * appear, a fixed wait comes first, because a check for absence would pass at once.
 */
import { expect, test } from './shop';

test('tabs keep their place, and back leads to the last page, then home, then out of the app', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  const list = page.locator('[data-page=HomePage] main');
  const place = () => list.evaluate(({ scrollTop }) => scrollTop);
  // The list is short until its blocks are there.
  await expect(async () => {
    await list.evaluate((element) => element.scrollTo(0, 900));
    expect(await place()).toBe(900);
  }).toPass();
  await page.waitForTimeout(500);
  // Read again after the pause, since late blocks may shift the list. It must be well above 0, or
  // a list that jumped back to the top would pass the later comparisons.
  const before = await place();
  expect(before).toBeGreaterThan(500);

  // Watches until the end of the walk: returning to the home tab must not load its content again.
  const asked = shop.watchRequests('/velquor/v1/home');
  await shop.tab('Home').tap();
  await expect(shop.toast).toHaveText('You are on Home Page');
  await shop.tab('Search').tap();
  await expect(shop.top.getByRole('searchbox')).toBeVisible();
  await shop.tab('Menu').tap();
  await shop.top.getByRole('button', { name: 'Notifications' }).tap();
  await expect(page.locator('[data-page=NotificationPage]')).toBeVisible();
  await page.goBack();
  await expect(shop.tab('Menu')).toHaveAttribute('aria-current', 'page');
  // The tabs were visited as Home, Search, Menu, yet back from Menu leads to Home and skips
  // Search.
  await page.goBack();
  await expect(shop.tab('Home')).toHaveAttribute('aria-current', 'page');
  expect(await place()).toBe(before);

  await shop.top.getByRole('button', { name: 'Notifications' }).tap();
  await shop.tab('Menu').tap();
  await expect(shop.tab('Menu')).toHaveAttribute('aria-current', 'page');
  await shop.top.getByRole('button', { name: 'Notifications' }).tap();
  // Tapping a tab must also remove the notifications page opened above it, so none is left in the
  // document.
  await shop.tab('Home').tap();
  await expect(shop.tab('Home')).toHaveAttribute('aria-current', 'page');
  await expect(page.locator('[data-page=NotificationPage]')).toHaveCount(0);
  expect(await place()).toBe(before);
  expect(asked).toEqual([]);

  // From the home tab, back leaves the app for the blank page the browser started on.
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a guest who taps Login gets the sign-in page, and back returns to her tab', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await shop.tab('Login').tap();
  await expect(shop.top.getByRole('heading', { name: 'Sign In' })).toBeVisible();
  await page.goBack();
  await expect(shop.tab('Home')).toHaveAttribute('aria-current', 'page');
});

const AMERICA = 223;

test('a shopper outside the chosen country is asked once whether to change it, and "Yes" does', async ({
  shop,
  page,
}) => {
  await shop.steer({ country: AMERICA });
  await shop.open();
  const question = page.getByRole('dialog').filter({ hasText: 'Change in Location' });
  await expect(question).toBeVisible();
  // Agreeing makes the app fetch its start data again. The wait is set up before the tap so that a
  // quick request is not missed.
  const restart = page.waitForRequest('**/app-bootstrap');
  await question.getByRole('button', { name: 'Yes' }).tap();
  await restart;
  // Exactly one home page: the restart must replace the old one, not put a second on top.
  await expect(page.locator('[data-page=AppHome]')).toHaveCount(1);
  await page.waitForTimeout(1500);
  await expect(question).toHaveCount(0);
  // The call goes through the app's own client, so its headers show which country and currency the
  // app uses after "Yes".
  const sent = page.waitForRequest((request) => request.url().includes('/velquor/v1/'));
  await shop.call('/velquor/v1/accounts/insights');
  expect((await sent).headers()).toMatchObject({
    'x-country-code': 'IN',
    'x-currency-code': 'INR',
  });
});

test('the start asks one question at a time: update, country, sign-in', async ({
  shop,
  page,
  context,
}) => {
  await shop.steer({ country: AMERICA });
  await shop.open('/?update=refused');
  const question = page.getByRole('dialog');
  await expect(question).toContainText('Get more with the new update');
  // Three seconds for the other questions to push in; one dialog must still be all there is.
  await page.waitForTimeout(3000);
  await expect(question).toHaveCount(1);
  await question.getByRole('button', { name: 'Later' }).tap();

  await expect(question).toContainText('Change in Location');
  // Offline, "Yes" cannot take effect: the toast explains it and the question stays open for
  // another answer.
  await context.setOffline(true);
  await question.getByRole('button', { name: 'Yes' }).tap();
  await expect(shop.toast).toContainText("You don't have an active internet connection");
  await context.setOffline(false);
  await expect(question).toHaveCount(1);
  await question.getByRole('button', { name: 'No' }).tap();
  // This clicks "Browse as Guest", so it succeeds once the sign-in sheet has followed as the third
  // question.
  await shop.stayGuest();
});

test('after "No" to another country, she is not asked again until the next start', async ({
  shop,
  page,
}) => {
  await shop.steer({ country: AMERICA });
  await shop.open();
  const question = page.getByRole('dialog').filter({ hasText: 'Change in Location' });
  await question.getByRole('button', { name: 'No' }).tap();
  await expect(question).toHaveCount(0);
  await shop.stayGuest();
  await shop.top.getByRole('button', { name: 'Notifications' }).tap();
  await shop.tab('Menu').tap();
  await page.waitForTimeout(1500);
  await expect(question).toHaveCount(0);
});
