import styles from './coupon_code.module.css';

/** A code as on a voucher that is to be cut out. */
export function CouponCode({ code, applied = false }: { code: string; applied?: boolean }) {
  return (
    <span className={styles.code} data-applied={applied || undefined}>
      {code}
    </span>
  );
}
