import { expect, test, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigationService } from '@/core/navigation/navigation_service';
import { locator } from '@/core/state/registry';
import { rememberedSignIn } from '@/shop/account/remembered_sign_in';
import { globalSessionOpen } from '@/shop/account/session';
import { AppHome, SettingsPage } from '@/shop/navigation/pages';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { getSearchHistory, saveSearch } from '@/screens/search/recent_searches';
import { testBackend } from '@/test_backend';
import { signOut } from './sign_out';

const { sent, toast } = testBackend();

const nobody = { geo_location_data: {}, is_logged_in: false };

test.each([
  ['her session is open', true, 200],
  ['her session has ended', true, 403],
  ['the app has started without a session, and hers has ended', false, 200],
])('whoever signs out leaves nothing to the next person; %s', async (_, isOpen, status) => {
  currentShopper.signedIn({ customer_id: '41', email: 'asha@shop.in' });
  await SessionDetails.saveTrailId('asha-trail');
  await rememberedSignIn.remember('asha@shop.in', 'Silk#2024');
  saveSearch({ name: 'saree' });
  globalSessionOpen.value = isOpen;
  sent.mockImplementation(async (url) =>
    String(url).endsWith('/logout')
      ? Response.json({ message: status === 200 ? 'success' : 'Who are you?' }, { status })
      : Response.json({ message: 'success', data: nobody }),
  );
  const navigator = new AppNavigator(AppHome(), () => AppHome());
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  void navigator.push(SettingsPage());

  const leaving = signOut(navigator.current);
  await vi.advanceTimersByTimeAsync(1000);
  await leaving;
  await vi.dynamicImportSettled();
  expect(await toast()).toBe('Logged Out Successfully');
  expect([currentShopper.isGuest, navigator.current.name]).toEqual([true, '/AppHome']);
  await rememberedSignIn.load();
  expect([rememberedSignIn.passwordOf('asha@shop.in'), getSearchHistory()]).toEqual(['', []]);
});
