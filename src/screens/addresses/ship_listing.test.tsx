/*
 * Tests the address list in checkout and in the profile, together with the models behind it. The
 * shared ShippingProv and ShoppingBagProv are either given an answer directly or loaded through
 * the test backend, then a page or the list is drawn and read by roles and texts. The models come
 * from appModel and aren't created here, so each test sets the answers or the shopper it depends
 * on.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigatorView } from '@/core/navigation/navigator_view';
import { page } from '@/core/navigation/page_value';
import { connection } from '@/platform/connection';
import { BAG_EMPTY } from '@/shop/checkout/checkout_provider';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import type { AddressModel } from '@/shop/account/address_model';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import ProfileAddressPage from './profile_address_page';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import './open_address_form';
import { ShippingProv } from './shipping_bag_provider';
import { ShipListing } from './ship_listing';
import ShippingPage from '@/screens/checkout/shipping_page';

const { sent, answer } = testBackend();
afterEach(cleanup);

const address = { id: 501, isDefault: 1, firstname: 'Asha Raman', selected: false };
/**
 * Gives the accessible names in document order, so that comparing the whole array also shows that
 * no other button or checkbox is there.
 */
const names = (role: 'button' | 'checkbox') =>
  screen
    .queryAllByRole(role)
    .map((element) => element.getAttribute('aria-label') ?? element.textContent);

test('checkout lets the shopper choose an address, the profile lets her manage them', () => {
  const data = { shippingAddresses: [address], billingAddresses: [] };
  // An answer set by hand spares the load: the list counts as loading only while there is none.
  appModel(ShippingProv).answer = { data };
  drawOnPage(<ShipListing />);
  expect(names('checkbox')).toEqual(['Asha Raman, ', 'Billing Address Same as Shipping Address']);
  // No billing button here: without an answer from the bag, billing counts as the same as
  // shipping, and checkout then leaves the billing section out. The profile shows that section
  // whenever the addresses have loaded, even if it is empty.
  expect(names('button')).toEqual(['ADD SHIPPING ADDRESS', 'EDIT']);
  cleanup();

  drawOnPage(<ShipListing fromProfile />);
  expect(names('checkbox')).toEqual([]);
  expect(names('button')).toEqual([
    'ADD SHIPPING ADDRESS',
    'EDIT',
    'REMOVE',
    'ADD BILLING ADDRESS',
  ]);
});

test.each([
  ['checkout', false],
  ['the profile', true],
])('in %s a new address, which the shop lists last, is not folded away', (_, fromProfile) => {
  const listed = ['Home', 'Office', 'Sister', 'New'].map((firstname, index) => {
    const isNew = firstname === 'New';
    // The profile goes by isDefault and checkout by selected, so the new address carries both
    // marks and one list serves both cases.
    return { id: index + 1, firstname, isDefault: isNew ? 1 : 0, selected: isNew };
  });
  appModel(ShippingProv).answer = { data: { shippingAddresses: listed, billingAddresses: [] } };
  drawOnPage(<ShipListing fromProfile={fromProfile} />);
  const shown = () =>
    screen.getAllByRole('heading', { level: 3 }).map(({ textContent }) => textContent);
  // The marked address is at index 3, past the two that are shown, so it moves to the front: New,
  // Home, Office, Sister. The first two are drawn and 4 - 2 = 2 are left for the button.
  expect(shown()).toEqual(['New', 'Home']);
  fireEvent.click(screen.getByText('+2 more addresses'));
  expect(shown()).toEqual(['New', 'Home', 'Office', 'Sister']);
});

test.each([
  ['checkout', ShippingPage],
  ['the profile', ProfileAddressPage],
])('in %s a shopper never sees the addresses of the one signed in before her', async (_, Page) => {
  const hers = () => screen.queryByText(/Asha Raman/);
  currentShopper.signedIn({ customer_id: '41' });
  answer(200, {
    message: 'success',
    data: { shipping_addresses: [{ id: 501, firstname: 'Asha Raman' }] },
  });
  drawOnPage(<Page />);
  await vi.waitFor(() => expect(hers()).not.toBeNull());
  cleanup();

  currentShopper.signedIn({ customer_id: '42' });
  // This reply never arrives, so a name on the second page could only be left over from the first
  // shopper.
  sent.mockReturnValue(new Promise(() => undefined));
  drawOnPage(<Page />);
  expect(hers()).toBeNull();
});

test('a tap on another address without a connection leaves the chosen one ticked', async () => {
  const bag = appModel(ShoppingBagProv);
  answer(200, {
    message: 'success',
    data: { total_amount_payable: '900', shipping_address: { id: 501 } },
  });
  // The bag has to be there first: while it is waiting, the choice below would end in a message
  // before anything is sent.
  await bag.load();
  vi.mocked(connection.current).mockResolvedValue('none');
  await appModel(ShippingProv).selectAddressRefCheckSummaryApiCall(502, 'shipping');
  // A choice that fails reloads the bag and the addresses. That load fails too, and must leave the
  // earlier answer with 501 in place.
  expect(bag.answer?.data?.shippingAddress?.id).toBe(501);
});

test('correcting an address loses no new one, and bills nobody there', async () => {
  appModel(ShoppingBagProv).answer = { code: BAG_EMPTY };
  currentShopper.signedIn({ customer_id: '41' });
  answer(200, { message: 'success', data: {} });
  const Profile = page('Profile', async () => ({ default: () => null }));
  const navigator = new AppNavigator(Profile(), () => Profile());
  render(<NavigatorView navigator={navigator} />);
  const open = (stored?: AddressModel) => {
    const options = { address: stored, from: 'profile' as const };
    // Not awaited, because getAddress resolves only after the form has closed. The name field
    // tells that it is open.
    void appModel(ShippingProv).getAddress(navigator.currentPage, 'shipping', options);
    return vi.waitFor(() => screen.getByLabelText<HTMLInputElement>('Full Name'));
  };
  // Lets the closing run to its end in fake time. Until then getAddress still counts a form as
  // open and would ignore the next call.
  const closed = () => act(() => vi.advanceTimersByTimeAsync(2000));
  fireEvent.change(await open(), { target: { value: 'Leela Das' } });
  await act(async () => navigator.back());
  await closed();

  const place = { addressOne: 'Torstraße 1', postalCode: '10115', cityName: 'Berlin' };
  const country = { stateName: 'Berlin', countryId: 81, countryName: 'Germany', mobileCode: '+49' };
  const contact = { mobile: '3012345678', selectionType: 'shipping' };
  await open({ ...address, ...place, ...country, ...contact });
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'SAVE' })));
  const saved = await vi.waitUntil(() =>
    sent.mock.calls.find(([, call]) => call?.method === 'PUT'),
  );
  // The bag has no data, so billing counts as the same as shipping, and by the checkout rule
  // 'identical' would be sent. From the profile the address's own selection type goes out instead.
  expect(saved[1]!.body).toContain('"selection_type":"shipping"');
  await closed();

  // Only a form opened without an address is kept or cleared under its purpose, so the correction
  // in between has left the typed name alone.
  expect((await open()).value).toBe('Leela Das');
});
