import { expect, it, vi } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { AppNavigator } from '@/core/navigation/navigator';
import { page } from '@/core/navigation/page_value';
import { checkCountryChange } from './country_change';

const popup2Buttons = vi.hoisted(() => vi.fn());
vi.mock('@/screens/frame/custom_popup', () => ({ CustomPopup: { popup2Buttons } }));

const Home = page('Home', async () => ({ default: () => null }));

it.each([
  ['IN', 'in', 0],
  ['US', 'IN', 1],
  // The bootstrap has failed: the place falls back to India, the browsing country is unknown.
  [undefined, 'IN', 0],
])('shopping in %s from %s asks %d times about the country', async (browsing, place, questions) => {
  vi.useFakeTimers();
  popup2Buttons.mockClear();
  Object.assign(currentPlace, {
    globalCountryCode: browsing,
    globalIpCountryCode: place,
    globalCountryChanged: false,
  });
  const { current } = new AppNavigator(Home(), () => Home());
  checkCountryChange(current);
  checkCountryChange(current);
  await vi.advanceTimersByTimeAsync(1000);
  await vi.dynamicImportSettled();
  vi.useRealTimers();
  expect(popup2Buttons).toHaveBeenCalledTimes(questions);
});
