/*
 * Drives the gift card form against a fake backend through three clicks: with empty fields, with a
 * refused card, and with a card that is refused although the credit grew. The variables held and
 * redeem are the backend's state, and the test changes them between clicks.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { AddGiftCardForm } from './add_gift_card_form';

const backend = testBackend();

afterEach(cleanup);

/**
 * The async act also lets the promises started by the click settle before the checks.
 */
const add = () =>
  act(async () => fireEvent.click(screen.getByRole('button', { name: 'Add to Credit' })));
const type = (input: HTMLElement, value: string) => fireEvent.change(input, { target: { value } });

test('a gift card number keeps its zeros, and the fields are emptied only once the card is added', async () => {
  const asked: string[] = [];
  let held = 250;
  // One refusal serves both attempts, so only the change in credit can make their outcomes differ.
  const refusal = () => Response.json({ message: 'Blocker', data: { code: 1 } }, { status: 202 });
  let redeem = refusal;
  backend.sent.mockImplementation(async (url) => {
    asked.push(String(url));
    if (asked.at(-1)!.includes('/gift-card/')) return redeem();
    return Response.json({ message: 'success', data: { buckets: [{ credit: held }] } });
  });
  const loadCredit = vi.fn(async () => undefined);
  const onAdded = vi.fn();
  drawOnPage(<AddGiftCardForm place="Wallet" loadCredit={loadCredit} onAdded={onAdded} />);
  const [number, pin] = screen.getAllByRole<HTMLInputElement>('textbox') as [
    HTMLInputElement,
    HTMLInputElement,
  ];
  await add();
  expect(screen.getAllByText("Field can't be Empty")).toHaveLength(2);
  // Validation stops the empty form before any request.
  expect(backend.sent).not.toHaveBeenCalled();

  // One digit too many in each field: 17 are cut to 16 and 5 to 4, and the leading zeros must
  // survive.
  type(number, '00421180250000149');
  type(pin, '02468');
  await add();
  expect(asked.filter((url) => url.includes('gift-card'))).toEqual([
    expect.stringMatching(/\/gift-card\/0042118025000014\/0246$/),
  ]);
  expect(await backend.toast()).toBe('Unable to add Gift Card, Please try after sometime');
  expect([number.value, pin.value]).toEqual(['0042 1180 2500 0014', '0246']);
  // The credit is reloaded after a refusal too, but onAdded must wait for success.
  expect([loadCredit.mock.calls.length, onAdded.mock.calls.length]).toEqual([1, 0]);

  // The shop adds the card, but answers that it was already used.
  redeem = () => {
    // The credit rises from 250 to 2250 while the answer stays a refusal.
    held = 2250;
    return refusal();
  };
  await add();
  expect(await backend.toast()).toBe('Gift card added successfully.');
  expect([number.value, pin.value]).toEqual(['', '']);
  expect([loadCredit.mock.calls.length, onAdded.mock.calls.length]).toEqual([2, 1]);
});
