/*
 * Runs the cancellation page against a fake backend, from choosing a reason to the request that is
 * sent. The tests queue an answer before the step that fetches it, then act through roles and
 * labels as a shopper would. They cover a paid line, a shipped line paid on delivery, a line that
 * can't be cancelled and an empty list of reasons.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { MyOrderModel } from '@/shop/orders/my_order_model';
import { toastOnScreen } from '@/core/popups/toast';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import CancellationPage from './cancellation_page';

const { sent, answer, toast } = testBackend();
afterEach(cleanup);

const reasons = { message: 'success', data: [{ id: 4, reasons: 'Too late' }] };

/**
 * The given fields are spread last, so they override the defaults of a paid, cancellable line. The
 * reasons are queued before drawing because the page loads them at once, and the footer is awaited
 * because it is drawn together with the loaded form.
 */
async function open(order: object = {}, line: object = {}) {
  answer(200, reasons);
  const [orderData] = MyOrderModel.fromJson({
    data: [
      {
        order_id: 7,
        payment_method: 'UPI',
        refund_total_amount: 800,
        order_line_items: [
          { order_detail_id: 71, product_id: 5, cancel_eligibility: { cancellable: 1 }, ...line },
        ],
        ...order,
      },
    ],
  }).data!;
  const [orderLine] = orderData!.orderLineItems!;
  const page = drawOnPage(<CancellationPage orderData={orderData!} orderLine={orderLine!} />);
  await vi.waitFor(() => screen.getByRole('contentinfo'));
  return page;
}
const press = () => fireEvent.click(screen.getByRole('button', { name: 'Cancel Order' }));
const choose = (name: RegExp) => fireEvent.click(screen.getByRole('radio', { name }));
/**
 * Finds the newest request that isn't a GET, so data loaded after the change doesn't hide it. The
 * path is cut after "v1", which leaves for example /user/orders/7/71/cancel-item.
 */
const lastSent = () => {
  const isChange = ([, request]: (typeof sent.mock.calls)[0]) => request?.method !== 'GET';
  const [url, { method, body } = {}] = sent.mock.calls.findLast(isChange)!;
  return { path: new URL(String(url)).pathname.split('v1')[1], method, body: String(body) };
};

test('cancelling a paid line needs a reason and a refund target; a refusal keeps both', async () => {
  await open();
  press();
  expect(await toast()).toBe('Select cancellation reason');
  choose(/Too late/);
  press();
  expect(await toast()).toBe('Select refund source');
  // The one request so far is the load of the reasons: both presses were stopped by the form's own
  // checks.
  expect(sent).toHaveBeenCalledTimes(1);

  choose(/wallet/);
  // Choosing a radio button is a change inside the form, which takes the previous problem off the
  // screen.
  expect(toastOnScreen.value).toBeUndefined();
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Sorry' } });
  // A refusal can arrive with status 200; the text for the shopper is then in the inner message.
  answer(200, { message: 'blocker', data: { message: 'It has just left us', code: 1 } });
  press();
  await vi.waitFor(() => expect(sent).toHaveBeenCalledTimes(3));
  expect(lastSent()).toEqual({
    path: '/user/orders/7/71/cancel-item',
    method: 'PUT',
    body: '{"reason_id":"4","comments":"Sorry","refund_target":"WALLET"}',
  });
  expect(await toast()).toBe('It has just left us');
  // The two checked buttons are the reason and the refund target, both kept after the refusal.
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(2);
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'Sorry');
});

test('a line paid on delivery needs no refund target; cancelling a shipped one is only a request', async () => {
  const shipped = { status: { display_status: 'Shipped', message: 'Shipped' } };
  // COD switches off the refund question, and the status Shipped makes a successful request lead
  // to the confirmation page instead of closing this one.
  const { opened } = await open({ payment_method: 'COD' }, shipped);
  choose(/Too late/);
  expect(document.body.textContent).not.toContain('refunded');
  answer(200, { message: 'success', data: {} });
  press();
  await vi.waitFor(() => expect(opened()?.name).toBe('/CancelConfirmation'));
  expect(lastSent().body).toContain('"refund_target":""');
});

test('a line that can’t be cancelled any more tells how to ask for it', async () => {
  await open({}, { cancel_eligibility: null });
  expect(document.body.textContent).toMatch(/Already ShippedRequest to CancelYou can.*Back$/);
  expect(screen.queryByRole('radio')).toBeNull();
});

test('without reasons to choose from, the cancellation form shows an error', async () => {
  // The controller turns an empty list into an error, since a form without reasons could never be
  // sent.
  answer(200, { message: 'success', data: [] });
  drawOnPage(
    <CancellationPage
      orderData={MyOrderModel.fromJson({ data: [{}] }).data![0]!}
      orderLine={{} as never}
    />,
  );
  await vi.waitFor(() => screen.getByText("it's not you it's us!"));
});
