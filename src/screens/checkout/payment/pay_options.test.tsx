/*
 * Follows the terms checkbox through hidden, unticked and ticked for a bag with nothing left to
 * pay, using the same shared models that the component reads.
 */
import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { appModel } from '@/core/state/app_models';
import { drawOnPage } from '@/test_page';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { PaymentProv } from './payment_prov';
import { PayOptions } from './pay_options';

beforeEach(setupLocator);

test('with nothing left to pay, the terms only appear once they were declined, and then stay', async () => {
  const payment = appModel(PaymentProv);
  const data = { totalAmountPayable: '0', placeOrderButton: true };
  appModel(ShoppingBagProv).answer = { data: data as never };
  drawOnPage(<PayOptions />);
  expect(screen.queryByRole('checkbox')).toBeNull();
  payment.checkTerms();
  const terms = await screen.findByRole('checkbox');
  expect(terms.getAttribute('aria-checked')).toBe('false');
  // The tick makes termsAccepted true again, the very state in which nothing was drawn at first,
  // so the checkbox can only still be found because PayOptions remembers the refusal.
  fireEvent.click(terms);
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('true');
  expect(payment.termsAccepted).toBe(true);
});
