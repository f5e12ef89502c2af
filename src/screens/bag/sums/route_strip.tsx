/*
 * Draws the three checkout stages as buttons joined by lines, marking those up to `step` as
 * active.
 */
import { Fragment } from 'react';
import styles from './route_strip.module.css';

interface RouteStripProps {
  /** 0: the bag, 1: the shipping, 2: the payment. */
  step: 0 | 1 | 2;
  /**
   * Without a handler the stage's button is disabled.
   */
  onBagTap?: () => void;
  onShippingTap?: () => void;
}

/** The steps of checkout, with the current one marked. */
export function RouteStrip({ step, onBagTap, onShippingTap }: RouteStripProps) {
  // The order must match the numbers of `step`, which is compared with the index: step 1 activates
  // BAG, SHIPPING and the line between them, but not PAYMENT.
  const stages = [
    { name: 'BAG', onTap: onBagTap },
    { name: 'SHIPPING', onTap: onShippingTap },
    { name: 'PAYMENT', onTap: undefined },
  ];
  return (
    <nav className={styles.strip} aria-label="Checkout">
      {stages.map(({ name, onTap }, index) => (
        <Fragment key={name}>
          {index > 0 && <i className={styles.line} data-active={step >= index || undefined} />}
          <button
            type="button"
            className={styles.stage}
            data-active={step >= index || undefined}
            aria-current={step === index ? 'step' : undefined}
            disabled={!onTap}
            onClick={onTap}
          >
            {name}
          </button>
        </Fragment>
      ))}
    </nav>
  );
}
