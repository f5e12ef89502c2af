import styles from './coupon_code.module.css';

/** A coupon's code, drawn like a voucher to cut out. */
export function CouponCode({ code, applied = false }: { code: string; applied?: boolean }) {
  return (
    <span className={styles.code} data-applied={applied || undefined}>
      {code}
    </span>
  );
}
