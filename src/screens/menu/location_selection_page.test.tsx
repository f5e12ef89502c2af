/*
 * Opens the country popup over an empty page and follows a choice from the search to the restart
 * of the app. The backend's replies are prepared just before the step that asks for them. The
 * app's restart is replaced by a mock, so the test can count it.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { NavigationService } from '@/core/navigation/navigation_service';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigatorView } from '@/core/navigation/navigator_view';
import { page } from '@/core/navigation/page_value';
import { locator } from '@/core/state/registry';
import { testBackend } from '@/test_backend';
import { SelectLocationPage } from './location_selection_page';

const Menu = page('Menu', async () => ({ default: () => null }));
const { sent, answer } = testBackend();
afterEach(cleanup);

/**
 * The last country lacks an id and a currency on purpose, to exercise the defaults of the page.
 */
const list = [
  { id: 99, name: 'India', currency: { code: 'INR', title: '₹', rate: 1 } },
  { id: 223, name: 'United States', currency: { code: 'USD', title: '$', rate: 83.4 } },
  { name: 'Utopia' },
];
const rows = () => screen.getAllByRole('listitem');
const tap = (name: string | RegExp) =>
  act(async () => fireEvent.click(screen.getByRole('button', { name })));

/**
 * The popup is shown through a real navigator because the page takes its context from there. The
 * async `act` lets the updates that follow settle before the test goes on.
 */
async function open() {
  const navigator = new AppNavigator(Menu(), () => Menu());
  render(<NavigatorView navigator={navigator} />);
  await act(async () => void navigator.showPopup(() => <SelectLocationPage />));
}

test('searching part of a country’s name finds it, and confirming it restarts the app there', async () => {
  const restart = vi.fn();
  locator.find(NavigationService).rebuildApp = restart;
  // This flag is shared state, so it is cleared first; otherwise the check after the refusal could
  // see an old value.
  currentPlace.globalCountryChanged = false;
  answer(200, { status: 200, message: 'Success', data: { list } });
  await open();
  await vi.waitFor(() => expect(rows()).toHaveLength(3));
  // React omits an attribute whose value is undefined, so the mere presence of the key tells the
  // marked row.
  expect(rows().map((row) => 'lastOfTop' in row.dataset)).toEqual([true, false, false]);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'UT' } });
  expect(rows().map((row) => row.textContent)).toEqual(['UtopiaNA NA']);

  await tap(/Utopia/);
  expect(screen.getByRole('heading').textContent).toContain('region to Utopia, currency to NA.');
  // A refusal must neither restart the app nor set the flag, and the question stays open: 'Yes' is
  // tapped again below.
  answer(200, { message: 'failure', data: { message: 'Closed' } });
  await tap('Yes');
  expect([restart.mock.calls.length, currentPlace.globalCountryChanged]).toEqual([0, false]);
  answer(200, { message: 'Success', data: {} });
  await tap('Yes');
  expect([restart.mock.calls.length, currentPlace.globalCountryChanged]).toEqual([1, true]);
  // Utopia has no id, so the request carries the default, INDIA_ID.
  expect(sent.mock.lastCall?.[1]?.body).toBe('{"country_id":99}');
});

test('an empty list of countries shows a message', async () => {
  answer(200, { status: 200, message: 'Success', data: { list: [] } });
  await open();
  await vi.waitFor(() => screen.getByText('No Country Listed Yet !!'));
});
