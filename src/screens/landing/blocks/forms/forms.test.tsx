/*
 * Draws the form blocks on a test page, fills them in as a shopper would and checks what reaches
 * the shop. The two network methods are replaced by mocks before each test, so the answers can be
 * chosen and the arguments compared. Toasts, opened pages and tracking calls are read back from
 * the app's own state and its recorder.
 */
import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { CardLayout } from '@/shop/landing/landing_model';
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { customSnackBar, toastOnScreen } from '@/core/popups/toast';
import { recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import { FormBlockPage, HTMLLayout, InsiderLowerWidget } from './form_chunk';

/**
 * Typed after the real methods, so a change of their parameters or answers shows up here as a type
 * error.
 */
const submitted = vi.fn<typeof LandingNetworkProvider.submitWeddingOutfit>();
const subscribed = vi.fn<typeof LandingNetworkProvider.getSubscription>();
const place = { blockIndex: 3, pageName: 'Wedding' };
const card = CardLayout.fromJson({ heading: 'An outfit in mind?' });

beforeEach(async () => {
  await setupLocator();
  customSnackBar(undefined);
  // Resetting drops the calls and queued answers of the previous test. Accepting is then the
  // default, and a test that wants a refusal queues one.
  submitted.mockReset().mockResolvedValue(true);
  // This mock gets no default answer; a test that subscribes has to set one.
  subscribed.mockReset();
  vi.spyOn(LandingNetworkProvider, 'submitWeddingOutfit').mockImplementation(submitted);
  vi.spyOn(LandingNetworkProvider, 'getSubscription').mockImplementation(subscribed);
});
afterEach(cleanup);

/**
 * Sets the whole value in one change event. The input's `maxLength` limits typing by a user, not a
 * value set by script, so it doesn't cut the text here.
 */
const type = (hint: string | RegExp, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(hint), { target: { value } });
/**
 * Waits, because submitting runs in an async handler and a toast may follow later than the click.
 */
const toast = (message: string) =>
  waitFor(() => expect(toastOnScreen.value?.message).toBe(message));

test('the wedding enquiry asks for three valid entries and sends them together', async () => {
  drawOnPage(<FormBlockPage card={card} {...place} />);
  const enter = (hint: string, value: string) => {
    type(hint, value);
    fireEvent.click(screen.getByRole('button'));
  };
  enter('Your Email ID', 'me@shop');
  await toast('Enter a valid email address');
  enter('Your Email ID', 'me@shop.in');
  // The first number has ten digits but starts with 6, the second starts with 9 but has nine
  // digits. Both leave the form on the same step, so the same hint is found each time.
  for (const wrong of ['6812345678', '981234567']) enter('Enter Mobile Number', wrong);
  await toast('Please Enter a valid Mobile number');
  enter('Enter Mobile Number', '9812345678');
  enter('Enter Message', '');
  await toast('Please Enter a valid Message');

  // Only the next call is refused; the one after it falls back to the accepting default.
  submitted.mockResolvedValueOnce(false);
  enter('Enter Message', 'Gold');
  await waitFor(() => expect(submitted).toHaveBeenCalledTimes(1));
  // After a refusal the message must still be there, so that a second click can send it again.
  expect(screen.getByPlaceholderText('Enter Message')).toHaveProperty('value', 'Gold');
  fireEvent.click(screen.getByRole('button'));
  expect(await screen.findByPlaceholderText('Your Email ID')).toHaveProperty('value', '');
  // In the order of the method's parameters: email, page name, message, number, block index,
  // heading. Expecting the same list twice proves that the refused attempt lost none of the
  // entries.
  const sent = ['me@shop.in', 'Wedding', 'Gold', '9812345678', 3, 'An outfit in mind?'];
  expect(submitted.mock.calls).toEqual([sent, sent]);
});

test('the enquiry form sends only valid entries and is emptied once the shop has accepted them', async () => {
  drawOnPage(<HTMLLayout card={card} {...place} />);
  type('Email here', 'me@shop.in');
  // Three digits, below the minimum of 7, while the other two fields are filled in correctly.
  type('Contact Number here', '981');
  type(/^Message/, 'Gold');
  fireEvent.click(screen.getByText('SUBMIT'));
  expect(screen.getByText('Mobile Number must be of 7 to 15 digits')).toBeTruthy();
  expect(submitted).not.toHaveBeenCalled();

  type('Contact Number here', '9812345678');
  fireEvent.click(screen.getByText('SUBMIT'));
  await waitFor(() =>
    expect(screen.getByPlaceholderText('Email here')).toHaveProperty('value', ''),
  );
  expect(submitted).toHaveBeenCalledTimes(1);
  // Emptying the fields must not leave them marked as missing. `queryAllByText` gives an empty
  // list where `getByText` would throw.
  await waitFor(() => expect(screen.queryAllByText("Field can't be Empty")).toEqual([]));
});

test('a link in the text opens inside the app', () => {
  const sub_heading = 'See our <a href="/terms">Terms</a>';
  const { opened } = drawOnPage(<HTMLLayout card={{ ...card, sub_heading }} {...place} />);
  fireEvent.click(screen.getByText('Terms'));
  // The relative link `/terms` has been completed with the address of the test page.
  expect(opened()).toMatchObject({ name: '/WebViewContainer', url: 'http://localhost:5173/terms' });
});

test('the newsletter accepts only valid addresses and tells the shopper the result', async () => {
  drawOnPage(<InsiderLowerWidget rowIndex={7} />);
  type(/EMAIL/, 'me@shop');
  fireEvent.click(screen.getByText('SUBSCRIBE'));
  await toast('Please enter valid email');
  expect(subscribed).not.toHaveBeenCalled();

  // An answer with a `message` but no `success`, so the message itself is what the shopper must
  // see.
  subscribed.mockResolvedValue({ message: 'Already subscribed' });
  type(/EMAIL/, 'me@shop.in');
  fireEvent.click(screen.getByText('SUBSCRIBE'));
  await toast('Already subscribed');
  expect(screen.getByPlaceholderText(/EMAIL/)).toHaveProperty('value', '');
  const [event] = recordedCalls('Segment', 'track');
  // Tracking counts from 1: row index 7 is recorded as 8, and column 0 as 1.
  expect(JSON.stringify(event)).toContain('"row_number":8,"column_number":1');
});
