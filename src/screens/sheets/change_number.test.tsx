/*
 * Walks through the whole change of a mobile number against a fake backend: two refused numbers,
 * an accepted one, a return to correct it, the code, and the saving. The steps depend on each
 * other, as each starts from the sheet that the one before has left open.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigatorView } from '@/core/navigation/navigator_view';
import { page } from '@/core/navigation/page_value';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import { changeNo } from './change_number_sheet';

/**
 * An empty page, there only so that the sheets have something to open on.
 */
const Account = page('Account', async () => ({ default: () => null }));
const { sent } = testBackend();
const asha = { customer_id: '41', name: 'Asha', email: 'asha@shop.in', mobile: '98' };

/**
 * The asynchronous `act` lets promises and state updates started by the click settle before the
 * next step.
 */
const tap = (name: string) =>
  act(async () => fireEvent.click(screen.getByRole('button', { name })));
const type = (input: HTMLElement, value: string) => fireEvent.change(input, { target: { value } });
const numberField = () => screen.getByPlaceholderText<HTMLInputElement>('Enter Mobile Number');
/** The method, the last part of the path and the body of each request. */
const requests = () =>
  sent.mock.calls.map(([url, init]) => [
    init?.method,
    String(url).split('/').at(-1),
    JSON.parse(String(init?.body)) as unknown,
  ]);

afterEach(cleanup);

it('a new mobile number is saved once the code sent by e-mail is entered', async () => {
  currentShopper.signedIn(asha);
  // A PUT is answered with the shopper's details overlaid by what was sent, as if they had been
  // saved. Other requests get the details unchanged.
  sent.mockImplementation(async (_, init) => {
    const saved = init?.method === 'PUT' ? (JSON.parse(String(init.body)) as object) : {};
    return new Response(JSON.stringify({ message: 'success', data: { ...asha, ...saved } }));
  });
  const navigator = new AppNavigator(Account(), () => Account());
  render(<NavigatorView navigator={navigator} />);
  // Kept to compare with at the end: being back on this page shows that the sheets have closed.
  const { current } = navigator;
  await act(async () => changeNo(current, asha.email, asha, '', 4));

  // Five digits are too few, so the sheet stays open with an error and the same field can be
  // filled again.
  type(numberField(), '98450');
  await tap('Send OTP');
  expect(screen.getByRole('alert').textContent).toContain('7 to 15 digits');
  type(numberField(), '+1 202 555 0143');
  await tap('Send OTP');
  expect(screen.getByRole('alert').textContent).toContain('without its country code');
  // The shopper's own country code is accepted and taken off. The field shows 9845012299 when she
  // comes back to it.
  type(numberField(), '+91 98450 12299');
  await tap('Send OTP');
  await vi.waitFor(() => expect(screen.getByText(asha.email)).toBeDefined());
  await tap('Change Number');
  expect(numberField().value).toBe('9845012299');
  await tap('Send OTP');

  await vi.waitFor(() => expect(screen.getAllByRole('textbox')).toHaveLength(6));
  // The whole code goes into the first of the six boxes. It is sent as a number, so '012345'
  // arrives as 12345.
  type(screen.getAllByRole('textbox')[0]!, '012345');
  await tap('VERIFY');
  await vi.waitFor(() => expect(navigator.current).toBe(current));
  const code = { intent: 'update_mobile_number', communicator: 'email', email: asha.email };
  // Only the last two requests matter here: the code must be verified before the number is saved.
  expect(requests().slice(-2)).toEqual([
    ['POST', 'otp-verify', { ...code, otp: 12345 }],
    ['PUT', '41', { name: 'Asha', mobile: '9845012299', gender: '' }],
  ]);
  expect(currentShopper.details?.mobile).toBe('9845012299');
});
