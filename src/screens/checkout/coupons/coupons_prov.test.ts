/*
 * Runs `apply` against prepared answers and checks its three effects together: the returned value,
 * the toast and the tracking.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { renewAppModels } from '@/core/state/app_models';
import { testBackend } from '@/test_backend';
import { CouponsProv } from './coupons_prov';

const backend = testBackend();

// Applying reprices the shared bag, so each case needs new models.
beforeEach(renewAppModels);

const success = (data: object) => [200, { message: 'success', data }] as const;

// Success alone isn't enough: the second case answers 200, but its code isn't among those that
// count as done, so nothing is shown or reported.
test.each([
  ['taken', success({ code: 1812 }), true, 'Coupon Code Applied Successfully', ['Applied']],
  ['of no effect', success({ code: 7, total_amount_payable: '900' }), false, undefined, []],
  [
    'refused',
    [202, { message: 'Blocker', data: { message: 'Too late' } }] as const,
    false,
    'Too late',
    ['Failed'],
  ],
])('a coupon that is %s', async (_, [status, answer], counts, toast, reported) => {
  const report = vi.spyOn(EngagementService, 'trackEvent').mockResolvedValue();
  backend.answer(status, answer);
  expect(await new CouponsProv().apply('SAVE10', 'Manual Coupon')).toBe(counts);
  expect(await backend.toast()).toBe(toast);
  // Other events may be sent along the way; only those about promo codes are compared.
  const events = report.mock.calls.map(([name]) => name).filter((name) => /Promo/.test(name));
  expect(events).toEqual(reported.map((outcome) => `Promo Code ${outcome}`));
});
