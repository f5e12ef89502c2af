import type { GiftCardModel } from '@/shop/bag/gift_card_model';
import { spacedMoney } from '@/shop/country/money';
import { Icon } from '@/core/widgets/icon';
import { checkoutImages } from '@/images/checkout';
import { commonImages } from '@/images/common';
import styles from './gift_card_item.module.css';
import { ShoppingContainer } from '../sums/shopping_container';

interface GiftCardItemProps {
  /** The currency sign of the bag or the order; if left out, the shopper's own. */
  currencySign?: string;
  card: GiftCardModel;
  /** The smaller form, for the panel with the order's details. */
  compact?: boolean;
  /** If left out, the card can't be changed or removed. */
  onEdit?: () => void;
  onRemove?: () => void;
}

/** A gift card as a line of the bag or of an order. */
export function GiftCardItem({ currencySign, card, compact, onEdit, onRemove }: GiftCardItemProps) {
  const { currency, userSelectedCurrencyCode, voucherAmount, giftAmount, specialMessage } = card;
  const isOfAnotherCurrency = currency !== userSelectedCurrencyCode;
  return (
    <ShoppingContainer>
      <article className={styles.card} data-compact={compact || undefined}>
        <img className={styles.picture} src={checkoutImages.giftCard} alt="" />
        <div className={styles.details}>
          <span>GIFT CARD {isOfAnotherCurrency && voucherAmount && `(${voucherAmount})`}</span>
          <span>
            Quantity: <b>1</b>
          </span>
          {giftAmount && <b className={styles.amount}>{spacedMoney(giftAmount, currencySign)}</b>}
          {specialMessage && (
            <span className={styles.message}>
              Special Message:
              <br />
              {specialMessage}
            </span>
          )}
          <span className={styles.excluded}>
            This item is excluded from all promotional offers.
          </span>
        </div>
        <div className={styles.actions}>
          {onEdit && (
            <button type="button" aria-label="Edit the gift card" onClick={onEdit}>
              <Icon src={checkoutImages.giftEdit} height={18} />
            </button>
          )}
          {onRemove && (
            <button type="button" aria-label="Remove the gift card" onClick={onRemove}>
              <Icon src={commonImages.close} height={16} tint="var(--text-faint)" />
            </button>
          )}
        </div>
      </article>
    </ShoppingContainer>
  );
}
