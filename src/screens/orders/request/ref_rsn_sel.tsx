/*
 * Renders the refund question as a section with a radio list over the fixed refundSourceConst
 * options. The choice is held by the caller: it arrives as refundSource and a tap leaves through
 * onSelect, so a row is only shown as chosen once the new value is passed back.
 */
import { refundSourceConst, type RefundSources } from '@/shop/orders/request_choices';
import { RadioRows } from './radio_rows';
import styles from './ref_rsn_sel.module.css';
import { RequestSection } from './request_section';

interface RefRsnSelProps {
  /**
   * RadioRows compares by identity, so this must be one of the refundSourceConst objects; with
   * undefined no row is checked.
   */
  refundSource: RefundSources | undefined;
  onSelect: (source: RefundSources) => void;
}

/** Asks where the refund is to be paid. */
export function RefRsnSel({ refundSource, onSelect }: RefRsnSelProps) {
  const title = 'Where do you want the amount to be refunded?';
  return (
    <RequestSection title={title} section="refund">
      <RadioRows label={title} rows={refundSourceConst} chosen={refundSource} onChoose={onSelect}>
        {({ title: target, sideSubtitle, subtitle }) => (
          <>
            {target} {sideSubtitle && <small className={styles.note}>{sideSubtitle}</small>}
            {subtitle && <small className={`${styles.note} ${styles.below}`}>{subtitle}</small>}
          </>
        )}
      </RadioRows>
    </RequestSection>
  );
}
