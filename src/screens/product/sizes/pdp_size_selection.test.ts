/*
 * Checks how the chosen size survives new prices and which finds of the size finder are accepted.
 * `offer` sets what the backend answers, and `load` then has the selection fetch it.
 */
import { expect, test, vi } from 'vitest';
import type { JsonObject } from '@/core/utils/json_record';
import { testBackend } from '@/test_backend';
import { PDPPromo } from '../offers/pdp_promo';
import { PDPProvider } from '../pdp_provider';
import { PDPSizeSelection } from './pdp_size_selection';

const { answer } = testBackend();

const offer = (...sizes: JsonObject[]) =>
  answer(200, { message: 'Success', data: { inr_you_pay: '20000', sizes } });

/**
 * The load is started first and awaited last: with fake timers, awaiting it at once could wait
 * forever.
 */
async function load(selection: PDPSizeSelection): Promise<void> {
  const loading = selection.load();
  await vi.runAllTimersAsync();
  await loading;
}

test('a chosen size gets its new price when prices reload, and is dropped once it is gone', async () => {
  const selection = new PDPSizeSelection(9, new PDPProvider('/saree/9', true, new PDPPromo(9)));
  offer({ id: 1, inr_you_pay: '20000' }, { id: 2, inr_you_pay: '22000' });
  await load(selection);
  expect(selection.selectedSize).toBeUndefined();
  selection.selectSizes(selection.sizes[1]!);

  // The order is reversed, so a selection kept by position would now give size 1.
  offer({ id: 2, inr_you_pay: '23000' }, { id: 1, inr_you_pay: '20000' });
  await load(selection);
  expect(selection.selectedSize).toMatchObject({ id: 2, displayYouPay: '23,000' });

  answer(500, 'Bad gateway');
  await load(selection);
  answer(200, { message: 'Success', data: { inr_you_pay: '20000', sizes: null } });
  await load(selection);
  // Neither a failed load nor an answer with null for sizes clears the choice or its price.
  expect(selection.selectedSize).toMatchObject({ id: 2, displayYouPay: '23,000' });

  offer({ id: 3 }, { id: 1 });
  await load(selection);
  expect(selection.selectedSize).toBeUndefined();

  // A single size is selected without a tap, even with an empty price.
  offer({ id: 1, inr_you_pay: '' });
  await load(selection);
  expect(selection.selectedSize).toMatchObject({ id: 1 });
});

test('the size finder can select a size by id or name, but only one that is on offer', async () => {
  const selection = new PDPSizeSelection(9, new PDPProvider('/saree/9', true, new PDPPromo(9)));
  offer({ id: 1, name: 'S' }, { id: 2, name: 'M' });
  await load(selection);
  // 2 finds M; 'NA' finds nothing, so M stays; 's' finds S in spite of its case; 7 is unknown, so
  // S stays.
  const chosen = [2, 'NA', 's', 7].map((found) => {
    selection.selectSizeViaSizeFinder(found);
    return selection.selectedSize?.name;
  });
  expect(chosen).toEqual(['M', 'M', 'S', 'S']);
});
