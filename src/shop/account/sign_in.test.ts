/*
 * Runs sign-in, registration, one-time codes, password and profile changes and account deletion
 * against a test backend, and checks what the shopper reads, what is sent and what stays stored. A
 * test sets the reply with `answer`, or through `sent` where it depends on the URL or where
 * something must happen while a request is under way. It then calls a provider and looks at the
 * result, `currentShopper`, the preferences, the toast or the recorded events. Tests that need a
 * signed-in shopper put her into `currentShopper` first. The clock is moved by hand, so slow
 * replies take no real time.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome } from '@/shop/navigation/pages';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { googleSignIn } from '@/platform/google_sign_in';
import { recordedCalls } from '@/platform/services/recorder';
import { testBackend } from '@/test_backend';
import { LoginProvider } from './login_provider';
import { BagCount } from '@/shop/shopper/bag_count';
import { logoutAndForget, logoutUser } from './logout_user';
import { rememberedSignIn } from './remembered_sign_in';
import { segment } from '@/platform/services/segment';
import { ProfileProvider } from './profile_provider';

const { sent, answer, toast } = testBackend();
/**
 * One navigator serves the tests that need a page; the test with the guest reads from it which
 * page has been opened.
 */
const context = new AppNavigator(AppHome(), () => AppHome()).current;

const asha = { customer_id: 41, email: 'asha@shop.in', name: 'Asha', action: 'login' };
const success = (data: object) => ({ status: 200, message: 'success', data });
/**
 * A refusal carries up to three texts: a fixed one at the top, `said` in its data and `entry` for
 * a single field. Giving them different words shows which one is passed on. Without `entry` the
 * list of fields is left out altogether, since spreading undefined adds nothing.
 */
const invalid = (said: string, entry?: string) => ({
  message: 'Invalid',
  data: { message: said, ...(entry && { invalid_fields: [{ message: entry }] }) },
});

/** The bodies sent to paths with this ending. */
const bodies = (path: string) =>
  sent.mock.calls
    .filter(([url]) => String(url).endsWith(path))
    .map(([, init]) => JSON.parse(String(init?.body)) as unknown);

/** Events leave after the next frame. */
async function events(name: string): Promise<unknown[]> {
  // Five turns move the clock by 250 ms in all. The pass of the event loop after each step lets
  // promises settle, which may in turn set the next timer.
  for (let turn = 0; turn < 5; turn += 1) {
    await vi.advanceTimersByTimeAsync(50);
    await new Promise(setImmediate);
  }
  return recordedCalls('Segment', 'track')
    .map(({ args }) => args as { event: string; properties: unknown })
    .filter(({ event }) => event === name)
    .map(({ properties }) => properties);
}

/**
 * Puts her into `currentShopper` directly, without a sign-in through `LoginProvider`.
 */
const signInAsAsha = () => currentShopper.signedIn({ customer_id: '41', email: 'asha@shop.in' });

// A known trail ID to start from, so that a test can tell whether a sign-in has replaced it.
beforeEach(() => {
  prefs().set('XTrailId', 'guest-trail');
});

test('after signing in with a password the shopper is known in the whole app', async () => {
  // Each call builds a new Response because a body can be read only once, and this sign-in is
  // followed by a request for the counts.
  sent.mockImplementation(
    async () =>
      new Response(JSON.stringify(success(asha)), { headers: { 'x-trail-id': 'asha-trail' } }),
  );
  const user = await LoginProvider.loginWithCredentials('as"ha@shop.in', 'Säri€1#x', true);
  expect(user).toMatchObject({ customer_id: '41', success: expect.any(String) });
  // The password travels as Base64 of its UTF-8 bytes: "ä" takes two and "€" three, so 8
  // characters make 11 bytes and 16 letters of Base64. `btoa` on the text itself would throw at
  // "€".
  expect(bodies('/users/login')).toEqual([
    { email: 'as"ha@shop.in', password: 'U8OkcmnigqwxI3g=', type: 'password' },
  ]);
  expect([currentShopper.isGuest, currentShopper.customerId]).toEqual([false, '41']);
  expect(prefs().getString('XTrailId')).toBe('asha-trail');
  // The counts on the bag and the wishlist are loaded in the new session.
  const [url, init] = sent.mock.calls.at(-1)!;
  expect(String(url)).toMatch(/\/accounts\/insights$/);
  expect(init?.headers).toMatchObject({ 'X-Trail-ID': 'asha-trail', 'X-Customer-ID': '41' });
  expect(await events('Login Success')).toMatchObject([
    { event_category: 'Cart', event_label: 'email', userId: '41' },
  ]);
});

test('a shopper isn’t held by the counts of her bag once she is signed in', async () => {
  // The counts are never answered, so a sign-in that waited for them without a limit would hang
  // here.
  sent.mockImplementation((url) =>
    String(url).endsWith('/insights')
      ? new Promise(() => {})
      : Promise.resolve(Response.json(success(asha))),
  );
  // Not awaited yet, because the clock has to move while the sign-in is running.
  const signingIn = LoginProvider.loginWithCredentials('asha@shop.in', 'secret', false);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await signingIn).toMatchObject({ customer_id: '41' });
});

test('a sign-in without a password is sent as one with a code', async () => {
  answer(200, success(asha));
  await LoginProvider.loginWithCredentials('asha@shop.in', '', false);
  // The whole body is compared, so this also shows that no empty password field is sent.
  expect(bodies('/users/login')).toEqual([{ email: 'asha@shop.in', type: 'otp' }]);
  expect(await events('Login Success')).toMatchObject([{ event_label: 'OTP' }]);
});

// After the status and the body come the text for the shopper and the text in the failure event.
// She reads the reason given for the field, the event gets the general one, and FAILURE_TEXT fills
// in where there is none. Undefined means that no failure event is expected.
test.each([
  ['a refused entry', 401, invalid('Not valid', 'Wrong password'), 'Wrong password', 'Not valid'],
  [
    'a refused entry and "Blocker"',
    202,
    { ...invalid('Not valid', 'Wrong password'), message: 'Blocker' },
    'Wrong password',
    'Not valid',
  ],
  ['a refusal that names no entry', 401, invalid('Not valid'), FAILURE_TEXT, 'Not valid'],
  ['no success word', 200, { message: 'failure', data: {} }, FAILURE_TEXT, FAILURE_TEXT],
  ['a success without a shopper', 200, success({ name: 'Asha' }), FAILURE_TEXT, undefined],
  ['no JSON', 200, '<html>', FAILURE_TEXT, undefined],
])('a sign-in answered with %s changes nothing', async (_, status, body, text, reported) => {
  answer(status, body);
  expect(await LoginProvider.loginWithCredentials('a@b.co', 'secret', false)).toEqual({
    error: text,
  });
  expect([currentShopper.isKnown, prefs().getString('XTrailId')]).toEqual([false, 'guest-trail']);
  expect(await events('Login Failure')).toMatchObject(
    reported ? [{ message: reported, event_category: 'Welcome screen' }] : [],
  );
});

test("a registration sends all fields, and gives the shop's reason if it is refused", async () => {
  const form = { email: 'noor@shop.in', password: 'Silk#2024' };
  // Here the reason for the field is passed on, while the 409 below, built in the same way, yields
  // the general text "Too late".
  answer(400, invalid('Invalid', 'Known already'));
  expect(await LoginProvider.registrationApi(form, false)).toEqual({ error: 'Known already' });
  answer(409, invalid('Too late', 'Not this'));
  expect(await LoginProvider.registrationApi(form, false)).toEqual({ error: 'Too late' });
  answer(200, success(asha));
  expect((await LoginProvider.registrationApi(form, false)).success).toBeDefined();
  // Fields that the form leaves out are still sent, as empty strings.
  const nothing = { name: '', dob: '', mobile: '', referrer: '', gender: '' };
  expect(bodies('/users/registration').at(-1)).toEqual({
    email: 'noor@shop.in',
    password: btoa('Silk#2024'),
    type: 'otp',
    ...nothing,
  });
  expect(await events('Signup Success')).toHaveLength(1);
  expect(await events('Signup Failure')).toMatchObject([
    { message: 'Known already' },
    { message: 'Too late' },
  ]);
});

test('a shopper is signed in to her new account even if the answer to its registration was lost', async () => {
  const form = { email: 'noor@shop.in', password: 'Silk#2024' };
  // The registration gets a reply that can't be read, so only the sign-in that follows can show
  // whether the account exists. That one takes 12 seconds, and the result must wait for it.
  sent.mockImplementation(async (url) => {
    if (String(url).endsWith('/registration')) return new Response('<html>');
    await new Promise((resolve) => setTimeout(resolve, 12_000));
    return Response.json(success(asha));
  });
  const registering = LoginProvider.registrationApi(form, false);
  await vi.advanceTimersByTimeAsync(12_000);
  expect(await registering).toMatchObject({ customer_id: '41' });
  expect(currentShopper.isGuest).toBe(false);

  // Now the sign-in can't be read either, so the outcome stays open and the text claims neither
  // success nor failure.
  answer(200, '<html>');
  const { error } = await LoginProvider.registrationApi(form, false);
  expect(error).toBe("We don't know yet whether your account was made.");
});

test('if the shop has made no account, a shopper reads what it said to the registration', async () => {
  // Both calls are refused with different words. The reply to the sign-in, "Who is that?", would
  // only confuse a shopper who has just filled in a registration, so it is neither shown nor
  // reported.
  sent.mockImplementation(async (url) =>
    String(url).endsWith('/registration')
      ? Response.json(invalid('We are moving house'), { status: 503 })
      : Response.json(invalid('Who is that?'), { status: 400 }),
  );
  const form = { email: 'noor@shop.in', password: 'Silk#2024' };
  expect(await LoginProvider.registrationApi(form, false)).toEqual({
    error: 'We are moving house',
  });
  expect(await events('Signup Failure')).toMatchObject([{ message: 'We are moving house' }]);
  expect(await events('Login Failure')).toEqual([]);
});

test("a shopper can sign in with Google, also if the shop doesn't know the account yet", async () => {
  const google = vi.spyOn(googleSignIn, 'signIn');
  // Without an account from Google the attempt counts as cancelled, and the error comes back
  // before the shop is asked.
  google.mockResolvedValueOnce(undefined);
  expect(await LoginProvider.loginGoogle(false, true)).toEqual({ error: 'Google Login Failed' });
  expect(await events('Login Failure')).toMatchObject([
    { event_label: 'Google Sign In Cancelled' },
  ]);

  google.mockResolvedValueOnce({ id: '7', email: 'n@b.co', displayName: 'Noor', idToken: 'jwt' });
  const account = await LoginProvider.loginGoogle(false, true);
  // The `action` in the shop's reply decides which event is sent: "signup" makes this a new
  // account, although the page was the one for signing in.
  answer(200, success({ ...asha, action: 'signup' }));
  await LoginProvider.socialLoginApi(false, true, account);
  expect(bodies('/users/social-login')).toEqual([
    {
      email: 'n@b.co',
      token: 'jwt',
      name: 'Noor',
      type: 'gmail',
      social_id: '8f14e45fceea167a5a36dedd4bea2543',
    },
  ]);
  // An empty object matches any properties, so only the number of events counts: none for a login,
  // one for a sign-up.
  expect([await events('Login Success'), await events('Signup Success')]).toMatchObject([[], [{}]]);
});

test('a code is sent as a number, to the service that issued it', async () => {
  answer(200, success({ message: 'Verified' }));
  const done = { message: '', success: 'Verified' };
  // As a number the code loses its leading zero: "012345" goes out as 12345.
  expect(await LoginProvider.verifyOTP('a@b.co', 'login', Number('012345'))).toEqual(done);
  expect(bodies('/account/v1/otp-verify')).toMatchObject([{ intent: 'login', otp: 12345 }]);
  // The intent "loyalt" belongs to the static-pages service, so its code is requested there and
  // not from the account service.
  await LoginProvider.sendOTP('a@b.co', 'loyalt');
  expect(bodies('/velquor/v1/otp/send')).toHaveLength(1);

  // The same refusal reads differently by call: sending a code passes on the reason for the field,
  // checking one passes on the general reason.
  answer(400, invalid('Wrong', 'Unknown address'));
  expect(await LoginProvider.sendOTP('a@b.co', 'login')).toEqual({ message: 'Unknown address' });
  expect(await LoginProvider.verifyOTP('a@b.co', 'login', 1)).toEqual({ message: 'Wrong' });
  // Both calls leave it to their caller to show the text.
  expect(await toast()).toBeUndefined();
});

test('a code doesn’t count as right if her session ends while it is checked', async () => {
  signInAsAsha();
  // The session ends before the reply arrives. The reply itself is a success, so only a check of
  // the shopper after the call can turn it into a failure.
  sent.mockImplementation(async () => {
    currentShopper.signedOut();
    return Response.json(success({}));
  });
  const { message } = await LoginProvider.verifyOTP('asha@shop.in', 'delete_account', 12345);
  expect(message).toBe(FAILURE_TEXT);
});

// The same "Blocker" body means an expired link with status 200 but only a general failure with
// 202. After a 500 the password may or may not have changed, and the text says so.
test.each([
  [200, { message: 'Blocker', data: { message: 'x' } }, 'Password Reset Link Expired or Invalid'],
  [202, { message: 'Blocker', data: { message: 'x' } }, FAILURE_TEXT],
  [400, { message: 'x', data: { message: 'x' } }, FAILURE_TEXT],
  [500, { message: 'x' }, "We don't know yet whether your password has changed."],
])('a password reset answered with %i %j tells the shopper "%s"', async (status, body, message) => {
  answer(status, body);
  expect(await ProfileProvider.resetPassword('41', 'key', 'Silk#2024')).toEqual({ message });
});

test("a shopper who mistypes her current password reads the shop's reason", async () => {
  signInAsAsha();
  const refusal = invalid('That is not your password', 'Too short');
  // With code 708 the general reason is returned as `error`. The same refusal without the code,
  // sent below, puts the reason for the field into a toast instead.
  answer(400, { ...refusal, data: { ...refusal.data, code: 708 } });
  expect((await ProfileProvider.changePassword(context, 'a', 'b')).error).toBe(
    'That is not your password',
  );
  answer(400, refusal);
  await ProfileProvider.changePassword(context, 'a', 'b');
  expect(await toast()).toBe('Too short');
  expect(bodies('/users/41/change-password')).toHaveLength(2);
});

test('a guest who tries to change a password is asked to sign in', async () => {
  // The promise is kept and awaited only after the toast has been read, so both can be checked for
  // the same text.
  const result = ProfileProvider.changePassword(context, 'a', 'b');
  expect(await toast()).toBe("Seems to be you're logged out");
  expect((await result).error).toBe("Seems to be you're logged out");
  expect(context.navigator.currentPage.name).toBe('/SingInPage');
  expect(sent).not.toHaveBeenCalled();
});

test('changed profile details are stored and reported', async () => {
  signInAsAsha();
  answer(200, success({ ...asha, mobile: '98', dob: '1990-02-01' }));
  await ProfileProvider.updateAccountDetails(context, { name: 'Asha', mobile: '98' }, 3);
  expect(currentShopper.details?.mobile).toBe('98');
  // The date gets a time of midnight without a zone, and a gender missing from the reply is
  // reported as null, not left out.
  expect(await events('Profile Updated')).toMatchObject([
    { event_label: '3', Name: 'Asha', Birthdate: '1990-02-01T00:00:00.000', Gender: null },
  ]);
});

/**
 * Things stored on the phone while someone shops. The order matters, because the lists of flags
 * below are compared with it position by position.
 */
const left = [
  `${storedKeys.measurements}7_1`,
  storedKeys.email,
  storedKeys.recentlyViewed,
  storedKeys.searches,
  `${storedKeys.listing}{"query":"saree","userToken":"41"}`,
];
const leaveThings = () => {
  for (const key of left) prefs().set(key, 'typed');
};
/**
 * Gives one flag for each entry of `left`, true if its key is still stored.
 */
const isLeft = () => left.map((key) => prefs().keys.includes(key));
const none = left.map(() => false);

// The columns are the next shopper's id, whether Asha's session has ended before, which stored
// things survive, and the password that can still be filled in. If Asha herself returns, all but
// the third entry, the recently viewed products, are kept.
test.each([
  ['Dev, after her session has ended', 42, true, none, ''],
  ['Dev, while she is still signed in', 42, undefined, none, ''],
  ['Asha, after her session has ended', 41, true, [true, true, false, true, true], 'Silk#2024'],
])(
  'what Asha has typed is kept for her alone; next signs in %s',
  async (_, customer_id, expired, kept, password) => {
    signInAsAsha();
    await rememberedSignIn.remember('asha@shop.in', 'Silk#2024');
    leaveThings();
    // Without this call the next shopper signs in on top of Asha, and her things must be gone all
    // the same.
    if (expired) void logoutUser(expired);
    const anonymousId = await segment.getAnonymousId();
    answer(200, success({ ...asha, customer_id }));
    // Signing in with Google remembers no e-mail address and no password.
    await LoginProvider.socialLoginApi(false, true, {});
    expect(isLeft()).toEqual(kept);
    // The anonymous id stays for the same person and changes for another, so that the two aren't
    // tracked as one.
    expect((await segment.getAnonymousId()) === anonymousId).toBe(customer_id === 41);
    await rememberedSignIn.load();
    expect(rememberedSignIn.passwordOf('asha@shop.in')).toBe(password);
    // An empty password gives '' here, so for Dev neither Asha's address nor her password may be
    // offered.
    expect(rememberedSignIn.email).toBe(password && 'asha@shop.in');
    expect(await events('Login Success')).toHaveLength(1);
  },
);

test('what a guest types after a sign-out is there once she has signed in', async () => {
  signInAsAsha();
  await rememberedSignIn.remember('asha@shop.in', 'Silk#2024');
  leaveThings();
  // Not awaited, yet the next line expects everything to be gone: the keys have to be removed
  // before the first wait inside. Her address outlives this sign-out, but her password doesn't.
  void logoutAndForget();
  expect(isLeft()).toEqual(none);
  await rememberedSignIn.load();
  expect(rememberedSignIn.email).toBe('asha@shop.in');
  expect(rememberedSignIn.passwordOf('asha@shop.in')).toBe('');

  // These entries are made by a guest after the sign-out. They belong to whoever signs in next,
  // even under another id.
  leaveThings();
  answer(200, success({ ...asha, customer_id: 42 }));
  await LoginProvider.socialLoginApi(false, true, {});
  expect(isLeft()).not.toContain(false);
  expect(await events('Login Success')).toHaveLength(1);
});

const leave = () => currentShopper.signedOut();
const handOver = () => currentShopper.signedIn({ customer_id: '42', email: 'dev@shop.in' });
const changeName = () => ProfileProvider.updateAccountDetails(context, { name: 'Asha' }, 1);

// Each row names what the late answer holds, how the shopper changes meanwhile, the status and the
// call. The row with 500 shows that a late failure is kept from the next person too.
test.each([
  ['details', leave, 200, () => ProfileProvider.accountDetails(context)],
  ['details', handOver, 200, () => ProfileProvider.accountDetails(context)],
  ['changed details', handOver, 200, changeName],
  ['failure', handOver, 500, changeName],
  ['bag', handOver, 200, () => LoginProvider.getBagCount()],
])(
  "a late answer with a shopper's %s is dropped if someone else uses the phone by then",
  async (_, change, status, call) => {
    signInAsAsha();
    // The change happens inside the request, after it was sent and before its reply is given back.
    sent.mockImplementation(async () => {
      change();
      const answered = { ...success({ ...asha, cart_count: 3 }), message: 'Success' };
      return Response.json(answered, { status });
    });
    const { error } = await call();
    // A dropped answer gives an empty error and not FAILURE_TEXT, so that callers have nothing to
    // show.
    expect(error).toBe('');
    expect(currentShopper.details?.email).toBe(change === leave ? undefined : 'dev@shop.in');
    // Three is the count in the dropped answer.
    expect(BagCount.bagCount.value).not.toBe(3);
    expect(await toast()).toBeUndefined();
    expect([await events('Profile Updated'), recordedCalls('Segment', 'identify')]).toEqual([
      [],
      [],
    ]);
  },
);

test('a late answer that is the same for everybody is kept after another shopper has signed in', async () => {
  // Here too the shopper changes during the request, but a list of countries belongs to nobody and
  // stays valid.
  sent.mockImplementation(async () => {
    signInAsAsha();
    return Response.json({ message: 'Success', data: { list: [{ id: 99, name: 'India' }] } });
  });
  expect((await ProfileProvider.autoCompleteCountryState()).data?.list).toHaveLength(1);
});

// With "Blocker" the reason comes from the data although the status is 200; with 400 it comes from
// the top of the body, and the "x" in the data is ignored.
test.each([
  [200, success({}), ''],
  [
    200,
    { message: 'Blocker', data: { message: 'An order is on its way' } },
    'An order is on its way',
  ],
  [400, { message: 'Not now', data: { message: 'x' } }, 'Not now'],
])(
  'deleting an account, answered with %i %j, tells the shopper "%s"',
  async (status, body, message) => {
    signInAsAsha();
    answer(status, body);
    const result = await ProfileProvider.deleteAccountReq(context);
    // An empty message goes together with a `success` text, and a refusal has no `success` at all.
    expect([result.message, result.success !== undefined]).toEqual([message, message === '']);
    expect(await toast()).toBe(message || result.success);
  },
);
