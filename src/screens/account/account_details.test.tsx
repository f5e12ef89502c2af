/*
 * Opens the real details page in a real navigator over a fake backend, acts on it as a shopper
 * would, and checks the bodies of the PUT requests, the toasts and the page that is left on top.
 * Details come from two places that the tests keep apart: the shop's answer, and those that
 * `beforeEach` puts on the device. `open` has to follow the setting of an answer, since the page
 * loads its details as it opens.
 */
import { act, cleanup, fireEvent, render, screen, within } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigatorView } from '@/core/navigation/navigator_view';
import { page } from '@/core/navigation/page_value';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import AccountDetailPage from './account_detail_page';

const Home = page('Home', async () => ({ default: () => null }));
const Details = page('Details', async () => ({ default: AccountDetailPage }));
const { sent, answer, toast } = testBackend();

/**
 * The shop's answer with two details unknown: the mobile number is null, and the birthday is the
 * shop's all-zero date, which the controller turns into undefined.
 */
const asha = {
  customer_id: 41,
  name: 'Asha',
  email: 'asha@shop.in',
  mobile: null,
  dob: '0000-00-00',
  gender: 'Female',
};
const success = (data: object) => ({ message: 'success', data });

const tap = (name: string | RegExp) =>
  act(async () => fireEvent.click(screen.getByRole('button', { name })));
const nameField = () => screen.getByLabelText<HTMLInputElement>('Full Name*');
/**
 * The bodies of the PUT requests so far, in order; requests that load something are left out. An
 * empty list means that nothing was saved.
 */
const saved = () =>
  sent.mock.calls
    .filter(([, init]) => init?.method === 'PUT')
    .map(([, init]) => JSON.parse(String(init?.body)) as unknown);

/**
 * Home lies beneath the details page, so a test can tell that the page has closed. Waiting for the
 * name field makes sure that loading is over before a test touches the form.
 */
async function open() {
  const navigator = new AppNavigator(Home(), () => Home());
  render(<NavigatorView navigator={navigator} />);
  await act(async () => void navigator.push(Details()));
  await vi.waitFor(nameField);
  return navigator;
}

// These differ from the shop's answer in number and birthday and have no gender, so a saved body
// shows which of the two the form was filled from.
beforeEach(() =>
  currentShopper.signedIn({ customer_id: '41', name: 'Asha', mobile: '98', dob: '1990-02-01' }),
);
// Unmounts the page, or the next test would find two name fields.
afterEach(cleanup);

test('details that the shop doesn’t know show as empty fields and are not sent back', async () => {
  answer(200, success(asha));
  const navigator = await open();
  for (const hint of ['Mobile No. Enter Mobile no.', 'Date of birth DD-MM-YYYY']) {
    expect(screen.getByRole('button', { name: hint })).toBeDefined();
  }
  await tap('Others');
  await tap('Save');
  // The unknown birthday is undefined and so absent from the JSON, while the unknown number is
  // sent as an empty text.
  expect(saved()).toEqual([{ name: 'Asha', mobile: '', gender: 'Others' }]);
  await vi.waitFor(() => expect(navigator.currentPage.name).toBe('/Home'));
});

// The page compares the fields with the stored details; they match, so no PUT is sent.
test('saving without a change only closes the page', async () => {
  answer(200, success(asha));
  const navigator = await open();
  await tap('Save');
  expect([navigator.currentPage.name, saved()]).toEqual(['/Home', []]);
});

// The load fails, so the form falls back on the device's details. Those hold no gender, which
// makes "Female" a change, and the body still carries the number "98" and the birthday from the
// device.
test('saving after a failed load erases nothing', async () => {
  answer(500, { message: 'x' });
  await open();
  expect(await toast()).toBe('Failed to fetch Account Details');
  await tap('Female');
  await tap('Save');
  expect(saved()).toEqual([{ name: 'Asha', mobile: '98', gender: 'Female', dob: '1990-02-01' }]);
});

test('a refused save keeps the page and what was typed, and back asks before leaving', async () => {
  answer(200, success(asha));
  const navigator = await open();
  fireEvent.change(nameField(), { target: { value: '' } });
  await tap('Save');
  // The form's own check stops the empty name, so no request has been sent yet.
  expect([screen.getByRole('alert').textContent, saved()]).toEqual(['Full Name Cant be empty', []]);

  answer(400, { message: 'Invalid', data: { invalid_fields: [{ message: 'Not a name' }] } });
  fireEvent.change(nameField(), { target: { value: 'A5' } });
  await tap('Save');
  expect(await toast()).toBe('Not a name');
  // The refused name stays in the field but doesn't reach the stored details. That difference is
  // what makes going back ask first.
  expect([nameField().value, currentShopper.details?.name]).toEqual(['A5', 'Asha']);

  // The sheet is loaded on demand, so pending imports must settle before its text can be looked
  // for.
  await act(async () => {
    navigator.back();
    await vi.dynamicImportSettled();
  });
  screen.getByText(/All details filled will be cleared/);
  await tap('Cancel');
  expect(navigator.currentPage.name).toBe('/Details');
});

test('a mobile number changed in its sheet shows, and what was typed in other fields stays', async () => {
  answer(200, success(asha));
  await open();
  fireEvent.change(nameField(), { target: { value: 'Asha R.' } });
  // Changes the stored details directly, as a finished number sheet would. The form must show "99"
  // without loading again, because a reload would overwrite the typed name.
  act(() => currentShopper.keepDetails({ ...currentShopper.details, mobile: '99' }));
  expect(screen.getByRole('button', { name: 'Mobile No. 99' })).toBeDefined();
  await tap('Save');
  expect(saved()).toEqual([{ name: 'Asha R.', mobile: '99', gender: 'Female' }]);
});

test('a new shopper gives her name before her mobile number, and both are saved', async () => {
  // The shop here has no name for her, and it answers a PUT with the details as changed, so later
  // steps see what was saved.
  sent.mockImplementation(async (_, init) => {
    const changed = init?.method === 'PUT' ? (JSON.parse(String(init.body)) as object) : {};
    return Response.json(success({ ...asha, name: '', ...changed }));
  });
  const navigator = await open();
  // With no name stored or typed, the tap shows the name's error instead of the sheet.
  await tap(/^Mobile No./);
  expect(screen.getByRole('alert').textContent).toBe('Full Name Cant be empty');
  fireEvent.change(nameField(), { target: { value: 'Noor' } });
  await tap(/^Mobile No./);
  await act(() => vi.dynamicImportSettled());
  const number = screen.getByPlaceholderText('Enter Mobile Number');
  fireEvent.change(number, { target: { value: '9845012299' } });
  await tap('Send OTP');
  await vi.waitFor(() => screen.getByRole('button', { name: 'VERIFY' }));
  const code = within(screen.getByRole('dialog')).getAllByRole('textbox');
  fireEvent.change(code[0]!, { target: { value: '123456' } });
  await tap('VERIFY');
  // A single PUT carries both name and number, though Save was never tapped.
  await vi.waitFor(() =>
    expect(saved()).toEqual([{ name: 'Noor', mobile: '9845012299', gender: 'Female' }]),
  );
  // Waits until the sheet has closed and a page is on top again. Going back then asks nothing, as
  // the typed name now equals the stored one.
  await vi.waitFor(() => expect(navigator.current.isPage).toBe(true));
  await act(async () => navigator.back());
  expect(navigator.currentPage.name).toBe('/Home');
});

test('who wants to change her e-mail address reads how to reach the shop', async () => {
  answer(200, success(asha));
  await open();
  await tap(/^Email/);
  await act(() => vi.dynamicImportSettled());
  expect(screen.getByRole('dialog').textContent).toMatch(
    /write to our customer support at \S+@\S+ or message us on WhatsApp at \+\d+/,
  );
});
