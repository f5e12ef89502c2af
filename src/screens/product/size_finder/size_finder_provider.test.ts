/*
 * Tests the provider together with the real form, from filling in the fields to the request and
 * its answer. The backend is replaced by `testBackend`, which supplies the answers, records the
 * requests and gives access to the toasts. The cases cover missing fields, a successful search
 * with its units, and answers that can't be used.
 */
import { expect, test } from 'vitest';
import { ProductData } from '@/shop/product/product_data';
import { testBackend } from '@/test_backend';
import { sizeFinderHeightList } from './heights';
import { SizeFinderForm } from './size_finder_form';
import { SizeFinderProvider } from './size_finder_provider';

const { sent, answer, toast } = testBackend();

/**
 * The measurements are in centimetres, under the names with spaces that SizeFinderModel reads.
 */
const recommended = {
  size: 'm',
  'chest fitting': 'Regular',
  'waist fitting': 'Regular',
  'hips fitting': 'Regular',
  'chest size': 86,
  'waist size': 71.5,
  'hips size': 96,
};

function finderFor(sizeChartId?: number) {
  const product = ProductData.fromJson({ name: 'Lehenga' });
  return new SizeFinderProvider(new SizeFinderForm('Women'), product, () => sizeChartId);
}

/**
 * Fills in just the three required fields; bust and waist stay empty.
 */
function fill({ form }: SizeFinderProvider) {
  form.chooseHeight(sizeFinderHeightList.findIndex(({ key }) => key.startsWith('6 Feet 3 inch')));
  form.weight.edit('65');
  form.chooseBodyShape(2);
}

test('the size finder asks for missing measurements one at a time', async () => {
  const finder = finderFor();
  const { form } = finder;
  // Each entry holds the toast expected from `find`, and what the shopper does after it. A weight
  // of "0" counts as empty, so the second request for the weight is expected.
  const steps: [string, () => void][] = [
    ['Please select height', () => form.chooseHeight(5)],
    ['Please enter weight', () => form.weight.edit('0')],
    ['Please enter weight', () => form.weight.edit('65')],
    ['Please select your body shape', () => undefined],
  ];
  for (const [text, mend] of steps) {
    await finder.find();
    expect(await toast()).toBe(text);
    mend();
  }
  // A form that is incomplete must never reach the size service.
  expect(sent).not.toHaveBeenCalled();
});

test('two taps send one request, in the units of the size service', async () => {
  answer(200, recommended);
  const finder = finderFor();
  fill(finder);
  finder.form.bust.edit('38');
  // Both calls start before the answer arrives; the second finds the provider waiting and returns.
  await Promise.all([finder.find(), finder.find()]);
  expect(finder.answer?.recommendation).toMatchObject({ size: 'm', chestSize: 86 });
  expect(sent).toHaveBeenCalledOnce();
  const { pathname, searchParams } = new URL(String(sent.mock.calls[0]![0]));
  expect(pathname).toBe('/api/get_size_recommendation/');
  // The height of 6 feet 3 is sent as 190, the exception in the height list. The bust was typed in
  // inches: 38 * 2.54 = 96.52. No chart id gives "null", and the waist that was left empty gives
  // "0".
  expect(Object.fromEntries(searchParams)).toEqual({
    key: expect.stringMatching(/^\w{30}$/),
    sku_id: 'null',
    height: '190',
    weight: '65',
    body_type: '2',
    bust_size: '96.52',
    waist_size: '0',
    hips_size: '0',
  });

  finder.form.weight.convert();
  finder.startOver();
  expect(finder.answer).toBeUndefined();
  // The height survives starting over, and the bust is emptied.
  expect([finder.form.height.value, finder.form.bust.text]).toEqual(['190', '']);
});

// In turn: a failing status with a good body, an answer without a size, a measurement that isn't a
// number, and a body that isn't JSON. All of them must end in the same toast.
test.each([
  [500, recommended],
  [200, { ...recommended, size: undefined }],
  [200, { ...recommended, 'waist size': 'slim' }],
  [200, '<html>'],
])('an answer %i %o leaves the form as it is', async (status, body) => {
  answer(status, body);
  const finder = finderFor(7);
  fill(finder);
  await finder.find();
  expect(await toast()).toBe('Something Went Wrong. Please try after some time!');
  expect([finder.answer, finder.form.weight.text]).toEqual([undefined, '65']);
});
