/*
 * Draws one button for each entry of contactActions; a tap hands that entry to contact together
 * with the product, even while the product is undefined. The caption doubles as the React key, so
 * captions must differ.
 */
import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import { Icon } from '@/core/widgets/icon';
import { contact, contactActions } from './contact_actions';
import styles from './contact_us.module.css';

/** Invites the shopper to ask the shop about the product. */
export function PdpContactUsUI({ product }: { product?: ProductItemDetailModel }) {
  return (
    <div className={styles.box}>
      {contactActions.map((action) => (
        <button key={action.caption} type="button" onClick={() => contact(product, action)}>
          <Icon src={action.icon} height={24} />
          {action.caption}
        </button>
      ))}
    </div>
  );
}
