/*
 * Tests the profile's controller against a test backend: removing, undoing and saving viewed
 * products, and the empty profile of a guest.
 */
import { expect, test } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import { UserLogin } from '@/shop/shopper/user_login';
import {
  getRecentlyViewedProducts,
  replaceRecentProductList,
} from '@/shop/product/recently_viewed';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import { MyProfileController } from './my_profile_controller';

const { sent } = testBackend();

/**
 * The names join to "ABCDE", so the order of a whole list can be checked as one short string.
 */
const products = [...'ABCDE'].map((name, index) => new ModelList({ id: index + 1, name }));
const namesOf = (list: readonly ModelList[]) => list.map(({ name }) => name).join('');

test('a product removed from the recently viewed can be restored until "Done" is tapped', async () => {
  replaceRecentProductList(products);
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 5 }));
  const profile = new MyProfileController();
  await profile.fetchRecent();
  const stored = getRecentlyViewedProducts();

  // Index 3 takes out D and index 0 then A. Undo goes backwards, A to 0 and D to 3, and the third
  // call finds nothing to restore.
  profile.toggleRecentEdit();
  profile.removeFromRecent(3);
  profile.removeFromRecent(0);
  expect(namesOf(profile.recent)).toBe('BCE');
  profile.undoRecentRemoved();
  profile.undoRecentRemoved();
  profile.undoRecentRemoved();
  expect(namesOf(profile.recent)).toBe('ABCDE');
  profile.removeFromRecent(1);
  // `toBe` compares identity: the stored list must still be the same object after the removals.
  expect(getRecentlyViewedProducts()).toBe(stored);

  profile.doneRecentChanges();
  expect(profile).toMatchObject({ isEditing: false, canUndo: false });
  await profile.fetchRecent();
  expect(namesOf(profile.recent)).toBe('ACDE');
});

// Products are stored here too, so an empty `recent` shows that a guest isn't given them.
test('a guest’s profile is empty and sends no request', async () => {
  replaceRecentProductList(products);
  const profile = new MyProfileController();
  await profile.load();
  expect(profile).toMatchObject({ recent: [], orders: { answer: {} }, wishlist: { answer: {} } });
  expect(sent).not.toHaveBeenCalled();
});
