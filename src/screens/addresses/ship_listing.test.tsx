import { cleanup, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { appModel } from '@/core/state/app_models';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { ShippingProv } from './shipping_bag_provider';
import { ShipListing } from './ship_listing';

testBackend();
afterEach(cleanup);

const address = { id: 501, isDefault: 1, firstname: 'Asha Raman', selected: false };
const names = (role: 'button' | 'checkbox') =>
  screen
    .queryAllByRole(role)
    .map((element) => element.getAttribute('aria-label') ?? element.textContent);

test('checkout offers addresses to choose from, the profile to keep in order', () => {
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
