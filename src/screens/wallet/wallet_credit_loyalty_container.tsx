import type { ReactNode } from 'react';
import styles from './wallet_credit_loyalty_container.module.css';

interface BalanceCardProps {
  title: string;
  /** Shown in brackets after the title. */
  amountEquivalent?: string;
  tier?: ReactNode;
  /** A control at the end of the title's row. */
  addtoSomething?: ReactNode;
  amount?: string;
  message?: string;
  onTncTap?: () => void;
  bottomWidget?: ReactNode;
  showShadow?: boolean;
}

/** A card with a balance, or with a note on how to use it. */
export function WalletCreditLoyaltyContainer(props: BalanceCardProps) {
  const { title, amountEquivalent, tier, addtoSomething, showShadow = true } = props;
  const { amount, message, onTncTap, bottomWidget } = props;
  return (
    <section className={styles.card} data-shadow={showShadow || undefined}>
      <header className={styles.title}>
        <h2>
          {title} {amountEquivalent && `(${amountEquivalent})`}
        </h2>
        {tier}
        {addtoSomething}
      </header>
      <div className={styles.body}>
        {amount && <strong className={styles.amount}>{amount}</strong>}
        {message && <p>{message}</p>}
        {onTncTap && (
          <button type="button" className={styles.terms} onClick={onTncTap}>
            T&amp;C apply
          </button>
        )}
        {bottomWidget}
      </div>
    </section>
  );
}
