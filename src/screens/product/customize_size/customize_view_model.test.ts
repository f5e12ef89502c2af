/*
 * Drives the view model and `submitCustomization` against a faked backend, without drawing a page.
 * Most tests queue an answer and load a model through `opened`, then change it as the widgets
 * would and check its state. The later ones also look at the request that was sent and at what the
 * phone has saved. Country, bag and preferences are shared state outside the model, so a test that
 * needs a certain country or bag line sets it before opening the form.
 */
import { afterEach, expect, test } from 'vitest';
import type { JsonObject } from '@/core/utils/json_record';
import { currentPlace } from '@/shop/shopper/current_place';
import { prefs } from '@/core/state/preferences';
import type { CustomizeProps } from '@/shop/navigation/pages';
import { BagCount } from '@/shop/shopper/bag_count';
import { testBackend } from '@/test_backend';
import { CustomizeViewModel } from './customize_view_model';
import { submitCustomization } from './submit_customization';

const { sent, answer, toast } = testBackend();

// Both are module-wide, so a country or a bag line left behind would change the outcome of the
// next test.
afterEach(() => {
  currentPlace.globalIpCountryCode = 'IN';
  BagCount.reset();
});

/**
 * The tests rely on the ids 3 and 4 and on the names M and L from these two strings.
 */
const M = '3|M||25000|20|20000|20000|0';
const L = '4|L||25000|0|25000|25000|0';
/**
 * The two lists of sizes differ on purpose: L alone in the second one shows which list was read.
 */
const form = {
  product_id: 12,
  product_price: 1234.6,
  size_act_token: [M, L],
  size_act_token_usa: [L],
  measurement_attributes: [
    { name: 'Chest', label: 'Chest', numeric: true },
    { name: 'Waist', label: 'Waist', numeric: true },
    { name: 'Sleeves', label: 'Sleeves', numeric: false },
  ],
};

/**
 * The answer has to be queued before `load` sends the request. The fields are picked by position,
 * so `measurement_attributes` must keep its order of chest, waist and sleeves. A second call
 * within a test acts as opening the page again, with the same preferences and bag.
 */
async function opened(more: Partial<CustomizeProps> = {}, data: JsonObject = form) {
  answer(200, { status: 200, message: 'SUCCESS', data });
  const props: CustomizeProps = { product: { id: 12, customizable: true } as never, ...more };
  const model = new CustomizeViewModel(props);
  await model.load();
  const [chest, waist, sleeves] = model.fields;
  return { props, model, chest: chest!, waist: waist!, sleeves: sleeves! };
}

// The shop's own message is shown if the answer carries one, and a general text if it doesn't. A
// success without data, or with a list in its place, counts as a failure too.
test.each<[string, number, unknown]>([
  ['Closed for today', 202, { message: 'Blocker', data: { message: 'Closed for today' } }],
  ['Closed for today', 200, { message: 'no', data: { message: 'Closed for today' } }],
  ['Something Went Wrong', 202, { message: 'Blocker' }],
  ['Something Went Wrong', 200, { message: 'Success' }],
  ['Something Went Wrong', 200, { message: 'Success', data: [] }],
])('shows "%s" after HTTP %i with %j', async (text, status, body) => {
  answer(status, body);
  const model = new CustomizeViewModel({ product: { id: 12 } as never });
  await model.load();
  expect(model.error).toContain(text);
  // A failed answer isn't asked for a second time.
  expect(sent).toHaveBeenCalledOnce();
});

test('the sizes and prices are those of the shopper’s country', async () => {
  // Set before the form is opened, as the answer is read for the country of that moment.
  currentPlace.globalIpCountryCode = 'US';
  const { model } = await opened();
  expect(model.sizes.map(({ name }) => name)).toEqual(['L']);
  // 1234.6 is rounded to 1235.
  expect(model.answer?.data?.productPrice).toBe(1235);
});

test('measurements and colours can only be entered after choosing a size', async () => {
  const { model, chest } = await opened();
  model.onFieldEnableDisabled(chest, true);
  model.onColorChangeRequiredChanged();
  // Both calls were refused for want of a size, so nothing was switched on and the count is still
  // 0.
  expect(model).toMatchObject({ customizationCount: 0, sizeError: 'Please select a size' });
  model.selectSize(model.sizes[0]!);
  expect(model.sizeError).toBeUndefined();
  // A size alone isn't an order to customize: no field has an error, but nothing is enabled or
  // requested either, so the check ends with the toast.
  expect(model.validateForm()).toBe(false);
  expect(await toast()).toBe('Customization details cannot be empty');
});

test.each([
  ['', 'This field cannot be blank'],
  ['1.2.3', 'Please enter valid numeric value'],
  ['.', 'Please enter valid numeric value'],
  ['12.5', undefined],
])('a chest measurement of "%s": %s', async (text, problem) => {
  const { model, chest, waist, sleeves } = await opened();
  model.selectSize(model.sizes[0]!);
  model.onFieldEnableDisabled(chest, true);
  model.onFieldEnableDisabled(sleeves, true);
  chest.controller.value = text;
  sleeves.controller.value = ' ';
  expect(model.validateForm()).toBe(problem === undefined);
  // Waist is empty but not enabled, so it isn't checked. Sleeves isn't numeric, and a single space
  // passes because just the empty text counts as blank.
  expect([chest.error, waist.error, sleeves.error]).toEqual([problem, undefined, undefined]);
});

test('a product that can’t be customized is ordered as it is', async () => {
  const fixed = { ...form, customizable_size: false, customizable_color: false };
  const { model } = await opened({}, fixed);
  model.selectSize(model.sizes[0]!);
  // With both parts switched off by the shop, the check for empty details is skipped and no
  // answers are sent.
  expect([model.validateForm(), model.isCustomized, model.getFormData()]).toEqual([
    true,
    false,
    {},
  ]);
});

test('each size keeps its measurements; a size without any starts with those on the form', async () => {
  const kept = (sizeId: number, Chest: string) =>
    prefs().set(`custom_size_12_${sizeId}`, JSON.stringify({ parameters: { Chest } }));
  const XL = '5|XL||25000|0|25000|25000|0';
  const { model, chest } = await opened({}, { ...form, size_act_token: [M, L, XL] });
  const seen = () => [chest.controller.value, model.isHalfFilled];
  const [medium, large, extra] = model.sizes;
  // Written after the form was loaded, yet still found, because saved measurements are looked up
  // when a size is selected.
  kept(3, '36');
  kept(5, '44');
  model.selectSize(medium!);
  model.selectSize(large!);
  // L has nothing saved, so the 36 of M stays on the form. It becomes the new starting point for L
  // and doesn't count as typed.
  expect(seen()).toEqual(['36', false]);
  model.selectSize(extra!);
  expect(seen()).toEqual(['44', false]);

  chest.controller.value = '45';
  model.selectSize(medium!);
  // The chest is back at the saved 36, but the form is still half filled: the 45 typed for XL
  // waits as a draft.
  expect(seen()).toEqual(['36', true]);
  model.selectSize(extra!);
  // The draft wins over the saved 44, and it still counts as typed after coming back.
  expect(seen()).toEqual(['45', true]);
});

const bagAnswer = (code?: number, sizeId = 3) => ({
  message: 'success',
  data: { code, cart_items: [{ product_id: 12, size_id: sizeId }], total_items: 1 },
});
const lastBody = () => JSON.parse(String(sent.mock.lastCall![1]?.body));
/**
 * The base address just lets a relative path be parsed; the path alone is compared.
 */
const lastPath = () => new URL(String(sent.mock.lastCall![0]), 'http://shop').pathname;

test('measurements are saved once the bag has them, and change the same line the next time', async () => {
  const first = await opened();
  first.model.selectSize(first.model.sizes[0]!);
  first.model.onFieldEnableDisabled(first.chest, true);
  first.chest.controller.value = '38';
  first.model.onColorChangeRequiredChanged();
  first.model.colourCode.value = '71-LL';
  // One enabled field and the colour change make 2.
  expect([first.model.customizationCount, first.model.isHalfFilled]).toEqual([2, true]);

  answer(400, { message: 'no' });
  expect(await submitCustomization(first.props, first.model)).toBe(false);
  // A refused order must leave nothing on the phone, or the next visit would show measurements
  // that the bag never got.
  expect(prefs().keys.filter((key) => key.startsWith('custom_size_'))).toEqual([]);

  answer(200, bagAnswer());
  expect(await submitCustomization(first.props, first.model)).toBe(true);
  // Fields that weren't enabled are sent as empty texts, and the model's unit "in" goes out as
  // "inch".
  const customization = {
    colour_code: '71-LL',
    measurement_known: true,
    measurement_unit: 'inch',
    parameters: { Chest: '38', Waist: '', Sleeves: '' },
    additional_requests: '',
  };
  expect(lastBody()).toEqual({
    products: { id: 12, size_id: 3, quantity: 1, customize: true, customization },
  });

  const { props, model, chest, waist } = await opened();
  model.selectSize(model.sizes[0]!);
  // Filling the form from saved answers enables just the fields that have a text, so Waist stays
  // off.
  expect([chest.enabled, chest.controller.value, waist.enabled]).toEqual([true, '38', false]);
  expect([model.colourCode.value, model.isHalfFilled]).toEqual(['71-LL', false]);
  chest.controller.value = '39';
  // Going to L and back puts the 39 through a draft, which must not be replaced by the saved 38.
  model.selectSize(model.sizes[1]!);
  model.selectSize(model.sizes[0]!);
  expect([chest.controller.value, model.isHalfFilled]).toEqual(['39', true]);
  answer(200, bagAnswer(1603));
  expect(await submitCustomization(props, model)).toBe(true);
  expect(lastPath()).toMatch(/\/update-cart\/12\/3$/);

  // With the bag emptied, the same model is posted as a new line: saved measurements alone don't
  // make it an update.
  BagCount.reset();
  answer(200, bagAnswer());
  expect(await submitCustomization(props, model)).toBe(true);
  expect(lastPath()).toMatch(/\/cart$/);
});

test('changing the size of a line in the bag also moves its saved measurements', async () => {
  BagCount.adoptBag([{ productId: 12, sizeId: 3 }]);
  prefs().set('custom_size_12_3', '{}');
  // Belongs to product 123, whose key also begins with "custom_size_12". It must survive when the
  // sizes of product 12 are cleared.
  prefs().set('custom_size_123_7', '{}');
  const preCustomizedData = { size_id: 3, measurement_unit: 'cm', parameters: { Waist: 71 } };
  const { props, model, waist } = await opened({ mode: 'cart', preCustomizedData });
  // The line's own size is selected on loading, without a call of `selectSize`, and the number 71
  // arrives in the field as text.
  expect([model.selectedSize?.name, model.unit, waist.controller.value]).toEqual(['M', 'cm', '71']);
  model.selectSize(model.sizes[1]!);
  answer(200, bagAnswer(1603, 4));
  expect(await submitCustomization(props, model)).toBe(true);
  // The path names the size that the line had, 3, while the body carries the new one, 4.
  expect(lastPath()).toMatch(/\/update-cart\/12\/3$/);
  expect(lastBody()).toMatchObject({ product_id: 12, size_id: 4, quantity: 1, parent_id: 0 });
  const drafts = prefs().keys.filter((key) => key.startsWith('custom_size_'));
  // Sorted by character code, "3" comes before "_", which puts product 123 first.
  expect(drafts.toSorted()).toEqual(['custom_size_123_7', 'custom_size_12_4']);
});
