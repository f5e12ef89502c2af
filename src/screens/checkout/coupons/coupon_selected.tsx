/*
 * Draws the coupon box of the checkout from two shared models: CouponsProv knows what could be
 * applied, and ShoppingBagProv knows what is applied. While the list is awaited there is a
 * placeholder, then a full box if there is an offer, or else a single row. Taps go to CouponsProv,
 * which has the bag repriced. The box keeps no state of its own, so it changes only when those
 * models do.
 */
import type { CouponDetails } from '@/shop/bag/coupon_details';
import type { ApplicableCoupon } from '@/shop/checkout/applicable_coupons_model';
import { usePageContext } from '@/core/navigation/page_context';
import { CouponsList } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { useModel } from '@/core/state/use_model';
import { Chevron } from '@/core/widgets/chevron';
import { Icon } from '@/core/widgets/icon';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { Sh } from '@/core/widgets/shimmer';
import { checkoutImages } from '@/images/checkout';
import { commonImages } from '@/images/common';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { CouponCode } from './coupon_code';
import styles from './coupon_selected.module.css';
import { CouponsProv } from './coupons_prov';

/** The coupon applied to the order, or else one that could be applied. */
export function CouponSelected() {
  const { answer, state } = useModel(appModel(CouponsProv));
  // Read from the bag rather than from the list, so an applied coupon shows even if the list
  // failed to load.
  const applied = useModel(appModel(ShoppingBagProv), ({ answer }) => answer?.data?.couponDetails);
  // Without the list of coupons, she can still type one that she knows.
  if (!answer && state !== DataState.error) {
    return (
      <div className={`${styles.box} ${styles.waiting}`} aria-busy="true">
        <Sh on width={150} height={16} />
      </div>
    );
  }
  // Nothing is sorted here: the best offer is simply the first in the list. An empty list gives
  // undefined, and so the compact row.
  const best = answer?.data?.applicableCoupon[0];
  return (
    <section className={styles.box} data-applied={applied ? true : undefined} aria-label="Coupon">
      {best ? <FullBox applied={applied} best={best} /> : <CompactBox applied={applied} />}
    </section>
  );
}

/**
 * Serves both a failed load and an empty list. A coupon may be applied in either case, so it has
 * to offer removal too.
 */
function CompactBox({ applied }: { applied?: CouponDetails }) {
  // Called before the early return, because React needs the same hooks in the same order at every
  // drawing.
  const openCoupons = useOpenCoupons();
  if (!applied) {
    return (
      <button type="button" className={styles.row} onClick={openCoupons}>
        <Discount />
        <span className={styles.message}>APPLY COUPON</span>
        <Chevron className={styles.onwards} />
      </button>
    );
  }
  const { code } = applied;
  return (
    <div className={styles.row}>
      <Discount />
      <span className={styles.message}>{`'${code ?? 'NA'}' APPLIED`}</span>
      <button
        type="button"
        className={styles.clear}
        aria-label="Remove the coupon"
        onClick={() => void appModel(CouponsProv).remove(code ?? '')}
      >
        <Icon src={commonImages.close} height={16} tint="var(--text-quiet)" />
      </button>
    </div>
  );
}

/**
 * An applied coupon takes precedence over `best`, which need not be the same one: its message and
 * code replace those of the offer, and the link to all coupons goes away until it is removed.
 */
function FullBox({ applied, best }: { applied?: CouponDetails; best: ApplicableCoupon }) {
  const context = usePageContext();
  const openCoupons = useOpenCoupons();
  const { promoCode } = best;
  const apply = async () => {
    // False covers a refusal, which CouponsProv has already shown as a toast, and an answer that
    // changed nothing. The popup is kept for a coupon that really counts.
    const counts = await appModel(CouponsProv).apply(promoCode, 'Applicable Coupon');
    if (counts) CustomPopup.couponApplied(context, promoCode);
  };
  // Needs no popup or check of its own, since CouponsProv reports the outcome in a toast either
  // way.
  const remove = () => appModel(CouponsProv).remove(applied?.code ?? '');
  return (
    <>
      <div className={styles.row}>
        <Discount />
        <strong className={styles.message}>
          {applied ? (applied.message ?? 'Coupon applied') : best.message}
        </strong>
        <button
          type="button"
          className={styles.action}
          onClick={() => void (applied ? remove() : apply())}
        >
          {applied ? 'REMOVE' : 'APPLY'}
        </button>
      </div>
      <p className={styles.code}>
        <CouponCode code={applied ? (applied.code ?? 'NA') : promoCode} applied={!!applied} />
      </p>
      {!applied && (
        <button type="button" className={styles.all} onClick={openCoupons}>
          View all Coupons
          <Chevron className={styles.onwards} />
        </button>
      )}
    </>
  );
}

const Discount = () => <Icon src={checkoutImages.discount} height={22} tint="var(--saving)" />;

/**
 * A hook, so call it at the top of a component and not in a click handler; the function it returns
 * is the handler.
 */
function useOpenCoupons(): () => void {
  const context = usePageContext();
  return () => void routePushTo(context, CouponsList());
}
