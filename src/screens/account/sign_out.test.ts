/*
 * Checks that signing out removes the remembered password and the recent searches, also when the
 * answer to the logout request is an error or gets lost. `tapSignOut` leaves those traces, signs
 * out and moves the fake clock; `whatIsLeft` then reads them back. The backend has to be set up
 * first, as the sign-out sends its requests at once.
 */
import { expect, test, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigationService } from '@/core/navigation/navigation_service';
import { locator } from '@/core/state/registry';
import { rememberedSignIn } from '@/shop/account/remembered_sign_in';
import { globalSessionOpen, openSession } from '@/shop/account/session';
import { AppHome, SettingsPage } from '@/shop/navigation/pages';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { getSearchHistory, saveSearch } from '@/screens/search/recent_searches';
import { testBackend } from '@/test_backend';
import { signOut } from './sign_out';

const { sent, answer, toast } = testBackend();

/**
 * The shop's answer about a session in which nobody is signed in.
 */
const nobody = { geo_location_data: {}, is_logged_in: false };

/** Asha signs out, after what a shopper leaves on her phone, and waits for so many seconds. */
async function tapSignOut(seconds = 1): Promise<AppNavigator> {
  currentShopper.signedIn({ customer_id: '41', email: 'asha@shop.in' });
  await SessionDetails.saveTrailId('asha-trail');
  await rememberedSignIn.remember('asha@shop.in', 'Silk#2024');
  saveSearch({ name: 'saree' });
  const navigator = new AppNavigator(AppHome(), () => AppHome());
  // The app's navigation service must hold this navigator, or the tests couldn't see where signing
  // out leads.
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  void navigator.push(SettingsPage());

  // Not awaited yet: time stands still until the clock is advanced, so awaiting first could hang
  // on a timer.
  const leaving = signOut();
  await vi.advanceTimersByTimeAsync(seconds * 1000);
  await leaving;
  await vi.dynamicImportSettled();
  return navigator;
}

/**
 * Loads the remembered sign-in afresh before reading it. The first item is the password, empty if
 * forgotten, and the searches follow: `['']` means that nothing is left, two items mean the
 * password and "saree".
 */
async function whatIsLeft() {
  await rememberedSignIn.load();
  return [rememberedSignIn.passwordOf('asha@shop.in'), ...getSearchHistory()];
}

// A logout refused with 403 counts as signed out too, since the shop no longer knows the session.
test.each([
  ['her session is open', true, 200],
  ['her session has ended', true, 403],
  ['the app has started without a session, and hers has ended', false, 200],
])('whoever signs out leaves nothing to the next person; %s', async (_, isOpen, status) => {
  globalSessionOpen.value = isOpen;
  sent.mockImplementation(async (url) =>
    String(url).endsWith('/logout')
      ? Response.json({ message: status === 200 ? 'success' : 'Who are you?' }, { status })
      : Response.json({ message: 'success', data: nobody }),
  );
  const navigator = await tapSignOut();
  expect(await toast()).toBe('Logged Out Successfully');
  expect([currentShopper.isGuest, navigator.current.name]).toEqual([true, '/AppHome']);
  expect(await whatIsLeft()).toEqual(['']);
});

test('whoever signs out on a line that breaks leaves nothing once the shop says that she is out', async () => {
  sent.mockRejectedValue(new TypeError('Failed to fetch'));
  await tapSignOut();
  expect(await toast()).toBe("We don't know yet whether you are signed out.");
  // The outcome is unknown, so her data stays until a newly opened session reports that nobody is
  // signed in.
  expect(await whatIsLeft()).toHaveLength(2);

  answer(200, { message: 'success', data: nobody });
  await openSession();
  expect(await whatIsLeft()).toEqual(['']);
});

// The logout request fails, and the session's answer takes 12 seconds. After 10 seconds `signOut`
// has returned and she isn't a guest yet; 2 seconds more bring the answer, which completes the
// sign-out without another tap.
test('whoever has signed out is out as soon as the shop says so, though the answer was lost', async () => {
  sent.mockImplementation(async (url) => {
    if (String(url).endsWith('/logout')) throw new TypeError('Failed to fetch');
    await new Promise((resolve) => setTimeout(resolve, 12_000));
    return Response.json({ message: 'success', data: nobody });
  });
  const navigator = await tapSignOut(10);
  expect([await toast(), currentShopper.isGuest]).toEqual([
    "We don't know yet whether you are signed out.",
    false,
  ]);
  await vi.advanceTimersByTimeAsync(2000);
  await vi.dynamicImportSettled();
  expect(await toast()).toBe('Logged Out Successfully');
  expect([currentShopper.isGuest, navigator.current.name]).toEqual([true, '/AppHome']);
  expect(await whatIsLeft()).toEqual(['']);
});
