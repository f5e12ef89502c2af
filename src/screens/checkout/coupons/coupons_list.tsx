/*
 * Lets the shopper apply a coupon by typing its code or by tapping one in two lists. Both ways end
 * in the same `apply`, which differs only in the origin that it passes on for tracking.
 * CouponsProv sends the request and shows any refusal; this page closes itself only on success.
 */
import { useState } from 'react';
import type { ApplicableCoupon } from '@/shop/checkout/applicable_coupons_model';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { ValueNotifier } from '@/core/state/change_notifier';
import { useModel } from '@/core/state/use_model';
import { customSnackBar } from '@/core/popups/toast';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { Icon } from '@/core/widgets/icon';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { checkoutImages } from '@/images/checkout';
import { CouponCode } from './coupon_code';
import styles from './coupons_list.module.css';
import { CouponsProv } from './coupons_prov';

/**
 * These labels end up in the tracking of CouponsProv, whose own type has to accept each of them.
 */
type Origin = 'Manual Coupon' | 'Available Coupon';

/** All coupons for the bag, and a field to type a code. Closes once a coupon is applied. */
export default function CouponsList() {
  const context = usePageContext();
  const coupons = useModel(appModel(CouponsProv));
  // Until an answer is there, or if loading failed, both lists are empty and the field still
  // works.
  const { applicableCoupon = [], nonApplicableCoupon = [] } = coupons.answer?.data ?? {};
  const apply = async (code: string, origin: Origin) => {
    // On a refusal the page stays open, so the typed code can be corrected or another coupon
    // tapped.
    if (!(await coupons.apply(code, origin))) return;
    context.close();
    CustomPopup.couponApplied(context, code);
  };
  // Also used for the coupons listed as not applicable: a tap on one is sent like any other, and
  // the answer decides.
  const tap = (code: string) => void apply(code, 'Available Coupon');
  return (
    <PageFrame title="Coupons" showWhatsapp={false} safeAreaReq>
      <main className={styles.body}>
        <CouponField onApply={(code) => void apply(code, 'Manual Coupon')} />
        {applicableCoupon.length > 0 && <h2>BEST OFFERS FOR YOU</h2>}
        {applicableCoupon.map((coupon, index) => (
          <CouponRow key={index} {...coupon} onTap={tap} />
        ))}
        <h2>COUPONS NOT APPLICABLE ON YOUR CART</h2>
        {nonApplicableCoupon.map((coupon, index) => (
          <CouponRow key={index} {...coupon} onTap={tap} />
        ))}
      </main>
    </PageFrame>
  );
}

function CouponField({ onApply }: { onApply: (code: string) => void }) {
  // The initialiser runs once, so the same notifier holds the text through every drawing; a new
  // one each time would lose what was typed.
  const [typed] = useState(() => new ValueNotifier(''));
  const apply = () => {
    // " SAVE10 " is sent as "SAVE10", while spaces alone count as nothing typed and send no
    // request.
    const code = typed.value.trim();
    if (code) onApply(code);
    else customSnackBar('Please provide Coupon Code to continue');
  };
  return (
    <VemraTextFormField
      controller={typed}
      keyboardType="text"
      noTitle={false}
      hint="Enter the Coupon code"
      maxLine={1}
      fullBox
      suffixIcon={
        <button type="button" className={styles.apply} onClick={apply}>
          APPLY
        </button>
      }
    />
  );
}

/**
 * `message` is omitted first because an extending interface can't make an inherited required field
 * optional.
 */
interface CouponRowProps extends Omit<ApplicableCoupon, 'message'> {
  /** Left out for coupons that the shop would refuse. */
  message?: string;
  onTap: (code: string) => void;
}

/**
 * The message decides how the row looks, and is compared with undefined, so even an empty one
 * marks the coupon as applicable. An empty `text` is left out.
 */
function CouponRow({ promoCode, text, message, onTap }: CouponRowProps) {
  return (
    <button type="button" className={styles.coupon} onClick={() => onTap(promoCode)}>
      {message !== undefined && (
        <strong>
          <Icon src={checkoutImages.discount} height={22} tint="var(--saving)" />
          {message}
        </strong>
      )}
      <CouponCode code={promoCode} />
      {text && <span>{text}</span>}
      {message !== undefined && <em>TAP TO APPLY</em>}
    </button>
  );
}
