/*
 * These tests drive the app through its ways of signing in, signing up and renewing a password,
 * and check the toast, the page that ends up on top and what the app remembers afterwards. The
 * helpers act on the topmost page, so a test first opens a page and waits for it before it fills
 * fields. Codes and links come from the mails that the sandbox keeps, which lets a test follow a
 * mail without an inbox. Toasts are recorded inside the page in an array on the window, so the
 * watcher has to be started before the array is read. The last test gathers console lines,
 * addresses, recorded events and browser storage into one text and searches it for secrets.
 */
import type { Page } from '@playwright/test';
import { button, expect, test, type Shop } from './shop';

const ASHA = 'asha@vemrastyle.example';
const CODE = '012345';

/** Opens a page of the app above the one on screen. */
async function open(shop: Shop, kind: string, props: object = {}): Promise<void> {
  await shop.show(kind, props);
  // Fields and buttons are looked up in the topmost page. Without this wait, the next step could
  // still act on the page below.
  await expect(shop.top).toHaveAttribute('data-page', kind);
}

/**
 * The match is exact because a loose one ignores case and accepts parts of a label: "Password"
 * would also find "Show password" or "New Password".
 */
const field = (shop: Shop, name: string) => shop.top.getByLabel(name, { exact: true });

async function signIn(shop: Shop, email: string, password: string): Promise<void> {
  await field(shop, 'Email').fill(email);
  await field(shop, 'Password').fill(password);
  await button(shop, 'SIGN IN').tap();
}

/** The code or the link of the latest mail that has one. */
async function mailed(page: Page, what: 'code' | 'link'): Promise<string> {
  // The mails are read once, without waiting, so a caller first waits for a sign on screen that
  // the mail was asked for. The first match is taken, which relies on the newest mail being at the
  // front. If no mail has the wanted entry, the lookup throws and the test fails.
  const { mails } = await (await page.request.get('/sandbox/switches')).json();
  return mails.find((mail: Record<string, string>) => mail[what])[what];
}

async function toastsWith(page: Page): Promise<string[]> {
  // The array lives on the window of the current document, so it is gone after a reload.
  return page.evaluate(() => (window as unknown as { toasts: string[] }).toasts);
}

/** Remembers every toast that is shown from now on. */
const watchToasts = (page: Page) =>
  page.evaluate(() => {
    const toasts: string[] = [];
    Object.assign(window, { toasts });
    const host = document.querySelector('[role=status]')!;
    // An observer also catches toasts that come and go between two checks of a test. The callback
    // runs when children are added or removed, and an emptied host has no text, so the removal of
    // a toast adds nothing.
    new MutationObserver(() => host.textContent && toasts.push(host.textContent)).observe(host, {
      childList: true,
    });
  });

test('signing in from the bag leads back to it, and later works without typing the password', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await watchToasts(page);
  await open(shop, 'SingInPage', { fromCart: true });
  await button(shop, 'SIGN IN').tap();
  await expect(shop.top.getByRole('alert')).toHaveText("Field can't be Empty");

  await signIn(shop, ASHA, 'wrong');
  await expect(shop.toast).toHaveText(/do not match/);
  // A refused sign-in keeps both entries, so the shopper can correct them instead of typing
  // everything again.
  await expect(field(shop, 'Email')).toHaveValue(ASHA);
  await expect(field(shop, 'Password')).toHaveValue('wrong');

  await signIn(shop, ASHA, 'asha1234');
  await expect(shop.top).toHaveAttribute('data-page', 'ShoppingBagPage');
  await expect(shop.toast).toHaveText('Login Successful');
  // A second toast might come late. The pause gives it time to be recorded before the count is
  // checked.
  await page.waitForTimeout(1500);
  expect((await toastsWith(page)).filter((text) => text === 'Login Successful')).toHaveLength(1);
  // One step back from the bag must reach a page with the tabs, not the finished sign-in form.
  await page.goBack();
  await expect(shop.tab('Profile')).toBeVisible();

  // After a new start, the app still knows her password. It signs her in, but nobody can read it or
  // use it with another address.
  await page.reload();
  await expect(shop.tab('Profile')).toBeVisible();
  await open(shop, 'SingInPage');
  const password = field(shop, 'Password');
  await expect(password).toHaveAttribute('placeholder', '••••••••');
  // The dots are only a placeholder. The value stays empty, so the remembered password can't be
  // read from the field, and there is no button to reveal it.
  await expect(password).toHaveValue('');
  await expect(button(shop, 'Show password')).toHaveCount(0);
  // With another address the remembered password no longer counts: the button to show a password
  // returns, and an empty field is an error again.
  await field(shop, 'Email').fill('dev@vemrastyle.example');
  await expect(button(shop, 'Show password')).toBeVisible();
  await button(shop, 'SIGN IN').tap();
  await expect(shop.top.getByRole('alert').last()).toHaveText("Field can't be Empty");
  // Typing the first address again makes the remembered password usable, still with nothing typed
  // into the password field.
  await field(shop, 'Email').fill(ASHA);
  await button(shop, 'SIGN IN').tap();
  await expect(shop.toast).toHaveText('Login Successful');
});

test('a one-time code signs in; it can be corrected, pasted, and sent again after a minute', async ({
  shop,
  page,
}) => {
  // The clock has to be installed before the app loads, so that the countdown of the sheet uses
  // the controlled timers.
  await page.clock.install();
  await shop.openAsGuest();
  await open(shop, 'SingInPage', { fromPage: 'fromHome' });
  await button(shop, 'Login With OTP').tap();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByLabel('Email')).toBeFocused();
  // Keys go to whatever has the focus, hence the check before this line. The space after the
  // address must not stop the code from being requested.
  await page.keyboard.type(`${ASHA} `);
  await sheet.getByRole('button', { name: 'Get OTP' }).tap();

  const boxes = sheet.getByRole('textbox');
  await expect(boxes).toHaveCount(6);
  await expect(boxes.first()).toBeFocused();
  // Five digits are one too few. The sheet itself has to refuse them, so the list of requests must
  // still be empty after the tap on VERIFY.
  const asked = shop.watchRequests('/otp-verify');
  await page.keyboard.type('01234');
  await sheet.getByRole('button', { name: 'VERIFY' }).tap();
  await expect(shop.toast).toHaveText('Invalid OTP');
  await expect(boxes.first()).toHaveValue('');
  expect(asked).toEqual([]);

  // Nothing is tapped before typing, so the emptied boxes must have the focus again. Three digits
  // fill boxes 0 to 2, Backspace empties box 2, and four more digits fill boxes 2 to 5. That makes
  // a complete but wrong code, which is then refused with another message.
  await page.keyboard.type('999');
  await page.keyboard.press('Backspace');
  await expect(boxes.nth(2)).toHaveValue('');
  await page.keyboard.type('9999');
  await sheet.getByRole('button', { name: 'VERIFY' }).tap();
  await expect(shop.toast).toHaveText(/code is not right/);
  await expect(boxes.first()).toBeFocused();

  await expect(sheet.getByText('Resend OTP in')).toBeVisible();
  // After 50 seconds the button must still be missing; 13 more make 63, just past the minute. The
  // gap before the minute leaves room for the real time that the test itself takes.
  await page.clock.runFor(50_000);
  await expect(sheet.getByRole('button', { name: 'Resend OTP' })).toHaveCount(0);
  await page.clock.runFor(13_000);
  await sheet.getByRole('button', { name: 'Resend OTP' }).tap();
  await expect(sheet.getByText('Resend OTP in')).toBeVisible();

  await boxes.first().focus();
  // The paste event is built in the page and sent to the focused box, so the test doesn't depend
  // on the clipboard of the machine. It is cancelable, as a real one is, so that the app can take
  // over the text.
  await page.evaluate(
    (text) => {
      const clipboardData = new DataTransfer();
      clipboardData.setData('text/plain', text);
      document.activeElement!.dispatchEvent(
        new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }),
      );
    },
    `${CODE.slice(0, 3)} ${CODE.slice(3)}`,
  );
  // The pasted text is "012 345". If the space took up a box, the last one would hold 4 instead of
  // 5.
  await expect(boxes.last()).toHaveValue('5');
  await sheet.getByRole('button', { name: 'VERIFY' }).tap();
  await expect(shop.tab('Profile')).toBeVisible();
  await expect(sheet).toHaveCount(0);
});

test('a cancelled Google sign-in changes nothing, and the next one works', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  // A guest who asks for the wishlist gets the sign-in sheet first. After signing in she must land
  // on the wishlist, not merely back where she was.
  await shop.top.getByRole('button', { name: 'Wishlist' }).tap();
  const sheet = page.getByRole('dialog', { name: "Let's get personal" });
  // The account picker is in a frame of its own, which locators of the page don't look into.
  const google = page.frameLocator('[title="Google accounts"]');
  await sheet.getByRole('button', { name: 'Continue with Google' }).tap();
  await google.getByRole('button', { name: 'Cancel' }).tap();
  await expect(shop.toast).toHaveText('Google Login Failed');
  await expect(shop.tab('Login')).toBeVisible();

  // The same sheet is used again, so cancelling must leave it open and ready for another try.
  await sheet.getByRole('button', { name: 'Continue with Google' }).tap();
  await google.getByRole('button', { name: 'Noor Khanna' }).tap();
  await expect(shop.top).toHaveAttribute('data-page', 'WishlistDesignPage');
  await expect(sheet).toHaveCount(0);
  await page.goBack();
  await expect(shop.tab('Profile')).toBeVisible();
});

test('a sign-up asks for the code from the mail, and returns to the product where it began', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await open(shop, 'PDPPage', { url: '/a/b/1' });
  await open(shop, 'SingInPage', { redirectRoute: 'route-back-to-product' });
  await button(shop, 'Sign Up').tap();
  await expect(shop.top).toHaveAttribute('data-page', 'SignUp');
  await field(shop, 'Email').fill('meera@shop.example');
  // This password has no capital letter. The unmet rule has to be scrolled into view, which is a
  // stricter check than being visible somewhere on the page.
  await field(shop, 'Password').fill('silk#2024');
  await button(shop, 'Sign Up').tap();
  await expect(shop.top.getByText('Has uppercase letter')).toBeInViewport();

  // The only small letter here is "é", so the form must accept letters beyond a to z.
  await field(shop, 'Password').fill('SILK#2024é');
  await button(shop, 'Sign Up').tap();
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('meera@shop.example');
  // The code is typed without tapping a box, so the sheet must have put the focus there itself.
  await page.keyboard.type(await mailed(page, 'code'));
  await sheet.getByRole('button', { name: 'VERIFY' }).tap();
  await expect(shop.toast).toHaveText('Registration Successful');
  await expect(shop.top).toHaveAttribute('data-page', 'PDPPage');
  // Pages below the top one stay in the document. Counting them shows that neither form is left
  // for the shopper to come back to.
  await expect(page.locator('[data-page=SingInPage], [data-page=SignUp]')).toHaveCount(0);
});

test('a shopper who leaves the sign-up as a guest comes home and is not asked again', async ({
  shop,
  page,
}) => {
  await shop.open();
  await page.getByRole('button', { name: 'Continue with Email' }).tap();
  await button(shop, 'Browse as Guest').tap();
  await expect(shop.tab('Login')).toBeVisible();
  // A check for absence passes at once, so the pause gives a second prompt the time to appear.
  await page.waitForTimeout(2500);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a forgotten password is replaced through the link of the mail', async ({ shop, page }) => {
  await shop.openAsGuest();
  await open(shop, 'SingInPage', { fromPage: 'fromHome' });
  await field(shop, 'Email').fill(ASHA);
  await button(shop, 'Forgot Password?').tap();
  await expect(field(shop, 'Email')).toHaveValue(ASHA);
  await button(shop, 'SEND LINK').tap();
  await expect(button(shop, 'Resend Link')).toBeDisabled();
  await button(shop, 'CONTINUE TO LOG IN').tap();
  await expect(shop.top).toHaveAttribute('data-page', 'SingInPage');

  await shop.tell({ openLink: `/reset-password?id=41027&key=expired` });
  // The second entry equals the first unless a test wants a mismatch. The page has to come to rest
  // before the fields are filled.
  const choose = async (password: string, again = password) => {
    await shop.standStill();
    await field(shop, 'New Password').fill(password);
    await field(shop, 'Confirm Password').fill(again);
    await button(shop, 'CONFIRM').tap();
  };
  await choose('Eté€#2024', 'Eté€#2025');
  await expect(shop.toast).toHaveText('The passwords you entered do not match');
  await choose('Eté€#2024');
  await expect(shop.toast).toHaveText('Password Reset Link Expired or Invalid');

  // Only the sign-in call fails, so the reset itself succeeds and the automatic sign-in after it
  // doesn't. The shopper must then be told that the new password counts.
  await shop.steer({ fail: { status: 503, path: '/users/login' } });
  await shop.tell({ openLink: await mailed(page, 'link') });
  await expect(field(shop, 'New Password')).toHaveValue('');
  await choose('Eté€#2024');
  await expect(shop.toast).toHaveText('Password reset successful. Please login to continue');
  await shop.steer({ fail: null });
  // Nothing is typed before this tap, so the form must already have the address and the new
  // password at hand.
  await button(shop, 'SIGN IN').tap();
  await expect(shop.tab('Profile')).toBeVisible();

  await open(shop, 'ForgotPassword', { initialEmail: ASHA });
  await button(shop, 'SEND LINK').tap();
  // This shows that the second mail has been requested. Read too early, the mails would still give
  // the link that was used above.
  await expect(button(shop, 'CONTINUE TO LOG IN')).toBeVisible();
  await shop.tell({ openLink: await mailed(page, 'link') });
  await choose('Linen#2024');
  await expect(shop.toast).toHaveText('Login Successful');
  await expect(shop.tab('Profile')).toBeVisible();
});

test('after a changed password the sign-in form is empty', async ({ shop }) => {
  await shop.openSignedIn();
  await open(shop, 'SingInPage', { fromPage: 'fromHome' });
  // Signing in through the form is what makes the app remember a password, and this test needs
  // such a memory to show that it is dropped.
  await signIn(shop, ASHA, 'asha1234');
  await expect(shop.toast).toHaveText('Login Successful');

  await open(shop, 'ChangePasswordPage');
  await field(shop, 'Old Password').fill('asha123');
  await field(shop, 'New Password').fill('Linen#2024');
  await field(shop, 'Confirm Password').fill('Linen#2024');
  await button(shop, 'Change Password').tap();
  await expect(shop.toast).toHaveText('That is not your current password.');
  // Only the wrong field is filled again, so the new password and its confirmation must have
  // survived the refusal.
  await field(shop, 'Old Password').fill('asha1234');
  await button(shop, 'Change Password').tap();
  await expect(shop.toast).toHaveText('Password Changed Successfully');
  await expect(shop.top).toHaveAttribute('data-page', 'AppHome');

  for (const start of ['now', 'after the next start']) {
    if (start !== 'now') await shop.open();
    await expect(shop.tab('Profile')).toBeVisible();
    await open(shop, 'SingInPage', { fromPage: 'fromHome' });
    await expect(button(shop, 'SIGN IN')).toBeVisible();
    // The values below are read once, without retries. The pause gives a late prefill the chance
    // to show up.
    await shop.page.waitForTimeout(300);
    // The name of the round is compared along with the value, so a failure tells which of the two
    // starts it belongs to.
    expect([start, await field(shop, 'Email').inputValue()]).toEqual([start, '']);
    expect(await field(shop, 'Password').inputValue()).toBe('');
  }
});

test('passwords and one-time codes reach nobody but the shop', async ({ shop, page }) => {
  const seen: string[] = [];
  // The listeners are attached before the app opens, so its start is covered too. Of each request
  // only the address is kept, not the body, in which the shop may receive a password.
  page.on('console', (line) => seen.push(line.text()));
  page.on('request', (request) => seen.push(request.url()));
  page.on('framenavigated', (frame) => seen.push(frame.url()));
  await shop.openAsGuest();
  await open(shop, 'SingInPage', { fromPage: 'fromHome' });
  await signIn(shop, ASHA, 'Wr0ng&Secret');
  await expect(shop.toast).toHaveText(/do not match/);
  await shop.steer({ fail: { status: 502, html: true, path: '/users/login' } });
  await button(shop, 'SIGN IN').tap();
  await expect(shop.toast).toHaveText(/Something Went Wrong/);
  await shop.steer({ fail: null });
  await button(shop, 'Login With OTP').tap();
  await page.getByRole('dialog').getByRole('textbox').first().focus();
  await page.keyboard.type(CODE);
  await page.getByRole('button', { name: 'VERIFY' }).tap();
  const recorded = async () => JSON.stringify(await shop.recorded());
  // Events may be recorded a little after the sign-in, so this polls. It also proves that the code
  // was accepted and really went through the app.
  await expect.poll(recorded).toContain('Login Success');

  seen.push(await recorded(), page.url());
  seen.push(await page.evaluate(allThatIsStored));
  const everything = seen.join('\n');
  // Every run stores this key. If it is missing, the test has looked at nothing.
  expect(everything).toContain('XTrailId');
  // The password is searched for in Base64 as well, since a simple encoding would otherwise hide
  // it from the search.
  for (const secret of ['Wr0ng&Secret', btoa('Wr0ng&Secret'), CODE]) {
    expect(everything).not.toContain(secret);
  }
  // The code as a number. A time in milliseconds may have the same digits inside.
  expect(everything).not.toMatch(/\b12345\b/);
});

/** Runs in the page: all that the browser stores for the app. Encrypted entries stay encrypted. */
async function allThatIsStored(): Promise<string> {
  // The function is sent to the browser as text, so it can use only what it defines itself and
  // what the page offers.
  const found: unknown[] = [{ ...localStorage }, { ...sessionStorage }, history.state];
  const read = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve) => {
      request.addEventListener('success', () => resolve(request.result));
    });
  for (const { name } of await indexedDB.databases()) {
    const database = await read(indexedDB.open(name!));
    for (const storeName of database.objectStoreNames) {
      const store = database.transaction(storeName).objectStore(storeName);
      // Both requests are made before anything is awaited. A transaction closes by itself once it
      // has no request left, so a request made after an await could come too late.
      const [keys, values] = await Promise.all([read(store.getAllKeys()), read(store.getAll())]);
      // JSON turns a buffer into an empty object. Each byte becomes one character instead, so that
      // readable text inside the buffer can be found.
      const plain = (value: { data?: ArrayBuffer }) =>
        value?.data ? String.fromCharCode(...new Uint8Array(value.data)) : value;
      found.push(keys, values.map(plain));
    }
    database.close();
  }
  return JSON.stringify(found);
}
