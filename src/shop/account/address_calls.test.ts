/*
 * Checks how the address calls of ProfileProvider turn the shop's answers into lists, errors and
 * toasts, and how isKept compares one address with the shopper's address book. The tests of calls
 * set the shop's answer first, then make the call and look at the returned value, the toast or the
 * request that was sent. Tests that save an address need a signed-in shopper, because a guest is
 * turned away before a request leaves. The last test works on plain objects and needs no answer
 * from the shop.
 */
import { expect, test } from 'vitest';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { isKept } from './addresses';
import { getEmailLocally } from './email_address';
import { LOGGED_OUT } from './toast_msg';
import { testBackend } from '@/test_backend';
import { ProfileProvider } from './profile_provider';

const backend = testBackend();

const GENERIC = 'Something Went Wrong. Please try after some time!';
/**
 * Puts the outcome at the top of the answer and the reason inside data, as the shop does. Without
 * a reason, data.message is undefined.
 */
const says = (message: string, reason?: string) => ({ message, data: { message: reason } });

test.each([
  [200, says('failure', 'Address Not Found')],
  [200, { message: 'failure' }],
])('a shopper without addresses has two empty lists (%i %o)', async (status, body) => {
  backend.answer(status, body);
  expect(await ProfileProvider.getCheckoutAddressList()).toEqual({
    data: { shippingAddresses: [], billingAddresses: [] },
  });
  // Having no addresses yet is a normal state, so she must not see an error for it.
  expect(await backend.toast()).toBeUndefined();
});

// The same 'Address Not Found' that means two empty lists with a 200 is a failure with a 503, and
// she then reads the general text.
test.each([
  [200, says('failure', 'Not today'), 'Not today'],
  [503, says('failure', 'Address Not Found'), GENERIC],
])('when addresses fail to load, the shopper reads why (%i %o)', async (status, body, error) => {
  backend.answer(status, body);
  expect(await ProfileProvider.getCheckoutAddressList()).toMatchObject({ error });
  expect(await backend.toast()).toBe(error);
});

test.each([[[]], [''], [{}]])(
  'a new shopper can add her first address if %j stands for none',
  async (none) => {
    const data = { shipping_addresses: none, billing_addresses: none };
    backend.answer(200, { message: 'success', data });
    expect((await ProfileProvider.getCheckoutAddressList()).error).toBeUndefined();
  },
);

test('an address without an id is left out: a tap on it would choose none', async () => {
  const shipping_addresses = [{ id: 501 }, { firstname: 'Asha' }];
  backend.answer(200, { message: 'success', data: { shipping_addresses } });
  const { data } = await ProfileProvider.getCheckoutAddressList();
  expect(data?.shippingAddresses?.map(({ id }) => id)).toEqual([501]);
});

test.each([
  [200, { message: 'no', data: { invalid_fields: [{ message: 'Which state?' }] } }, 'Which state?'],
  [202, says('Blocker', 'Not there'), 'Not there'],
  [400, says('no', 'Not like that'), 'Not like that'],
])(
  'when the shop refuses an address, the shopper reads the reason (%i %o)',
  async (status, body, error) => {
    currentShopper.signedIn({ customer_id: '7' });
    backend.answer(status, body);
    expect(await ProfileProvider.addUpadteAddress({}, false)).toMatchObject({ error });
    expect(await backend.toast()).toBe(error);
  },
);

test('only a signed-in shopper can save an address, and its e-mail is remembered for the next one', async () => {
  backend.answer(200, { message: 'success', data: {} });
  const save = () => ProfileProvider.addUpadteAddress({ id: 5, email: 'a@b.example' }, true);
  // As a guest she gets LOGGED_OUT and nothing is sent. The same call goes through once she is
  // signed in.
  expect(await save()).toEqual({ error: LOGGED_OUT });
  expect(backend.sent).not.toHaveBeenCalled();
  currentShopper.signedIn({ customer_id: '7' });
  expect(await save()).toEqual({ error: '', success: 'Your Address Updated Successfully' });
  expect(backend.sent.mock.calls[0]![0]).toContain('/korvex/address/v1/address/5/checkout');
  expect(getEmailLocally()).toBe('a@b.example');
});

test.each([
  ['as the shop has it, but for its own way of writing', {}, true],
  ['with another label', { type: 'office' }, false],
  ['as no longer the default one', { isDefault: 0 }, false],
  ['with something that it asks for since today', { landmark: 'Opposite the mill' }, false],
  ['as an address for bills', { selectionType: 'billing' }, false],
])('whether the shop has saved an address that the app sent %s (%o): %s', (_, changed, isSo) => {
  const entry = { type: 'home', isDefault: 1, email: '', postalCode: '560025' };
  // Differs from the entry only in ways that must not matter: 'Home' for 'home', a space in the
  // postal code, and an e-mail address where the entry has an empty one. A 0 for isDefault does
  // count as entered, so it must not match the 1 here.
  const kept = { ...entry, id: 501, type: 'Home', postalCode: '560 025', selected: true };
  const book = { shippingAddresses: [{ ...kept, email: 'a@b.example' }] };
  expect(isKept({ ...entry, ...changed }, book)).toBe(isSo);
  // An entry with an id matches only the address with that id, even if all other fields agree.
  expect(isKept({ ...entry, ...changed, id: 502 }, book)).toBe(false);
});
