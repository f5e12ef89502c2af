import { beforeEach, expect, test } from 'vitest';
import { prefs } from '@/core/global/preferences';
import { BagCount } from '@/core/services/bag_count';
import { SessionDetails } from '@/core/services/session_details';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { AccountInsightsModel, CartItem } from './account_insights_model';
import { CCList } from './country_currency_list';
import { UserLogin } from './user_login';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
});

test('a signed-in shopper is kept, from the whole answer or its data alone', async () => {
  const data = {
    customer_id: 42,
    email: 'data@shop.in',
    mobile: 98,
    gender: null,
    action: 'login',
  };
  const user = UserLogin.fromJson({ status: 200, message: 'success', data });
  expect(UserLogin.fromJson(data)).toEqual(user);
  expect(user).toMatchObject({
    customer_id: '42',
    email: 'data@shop.in',
    mobile: '98',
    dob: 'null',
    action: 'login',
    success: 'Details Updated Successfully',
  });
  expect(JSON.parse(prefs().getString('userDetails') ?? '')).toMatchObject({
    customer_id: '42',
    gender: null,
    action: null,
    success: null,
  });
  expect(await new SessionDetails().getUserDetails()).toMatchObject({ email: 'data@shop.in' });
  expect(UserLogin.fromJson({ data: {} }).customer_id).toBeUndefined();
});

test('a profile update leaves a missing birthday out', () => {
  const user: UserLogin = { name: 'Asha', mobile: '98' };
  const body = { name: 'Asha', mobile: '98', gender: null };
  expect(UserLogin.toBody(user)).toEqual(body);
  for (const dob of ['0000-00-00', 'null']) {
    expect(UserLogin.toBody({ ...user, dob })).toEqual(body);
  }
  expect(UserLogin.toBody({ ...user, dob: '1990-02-01' })).toEqual({ ...body, dob: '1990-02-01' });
});

test('reading the account insights brings the counts up to date', () => {
  const data = { wishlist_items: [7], cart_count: 3, cart_items: [{ product_id: 5, size_id: 1 }] };
  AccountInsightsModel.fromJson({ status: 200, data });
  expect([BagCount.bagCount.value, BagCount.wishlistCount.value]).toEqual([3, undefined]);
  expect([7, 8].map(BagCount.findProdInWishlist)).toEqual([true, false]);
  expect([1, 2].map((size) => BagCount.checkInBagProdSize(5, size))).toEqual([true, false]);

  AccountInsightsModel.fromJson({ status: 200 });
  expect(BagCount.bagCount.value).toBe(3);
  expect(() => AccountInsightsModel.fromJson({ status: '200' })).toThrow('should be');
  AccountInsightsModel.fromJson({ data: {} });
  expect(BagCount.bagCount.value).toBeUndefined();
  expect(BagCount.findProdInWishlist(7)).toBe(false);
});

test('bag lines and currencies come in a second shape for gift cards', () => {
  const line = CartItem.fromJson({ id: 5, size_id: 1, customized: { waist: 30 } }, true);
  expect(CartItem.toJson(line)).toEqual({ product_id: 5, size_id: 1, customized: { waist: 30 } });

  const giftCard = { currencySymbol: '$', currencyCode: 'USD', countryName: 'United States' };
  expect(CCList.fromJson(giftCard, true)).toEqual({ currencySymbol: '$', name: 'USD' });
  expect(() => CCList.fromJson({ currencyCode: 'USD' }, true)).toThrow('currencySymbol');
});
