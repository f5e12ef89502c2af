/*
 * Draws the redeem options against a test backend and checks what is sent to the shop, what the
 * toast says and what stays in the field. Each case first puts an answer straight into the bag
 * model, so that no bag has to load, and then types, taps and reads the recorded requests. The
 * models are renewed before each test, because they are shared across the app and one test's
 * answer would reach the next.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel, renewAppModels } from '@/core/state/app_models';
import { connection } from '@/platform/connection';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { RedeemOptions } from './redeem_options';

const backend = testBackend();

beforeEach(renewAppModels);
afterEach(cleanup);

/**
 * The tests never unfold the section, so the search includes hidden buttons. The async act lets
 * the promises that the tap starts run on before the test continues.
 */
const tap = (name: string) =>
  act(async () => fireEvent.click(screen.getAllByRole('button', { name, hidden: true })[0]!));
const type = (input: HTMLElement, value: string) => fireEvent.change(input, { target: { value } });
const requests = () =>
  backend.sent.mock.calls.map(([url, init]) => [
    init?.method,
    String(url).split('/v1').at(-1),
    typeof init?.body === 'string' ? (JSON.parse(init.body) as unknown) : undefined,
  ]);

const balance = (redeemed: number) => ({
  title: 'REDEEM FROM LOYALTY POINTS',
  balance: 1500 - redeemed,
  redeemed_amount: redeemed,
});

function drawBalance(redeemed = 0, verified = 1) {
  const data = {
    total_amount_payable: '9,000',
    redeemable_items: [balance(redeemed)],
    redeemed_otp_verified: verified,
  };
  appModel(ShoppingBagProv).answer = ShopShipPageModel.fromJson({ message: 'success', data });
  backend.answer(200, { message: 'success', data: { ...data, message: 'Taken' } });
  drawOnPage(<RedeemOptions />);
  return screen.getByPlaceholderText<HTMLInputElement>('Enter Amount');
}

// An empty or all-zero amount ends silently, as there is nothing to redeem. With a balance of
// 1500, 1501 is the smallest whole amount that gets the toast.
test.each([
  ['', undefined],
  ['000', undefined],
  ['1501', 'Enter an amount which is equal or less than your balance'],
  ['99999999999999999999', 'Enter an amount which is equal or less than your balance'],
])('the amount "%s" is not sent to the shop', async (amount, toast) => {
  type(drawBalance(), amount);
  await tap('REDEEM');
  expect(await backend.toast()).toBe(toast);
  expect(requests()).toEqual([]);
});

test('an amount that isn’t a whole number is refused and stays as it was typed', async () => {
  const amount = drawBalance();
  type(amount, '12.5');
  await tap('REDEEM');
  expect(amount.value).toBe('12.5');
  expect(screen.getByText('Enter Valid Amount')).toBeDefined();
  expect(requests()).toEqual([]);
});

// 820.2 is a fraction, which the field would refuse as a new amount; it passes here because what
// is taken back comes from the item, not from the text.
test.each([
  ['POST', 'REDEEM', 0, 1500],
  ['DELETE', 'REMOVE', 820.2, 820.2],
])(
  'a balance can be redeemed, and taken back again: %s',
  async (method, label, redeemed, amount) => {
    type(drawBalance(redeemed), String(amount));
    await tap(label);
    const body = { type: 'loyalty points', amount, page: 'cart' };
    // Only the first request is compared, since the bag is repriced after it.
    expect(requests()[0]).toEqual([method, '/redeem-item', body]);
    expect(await backend.toast()).toBe('Taken');
  },
);

test('the amount is only sent once the shopper has entered the shop’s code', async () => {
  currentShopper.signedIn({ customer_id: '41', email: 'asha@shop.in' });
  type(drawBalance(0, 0), '500');
  await tap('REDEEM');
  const code = { intent: 'loyalty_points', communicator: 'email', email: 'asha@shop.in' };
  // The intent is the kind of balance with underscores for spaces. The 500 is in no request yet.
  expect(requests()).toEqual([['POST', '/otp', code]]);
});

test('without a connection the bag and the typed amount stay as they are', async () => {
  vi.mocked(connection.current).mockResolvedValue('other');
  const amount = drawBalance();
  type(amount, '500');
  await tap('REDEEM');
  expect(await backend.toast()).toBe("You don't have an active internet connection");
  expect(amount.value).toBe('500');
  expect(appModel(ShoppingBagProv).answer).toBeDefined();
});
