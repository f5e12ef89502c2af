/*
 * Wraps the shared gift card form in a foldable section and hands it a callback that reprices the
 * bag, so the component keeps no state of its own.
 */
import { appModel } from '@/core/state/app_models';
import { track } from '@/shop/tracking/track';
import { Foldable } from '@/core/widgets/foldable';
import { AddGiftCardForm } from '@/screens/wallet/add_gift_card_form';
import { hideKeyBoard } from '@/platform/keyboard';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { ShoppingContainer } from '@/screens/bag/sums/shopping_container';
import styles from './add_gift_card.module.css';

const PAYMENT = 'Payment Page';

/** On the payment page: adds a gift card, whose credit can be used for this order at once. */
export function AddGiftCart() {
  const toggle = (expanded: boolean) => {
    hideKeyBoard();
    // Folding and unfolding both put the keyboard away, but only unfolding counts as a click on
    // the section.
    if (expanded) track('Add Gift Card Clicked', PAYMENT, '');
  };
  return (
    <ShoppingContainer>
      <Foldable heading="ADD GIFT CARD DETAILS" onToggle={toggle}>
        <div className={styles.content}>
          <AddGiftCardForm place={PAYMENT} loadCredit={() => appModel(ShoppingBagProv).reprice()} />
        </div>
      </Foldable>
    </ShoppingContainer>
  );
}
