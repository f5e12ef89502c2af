import { cleanup, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import ProfileAddressPage from './profile_address_page';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { ShippingProv } from './shipping_bag_provider';
import { ShipListing } from './ship_listing';
import ShippingPage from '@/screens/checkout/shipping_page';

const { sent, answer } = testBackend();
afterEach(cleanup);

const address = { id: 501, isDefault: 1, firstname: 'Asha Raman', selected: false };
const names = (role: 'button' | 'checkbox') =>
  screen
    .queryAllByRole(role)
    .map((element) => element.getAttribute('aria-label') ?? element.textContent);

test('checkout lets the shopper choose an address, the profile lets her manage them', () => {
  const data = { shippingAddresses: [address], billingAddresses: [] };
  appModel(ShippingProv).answer = { data };
  drawOnPage(<ShipListing />);
  expect(names('checkbox')).toEqual(['Asha Raman, ', 'Billing Address Same as Shipping Address']);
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
  sent.mockReturnValue(new Promise(() => undefined));
  drawOnPage(<Page />);
  expect(hers()).toBeNull();
});
