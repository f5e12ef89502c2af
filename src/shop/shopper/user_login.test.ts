/*
 * Checks the places where the shop's JSON comes in more than one form: a shopper with or without
 * the answer around her data, the body of a profile update, and the gift-card format of bag lines
 * and currencies.
 */
import { expect, test } from 'vitest';
import { CartItem } from './account_insights_model';
import { CCList } from '@/shop/country/country_currency_list';
import { UserLogin } from './user_login';

test('a signed-in shopper is read from a whole answer or from its data', () => {
  const data = {
    customer_id: 42,
    email: 'data@shop.in',
    mobile: 98,
    gender: null,
    action: 'login',
  };
  const user = UserLogin.fromJson({ status: 200, message: 'success', data });
  expect(UserLogin.fromJson(data)).toEqual(user);
  // The numeric id and mobile become text, the absent dob becomes the text "null", and success is
  // filled in.
  expect(user).toMatchObject({
    customer_id: '42',
    email: 'data@shop.in',
    mobile: '98',
    dob: 'null',
    action: 'login',
    success: 'Details Updated Successfully',
  });
  // Unlike dob, a missing id stays undefined.
  expect(UserLogin.fromJson({ data: {} }).customer_id).toBeUndefined();
});

test('a profile update never contains "null", and leaves out a missing birthday', () => {
  const user = UserLogin.fromJson({ name: 'Asha', gender: 'null' });
  const body = { name: 'Asha', mobile: '', gender: '' };
  expect(UserLogin.toBody(user)).toEqual(body);
  // Each of these means that no birthday is known, so the body has no dob at all.
  for (const dob of ['0000-00-00', 'null', '']) {
    expect(UserLogin.toBody({ ...user, dob })).toEqual(body);
  }
  expect(UserLogin.toBody({ ...user, dob: '1990-02-01' })).toEqual({ ...body, dob: '1990-02-01' });
});

test('lines of the bag and currencies are also read in the format for gift cards', () => {
  const line = CartItem.fromJson({ id: 5, size_id: 1, customized: { waist: 30 } }, true);
  // The id is read from "id" but written as product_id, because toJson is the same for both
  // formats.
  expect(CartItem.toJson(line)).toEqual({ product_id: 5, size_id: 1, customized: { waist: 30 } });

  const giftCard = { currencySymbol: '$', currencyCode: 'USD', countryName: 'United States' };
  // The currency code becomes the name, and the country's name is dropped.
  expect(CCList.fromJson(giftCard, true)).toEqual({ currencySymbol: '$', name: 'USD' });
  expect(() => CCList.fromJson({ currencyCode: 'USD' }, true)).toThrow('currencySymbol');
});
