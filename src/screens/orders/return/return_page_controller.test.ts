/*
 * Tests ReturnPageController without rendering anything: answers are set through its methods, and
 * problem() tells which one is missing next. Requests go to a fake backend, so the tests can set
 * its replies and inspect the bodies that were sent. They cover the order of the questions, bank
 * details for cash orders, a return that already exists, and exchanges.
 */
import { expect, test, vi } from 'vitest';
import { OrderData } from '@/shop/orders/my_order_model';
import { OrderLineItems } from '@/shop/orders/order_line_items';
import {
  ALTERATION,
  EXCHANGE,
  OTHER_PRODUCT,
  REFUND,
  SAME_PRODUCT,
  TO_ORIGINAL_SOURCE,
  TO_WALLET,
} from '@/shop/orders/request_choices';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome } from '@/shop/navigation/pages';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { deployment } from '@/platform/deployment';
import { testBackend } from '@/test_backend';
import { ReturnPageController } from './return_page_controller';

const { sent, answer, toast } = testBackend();

const line = {
  order_id: 7,
  order_detail_id: 71,
  product_id: 5,
  product_link: '/products/dress/5',
  status: { display_status: 'Delivered' },
  return_eligibility: { returnable: 1 },
};

/**
 * Builds a fresh controller for each test, so no answers carry over. The payment method is the
 * only thing that varies, because "Cod" is what brings in the bank details.
 */
const returning = (paymentMethod = 'UPI') =>
  new ReturnPageController({
    orderLine: OrderLineItems.fromJson(line),
    orderData: OrderData.fromJson({ order_id: 7, payment_method: paymentMethod }),
  });

const page = () => new AppNavigator(AppHome(), () => AppHome()).currentPage;
/**
 * Searches from the end and skips requests without a body, so a later GET doesn't hide the one
 * that was submitted. It throws if nothing with a body was sent.
 */
const lastBody = () =>
  JSON.parse(String(sent.mock.calls.findLast(([, request]) => request?.body)![1]!.body));
const missing = (request: ReturnPageController) => request.problem()?.text;

test('the return form names the first missing answer, one at a time', () => {
  const request = returning();
  expect(missing(request)).toBe('Please select a reason');
  // This reason requires photos and none are added, so the photo message comes before the one
  // about the method. The next reason doesn't, which moves the form on.
  request.selReason({ id: 3, productPhotoRequired: true });
  expect(missing(request)).toBe('Please upload recieved product images');
  request.selReason({ id: 1, productPhotoRequired: false });
  expect(missing(request)).toBe('Please select a return method');
  request.updateReturnGroup(ALTERATION);
  expect(missing(request)).toBeUndefined();
  request.updateReturnGroup(REFUND);
  expect(missing(request)).toBe('Please select a option to get refund');
  request.updateRefundGroup(TO_ORIGINAL_SOURCE);
  expect(missing(request)).toBeUndefined();
  // Going to another method and back must forget the refund source, or a choice made earlier would
  // be sent without being asked for again.
  request.updateReturnGroup(EXCHANGE);
  request.updateReturnGroup(REFUND);
  expect(missing(request)).toBe('Please select a option to get refund');
});

test('an order paid in cash is refunded to a bank account, which is never reported or logged', async () => {
  // Drops calls recorded earlier, so the count of one further down belongs to this test.
  forgetRecordedCalls();
  const request = returning('Cod');
  request.selReason({ id: 1, productPhotoRequired: false });
  request.updateReturnGroup(REFUND);
  request.updateRefundGroup(TO_WALLET);
  // Even for a cash order, the wallet needs no bank account.
  expect(missing(request)).toBeUndefined();
  request.updateRefundGroup(TO_ORIGINAL_SOURCE);
  // In the order of BankDetails.fields. The second entry repeats the account number but ends in 5
  // instead of 4, so all fields are filled and only the mismatch is left to report.
  const typed = ['991234', '991235', 'Asha Raman', 'LOTS0001234', 'Lotus Bank', 'Bengaluru'];
  expect(missing(request)).toBe('Please enter Account Number');
  for (const [index, text] of typed.entries()) request.bank.fields[index]!.text.value = text;
  expect(missing(request)).toBe('Your account no doesnt match each other');
  request.bank.fields[1]!.text.value = '991234';
  expect(missing(request)).toBeUndefined();

  // The status is 200 but the body says "blocker": a refusal is recognised by its message, and the
  // shop's own text reaches the toast.
  answer(200, { message: 'blocker', data: { message: 'We can’t find this bank' } });
  await request.returnButtonAction(page());
  expect(await toast()).toBe('We can’t find this bank');
  // The repeated account number is absent, because toJson leaves it out; it only serves the
  // comparison on the form.
  expect(lastBody()).toEqual({
    reason_id: 1,
    comments: '',
    return_type: 'RETURN',
    bank_details: {
      account_number: '991234',
      account_holder_name: 'Asha Raman',
      ifsc: 'LOTS0001234',
      bank_name: 'Lotus Bank',
      branch_name: 'Bengaluru',
    },
  });
  // Waits until an analytics call has been recorded. Otherwise the next check could pass merely
  // because nothing had been reported yet.
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  expect(JSON.stringify(recordedCalls())).not.toMatch(/991234|LOTS0001234|Lotus/);
});

test('a return that was already requested on another phone isn’t shown as a new one', async () => {
  const request = returning();
  request.selReason({ id: 1, productPhotoRequired: false });
  request.updateReturnGroup(REFUND);
  request.updateRefundGroup(TO_WALLET);
  // The same line as the shop would now list it, with the return already initiated.
  const asked = { order_line_items: [{ ...line, is_return_initiated: 1 }] };
  // Replies by method: reading orders succeeds and shows the initiated return, while anything else
  // is refused. The toast expected below is therefore not the refusal's own text.
  sent.mockImplementation(async (_, request) =>
    Response.json(
      request?.method === 'GET'
        ? { message: 'success', data: [asked] }
        : { message: 'blocker', data: { message: 'You have asked for this already.' } },
    ),
  );
  await request.returnButtonAction(page());
  expect(await toast()).toBe('Your return request has been submitted for review');
});

test('an exchange needs a product that was found, and one of its sizes', async () => {
  // Has a single size, which the test picks as sizes[0] after each load.
  const product = (id: number) => ({
    message: 'success',
    data: { product_id: id, size_act_token: ['3|M|x|100|0|100|100|1'] },
  });
  const request = returning();
  const { exchange } = request;
  request.selReason({ id: 1, productPhotoRequired: false });
  request.updateReturnGroup(EXCHANGE);
  expect(missing(request)).toBe('Please select a exchange method');

  answer(503, { message: 'Closed' });
  await exchange.updateExchnageGroup(SAME_PRODUCT);
  // A failed load leaves the exchange method unselected, so the same question is still open and a
  // second tap can try again.
  expect([await toast(), missing(request)]).toEqual(['Closed', 'Please select a exchange method']);
  answer(200, product(5));
  await exchange.updateExchnageGroup(SAME_PRODUCT);
  expect(missing(request)).toBe('Please select product size');
  exchange.selSizeExchnage(exchange.product!.sizes![0]!);
  expect(missing(request)).toBeUndefined();

  // Switching the source drops the product and its size, so the form goes back to asking for a
  // product.
  await exchange.updateExchnageGroup(OTHER_PRODUCT);
  expect(missing(request)).toBe('Please provide a product to exchange');
  // Resets the count, so that zero calls proves the foreign link was turned down before any
  // request. Its path looks like a product's; only the origin is wrong.
  sent.mockClear();
  exchange.productLink.value = 'https://elsewhere.example/products/dress/6';
  await exchange.submitLink();
  expect([await toast(), sent.mock.calls.length]).toEqual(['Provide Correct Product Link', 0]);
  answer(200, product(6));
  exchange.productLink.value = `${deployment.siteOrigin}/products/dress/6`;
  await exchange.submitLink();
  expect(missing(request)).toBe('Please select product size');
  exchange.selSizeExchnage(exchange.product!.sizes![0]!);
  // A refusal is enough here, since the test only looks at the body that was sent.
  answer(200, { message: 'blocker', data: { message: 'Sold' } });
  await request.returnButtonAction(page());
  // The id is 6, from the pasted link, and not 5, the product being returned and the one loaded
  // first.
  expect(lastBody().products).toEqual([{ id: 6, size_id: 3 }]);
});
