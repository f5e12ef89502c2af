/*
 * Drives the app through the Profile tab and what hangs on it: wishlist, viewed products, orders,
 * addresses, settings, signing in and out. The helpers build on one another: openSettings starts
 * from openProfile, which signs in through the shop fixture and waits for the greeting, so a test
 * begins on a page that has loaded. Tests bend the shop's answers with steer or page.route before
 * the tap that asks for them, and lift a failure before the step that should succeed.
 */
import type { Locator } from '@playwright/test';
import { button, expect, test, type Shop } from './shop';

/** A part of the Profile tab, by its title. */
const section = ({ top, page }: Shop, title: string): Locator =>
  top.locator('main > section').filter({ has: page.getByRole('heading', { name: title }) });

/**
 * Waiting for the greeting means that the account's name has arrived before a test touches the
 * tab. It expects Asha, so tests that sign in as someone else check the greeting themselves.
 */
async function openProfile(shop: Shop): Promise<void> {
  await shop.openSignedIn();
  await shop.tab('Profile').tap();
  await expect(shop.top.getByRole('heading', { name: 'Hello, Asha' })).toBeVisible();
}

async function openSettings(shop: Shop): Promise<void> {
  await openProfile(shop);
  await button(shop.top, 'Settings').tap();
  await expect(button(shop.top, 'Sign Out')).toBeVisible();
}

test('the Profile tab shows the current wishlist, and forgets viewed products that she removes', async ({
  shop,
  page,
}) => {
  await openProfile(shop);
  const { top } = shop;
  // The lookahead leaves out the button that starts with "See all", so the count is that of the
  // products. Locators are resolved anew at each use, which is why this one still serves after
  // going back and after the reload.
  const wished = section(shop, 'Your Wishlist').getByRole('button', { name: /^(?!See all)/ });
  const recent = section(shop, 'Keep shopping for');
  await expect(wished).toHaveCount(3);
  await expect(recent).toHaveCount(0);

  // Opening the product also makes it a viewed one. That is what fills the "Keep shopping for"
  // section, which was absent a moment ago.
  await wished.first().tap();
  await button(top, 'WISHLISTED').tap();
  // Until the shop has answered, the page can't be left.
  await expect(shop.toast).toHaveText('Removed from your Wishlist');
  await shop.standStill();
  await page.goBack();
  await expect(wished).toHaveCount(2);
  await expect(button(top, 'Your Wishlist 2')).toBeVisible();

  await button(recent, 'Edit').tap();
  await button(recent, /^Remove /).tap();
  // Removing the last item leaves the section open for "Undo"; it goes away on "Done". Since
  // "Undo" brings the item back, it has to be removed a second time.
  await expect(recent).toContainText('No more items to remove.');
  await button(recent, 'Undo').tap();
  await button(recent, /^Remove /).tap();
  await button(recent, 'Done').tap();
  await expect(recent).toHaveCount(0);
  // The app writes its preferences to the disk a moment later.
  await page.waitForTimeout(400);
  // The reload drops what the page held in memory, so the counts below show that both removals
  // were stored.
  await page.reload();
  await shop.tab('Profile').tap();
  await expect(wished).toHaveCount(2);
  await expect(recent).toHaveCount(0);
});

test('orders that failed to load on the Profile tab can be retried, and open from their pictures', async ({
  shop,
  page,
}) => {
  // This has to be set before the tab opens, because the orders are asked for while it loads.
  // Limiting it to one path lets the greeting appear, without which openProfile would time out.
  await shop.steer({ fail: { status: 503, path: '/user/orders' } });
  await openProfile(shop);
  const orders = section(shop, 'Your Orders');
  await expect(button(orders, 'Retry')).toBeVisible();
  await shop.steer({ fail: null });
  await button(orders, 'Retry').tap();
  await button(orders, /^Saffron/).tap();
  await expect(shop.top).toHaveAttribute('data-page', 'OrderDetailsPage');
  await shop.standStill();
  await page.goBack();
  await button(orders, 'See all').tap();
  await expect(shop.top).toHaveAttribute('data-page', 'OrderPage');
});

test('a shopper stays signed in if signing out fails, and the next one sees only their own account', async ({
  shop,
  page,
}) => {
  await openSettings(shop);
  const { top } = shop;
  await page.context().setOffline(true);
  await button(top, 'Sign Out').tap();
  await expect(shop.toast).toHaveText("You don't have an active internet connection");
  // The connection returns before the second attempt, so that the request reaches the shop and
  // meets the 500 there.
  await page.context().setOffline(false);
  await shop.steer({ fail: { status: 500, path: '/users/logout' } });
  await button(top, 'Sign Out').tap();
  // Waits for the message of the first attempt to give way. An empty toast would pass too, so the
  // proof that she is still signed in is the greeting after going back.
  await expect(shop.toast).not.toContainText('internet');
  await page.goBack();
  await expect(top.getByRole('heading', { name: 'Hello, Asha' })).toBeVisible();

  await shop.steer({ fail: null });
  await button(top, 'Settings').tap();
  await button(top, 'Sign Out').tap();
  await expect(shop.toast).toHaveText('Logged Out Successfully');
  await shop.stayGuest();
  await expect(shop.tab('Home')).toHaveAttribute('aria-current', 'page');
  await shop.tab('Login').tap();
  await expect(top).toHaveAttribute('data-page', 'SingInPage');

  // The link asks for the profile while nobody is signed in, so the form comes first, and the
  // greeting follows without a tap on the Profile tab.
  await shop.open('/?link=/profile');
  await top.getByLabel('Email', { exact: true }).fill('dev@vemrastyle.example');
  await top.getByLabel('Password', { exact: true }).fill('dev12345');
  await button(top, 'SIGN IN').tap();
  await expect(top.getByRole('heading', { name: 'Hello, Dev' })).toBeVisible();
  // Asha does have orders, so this text would be missing if hers were still shown.
  await expect(section(shop, 'Your Orders')).toContainText('You haven’t ordered anything yet!');
});

test('whoever signs out on a line that breaks is out with the next page that asks the shop', async ({
  shop,
  page,
}) => {
  await openSettings(shop);
  // One sign-out call gets lost, and the route below also blocks the request from which the app
  // could learn the outcome. Both are needed for the message that admits doubt.
  await shop.steer({ lose: { times: 1, path: '/users/logout' } });
  await page.route('**/app-bootstrap', (route) => route.abort());
  await button(shop.top, 'Sign Out').tap();
  await expect(shop.toast).toContainText("We don't know yet whether you are signed out.");
  await page.unrouteAll();
  // With the route lifted, going back lets the app ask again and find the session gone. She ended
  // it herself, so it must be reported as a sign-out and not as an expired session.
  await page.goBack();
  await expect(shop.toast).toHaveText('Logged Out Successfully');
  await shop.stayGuest();
  await expect(shop.tab('Login')).toBeVisible();
  await expect(page.getByText('Your session has expired.')).toHaveCount(0);
});

/**
 * Expects the sign-in page to be open, and returns without waiting for the result, so callers must
 * look for a sign of the new account. The exact labels keep out controls whose names merely
 * contain these words.
 */
async function signIn({ top }: Shop, email: string, password: string): Promise<void> {
  await top.getByLabel('Email', { exact: true }).fill(email);
  await top.getByLabel('Password', { exact: true }).fill(password);
  await button(top, 'SIGN IN').tap();
}

test('on a shared phone, the next shopper sees nothing of the last one, not even from a late answer', async ({
  shop,
  page,
}) => {
  const { top } = shop;
  await shop.openAsGuest();
  await shop.tab('Login').tap();
  await signIn(shop, 'asha@vemrastyle.example', 'asha1234');
  await expect(shop.tab('Profile')).toBeVisible();
  await shop.show('PDPPage', { url: '/a/b/100118' });
  await expect(button(top, 'WISHLIST')).toBeVisible();
  await page.goBack();
  await shop.tab('Profile').tap();
  // Makes sure that Asha has viewed products at all; otherwise their absence for Dev at the end
  // would prove nothing.
  await expect(section(shop, 'Keep shopping for')).toBeVisible();

  // A promise runs its callback at once, so arrive is set before anything can call it.
  let arrive!: () => void;
  const isDue = new Promise<void>((resolve) => (arrive = resolve));
  await page.route('**/profile/v1/users/41027', async (route) => {
    // The request goes out at once, while Asha is signed in, and just the answer is held back. If
    // the wait came first, the request would leave after she had signed out and might not bring
    // her data.
    const response = await route.fetch();
    await isDue;
    await route.fulfill({ response });
  });
  await button(top, 'Your Profile').tap();
  await expect(top).toHaveAttribute('data-page', 'AccountDetailPage');
  await shop.standStill();
  await page.goBack();
  await button(top, 'Settings').tap();
  await button(top, 'Sign Out').tap();
  await shop.stayGuest();
  await shop.tab('Login').tap();
  const password = top.getByLabel('Password', { exact: true });
  // The form keeps the address of the last sign-in, but the password has to be empty.
  await expect(top.getByLabel('Email', { exact: true })).toHaveValue('asha@vemrastyle.example');
  await expect(password).toHaveAttribute('placeholder', 'Enter Password');
  await expect(password).toHaveValue('');

  await signIn(shop, 'dev@vemrastyle.example', 'dev12345');
  await shop.tab('Profile').tap();
  await expect(top.getByRole('heading', { name: 'Hello, Dev' })).toBeVisible();
  arrive();
  // Gives the app time to take in Asha's late answer. Dev's greeting is already visible, so
  // without the pause the next check would pass before the answer had any effect.
  await page.waitForTimeout(500);
  await expect(top.getByRole('heading', { name: 'Hello, Dev' })).toBeVisible();
  await expect(section(shop, 'Keep shopping for')).toHaveCount(0);

  const logins = await shop
    .recorded('Segment', 'track')
    .then((events) =>
      events
        .filter(({ event }) => event === 'Login Success')
        .map(({ properties }) => (properties as { anonymousId: string }).anonymousId),
    );
  // An identifier that outlived the sign-out would appear in both logins and leave a set of one.
  expect(new Set(logins).size).toBe(2);
});

test('a session that ends on the Profile tab leads home, and "Login" leads to the sign-in page', async ({
  shop,
  page,
}) => {
  await openProfile(shop);
  // The call after this gives the app an answer from which it can learn that the session has
  // ended.
  await shop.steer({ endSession: 'all' });
  await shop.call('/velquor/v1/accounts/insights');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();
  await expect(shop.tab('Home')).toHaveAttribute('aria-current', 'page');
  await shop.tab('Login').tap();
  await expect(shop.top).toHaveAttribute('data-page', 'SingInPage');
});

test('the switch for e-mails changes only if the shop has agreed', async ({ shop }) => {
  await openSettings(shop);
  await button(shop.top, 'Email Subscription').tap();
  const wanted = shop.top.getByRole('switch');
  await expect(wanted).toHaveText('Yes');
  await wanted.tap();
  await expect(wanted).toHaveText('No');
  await shop.steer({ fail: { status: 500, path: '/newsletter' } });
  await wanted.tap();
  // The toast shows that the refusal has arrived. Checking the switch earlier could pass simply
  // because nothing had happened yet.
  await expect(shop.toast).toContainText('short break');
  await expect(wanted).toHaveText('No');
});

test('every address can be removed, the default one included', async ({ shop }) => {
  await openProfile(shop);
  await button(shop.top, 'Addresses').tap();
  const cards = shop.top.getByRole('article');
  await expect(cards).toHaveCount(4);
  await cards.first().getByRole('button', { name: 'REMOVE' }).tap();
  await expect(shop.toast).toHaveText('Your Address Removed Successfully');
  // Here first() means the card that moved up after the removal, not the one that was tapped.
  await expect(cards.first()).toContainText('3 Residency Road');
});
