/*
 * Checks which way to pay is selected after a load, which kind of order PLACE ORDER leads to, and
 * that the bag ends up with the latest price. The backend is faked, and the order methods are
 * replaced where a test only needs to know which one was called. Models are renewed before each
 * test, because PaymentProv reads the bag through appModel and would otherwise meet the bag of the
 * test before.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome } from '@/shop/navigation/pages';
import { appModel, renewAppModels } from '@/core/state/app_models';
import { testBackend } from '@/test_backend';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { PaymentProv } from './payment_prov';
import { prepaidOffers } from './prepaid_offers';

const backend = testBackend();

const [cod, upi, card] = ['cod', 'upi', 'card'].map((mode) => ({ mode, title: mode }));
/**
 * Fields in about land beside list in the data, which is how a case switches on is_pg_discount.
 */
const answer = (list: object, about = {}) =>
  backend.answer(200, { message: 'success', data: { list, ...about } });

beforeEach(renewAppModels);

async function opened(): Promise<PaymentProv> {
  const payment = new PaymentProv();
  await payment.load();
  return payment;
}

test('each load selects the first way to pay of the first group', async () => {
  answer({ indian_payments: [cod, upi], international_payments: [card] });
  const payment = await opened();
  expect(payment.paymentGroups).toEqual(['International', 'Indian']);
  expect(payment.selectedPayment).toMatchObject(card!);
  payment.selPaymentMethod('Indian');
  payment.selectPaymentOptions(payment.groupPayments[1]!);
  expect(payment.selectedPayment).toMatchObject(upi!);
  // The second answer has no international group, so the selection moves to the first Indian way.
  // That is cod, although upi was chosen before: a load doesn't keep the shopper's choice.
  answer({ indian_payments: [cod, upi] });
  await payment.load();
  expect(payment.paymentGroups).toEqual(['Indian']);
  expect(payment.selectedPayment).toMatchObject(cod!);
});

const nothingLeft = { totalAmountPayable: '0', placeOrderButton: true };

// The first way in each list is the one selected. With upi first, the discount opens no sheet,
// since only cash on delivery leads to it. With nothing left to pay, cod and the discount are both
// passed over and the order goes by points.
test.each([
  ['on delivery', [cod], {}, {}, 'onDelivery'],
  ['online', [upi, cod], { is_pg_discount: true }, {}, 'online'],
  ['offers first', [cod], { is_pg_discount: true }, {}, 'sheet'],
  ['nothing left to pay', [cod], { is_pg_discount: true }, nothingLeft, 'byPoints'],
])('PLACE ORDER: %s', async (_, ways, about, summary, outcome) => {
  answer({ indian_payments: ways }, about);
  const payment = await opened();
  appModel(ShoppingBagProv).answer = { data: summary as never };
  const placed: string[] = [];
  for (const way of ['onDelivery', 'online', 'byPoints'] as const) {
    vi.spyOn(payment.orders, way).mockImplementation(async () => void placed.push(way));
  }
  const navigator = new AppNavigator(AppHome(), () => AppHome());
  // Terms start out accepted, so this call declines them and the next one accepts them again.
  payment.checkTerms();
  payment.checkCodFlag(navigator.currentPage);
  expect(await backend.toast()).toBe('Please accept Terms & Conditions to proceed');
  expect(placed).toEqual([]);
  payment.checkTerms();
  payment.checkCodFlag(navigator.currentPage);
  // For the sheet no order method runs, and the name of the navigator's current page has to match
  // instead.
  expect([...placed, navigator.current.name]).toContain(outcome);
  expect(placed).toHaveLength(outcome === 'sheet' ? 0 : 1);
});

test.each([
  ['the bag is priced', ShoppingBagProv, { total_amount_payable: '900' }],
  ['the ways to pay are known', PaymentProv, { list: { indian_payments: [cod] } }],
])('PLACE ORDER waits until %s', async (_, awaited, data) => {
  answer({ indian_payments: [cod] });
  const payment = appModel(PaymentProv);
  await payment.load();
  const order = vi.spyOn(payment.orders, 'onDelivery').mockResolvedValue();
  const { currentPage } = new AppNavigator(AppHome(), () => AppHome());
  backend.answer(200, { message: 'success', data });
  // Not awaited yet, so the model is still waiting when PLACE ORDER is tapped and the tap places
  // nothing. The same tap goes through once the load is done.
  const loaded = appModel<ShoppingBagProv | PaymentProv>(awaited).load();
  payment.checkCodFlag(currentPage);
  expect(order).not.toHaveBeenCalled();
  expect(await backend.toast()).toBe("We're trying to fetch your cart");
  await loaded;
  payment.checkCodFlag(currentPage);
  expect(order).toHaveBeenCalledOnce();
});

test('a prepaid offer that can’t be read hides no other', () => {
  const offer = {
    title: 'UPI',
    mode: 'upi',
    url: '/upi',
    callback_url: '',
    discount: 5,
    amount: 95,
  };
  const list = { indianPayments: [{ payuOffers: [{ ...offer, amount: null }, offer] }] };
  expect(prepaidOffers({ list })).toMatchObject([{ amount: '95' }]);
});

const priced = (price: string) =>
  Response.json({ message: 'success', data: { total_amount_payable: price } });

test.each([
  ['comes late', () => priced('100')],
  ['gets lost', () => Response.error()],
])('she reads the price that the shop has told last, also if one before it %s', async (_, old) => {
  const bag = appModel(ShoppingBagProv);
  const late = new Promise<Response>((resolve) => setTimeout(() => resolve(old()), 1000));
  const summaries = [priced('100'), late];
  // The first summary says 100, the second is the late one, and further summaries say 200, as do
  // the payment options.
  backend.sent.mockImplementation(async (address) =>
    String(address).includes('/summary') ? (summaries.shift() ?? priced('200')) : priced('200'),
  );
  await bag.load();
  void bag.load();
  await opened();
  // After 1000 ms the late summary has brought 100 or failed. Only then does PaymentProv compare
  // 100 with the 200 of the options, clear the bag's answer and load it a third time, which gives
  // 200.
  await vi.advanceTimersByTimeAsync(1000);
  expect(bag.answer?.data?.totalAmountPayable).toBe('200');
});
