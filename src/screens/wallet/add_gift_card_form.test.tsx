import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { AddGiftCardForm } from './add_gift_card_form';

const backend = testBackend();

afterEach(cleanup);

const add = () =>
  act(async () => fireEvent.click(screen.getByRole('button', { name: 'Add to Credit' })));
const type = (input: HTMLElement, value: string) => fireEvent.change(input, { target: { value } });

test('a gift card keeps its digits, and its fields until the shop has taken it', async () => {
  const loadCredit = vi.fn(async () => undefined);
  const onAdded = vi.fn();
  drawOnPage(<AddGiftCardForm place="Wallet" loadCredit={loadCredit} onAdded={onAdded} />);
  const [number, pin] = screen.getAllByRole<HTMLInputElement>('textbox') as [
    HTMLInputElement,
    HTMLInputElement,
  ];
  await add();
  expect(screen.getAllByText("Field can't be Empty")).toHaveLength(2);
  expect(backend.sent).not.toHaveBeenCalled();

  type(number, '00421180250000149');
  type(pin, '02468');
  backend.answer(202, { message: 'Blocker', data: { code: 1 } });
  await add();
  expect(String(backend.sent.mock.lastCall![0])).toMatch(/\/gift-card\/0042118025000014\/0246$/);
  expect(await backend.toast()).toBe('Unable to add Gift Card, Please try after sometime');
  expect([number.value, pin.value]).toEqual(['0042 1180 2500 0014', '0246']);
  expect(loadCredit).not.toHaveBeenCalled();

  // The answer is lost, but the card may be credit by now.
  backend.sent.mockRejectedValue(new TypeError('Failed to fetch'));
  await add();
  expect(loadCredit).toHaveBeenCalledOnce();
  expect(pin.value).toBe('0246');
  expect(onAdded).not.toHaveBeenCalled();

  backend.answer(200, { message: 'success', data: {} });
  await add();
  expect(await backend.toast()).toBe('Gift card added successfully.');
  expect([number.value, pin.value]).toEqual(['', '']);
  expect(loadCredit).toHaveBeenCalledTimes(2);
  expect(onAdded).toHaveBeenCalledOnce();
});
