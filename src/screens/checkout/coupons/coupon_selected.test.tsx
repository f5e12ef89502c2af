/*
 * Checks that a failed load of the coupons still leaves the shopper a way to the page where she
 * can type one.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { appModel } from '@/core/state/app_models';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { CouponSelected } from './coupon_selected';
import { CouponsProv } from './coupons_prov';

const backend = testBackend();

test("a coupon can be typed even if the list of coupons can't be loaded", async () => {
  backend.answer(502, 'Bad Gateway');
  // Loading ends before the box is drawn, so its first drawing already sees the failure.
  await appModel(CouponsProv).load();
  const page = drawOnPage(<CouponSelected />);
  fireEvent.click(screen.getByRole('button', { name: 'APPLY COUPON' }));
  expect(page.opened()?.name).toBe('/CouponsList');
});
