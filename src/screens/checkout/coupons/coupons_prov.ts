import type { ApplicableCouponsModel } from '@/shop/checkout/applicable_coupons_model';
import { OFFLINE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import {
  CheckoutProvider,
  COUPON_APPLIED,
  COUPON_REMOVED,
} from '@/shop/checkout/checkout_provider';
import { PaymentProvider } from '@/shop/checkout/payment_provider';
import { appModel } from '@/core/state/app_models';
import { ScreenLoad } from '@/core/state/screen_load';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { customSnackBar } from '@/core/popups/toast';
import { hideKeyBoard } from '@/platform/keyboard';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';

const DONE: (number | undefined)[] = [COUPON_APPLIED, COUPON_REMOVED];

/** Where the shopper found the coupon: typed, or in one of the lists. */
type Origin = 'Manual Coupon' | 'Available Coupon' | 'Applicable Coupon';

/** The coupons for the bag, and applying or removing one. */
export class CouponsProv extends ScreenLoad<ApplicableCouponsModel> {
  constructor() {
    super(() => PaymentProvider.getApplicableCoupons());
  }

  /** Call when the page opens: the coupons of an earlier visit were for another bag. */
  opens(): void {
    this.answer = undefined;
  }

  /** Returns whether the coupon is applied now; a refusal is shown to the shopper. */
  apply(code: string, origin: Origin): Promise<boolean> {
    return change(true, code, origin);
  }

  async remove(code: string): Promise<void> {
    await change(false, code, code);
  }
}

async function change(apply: boolean, code: string, label: string): Promise<boolean> {
  hideKeyBoard();
  const { error, data } = await whileBusy(async () => {
    const answer = await CheckoutProvider.couponApplyRemove(apply, code);
    // Without a connection the request was never sent, so nothing has changed.
    if (answer.error !== OFFLINE_TEXT) await appModel(ShoppingBagProv).reprice();
    return answer;
  });
  if (error) {
    PaymentPageTracking.promoCodeFailed(code, label, error);
    customSnackBar(error);
    return false;
  }
  if (!DONE.includes(data?.code)) return false;
  PaymentPageTracking.promoCodeAppRemSuccess(code, apply, label);
  const done = `Coupon Code ${apply ? 'Applied' : 'Removed'} Successfully`;
  customSnackBar(data?.message ?? done);
  return true;
}
