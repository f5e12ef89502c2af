/*
 * Shows the shipping address in one line with a button to edit it. Editing is handed to the shared
 * ShippingProv, so nothing about it is kept here. Without an address the paragraph stays empty,
 * but the button remains.
 */
import { addressLine, type AddressModel } from '@/shop/account/address_model';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { Icon } from '@/core/widgets/icon';
import { checkoutImages } from '@/images/checkout';
import { ShippingProv } from '@/screens/addresses/shipping_bag_provider';
import { ShoppingContainer } from '@/screens/bag/sums/shopping_container';
import styles from './sel_ship_add.module.css';

/** The shipping address of the order. */
export function SelShipAdd({ address }: { address?: AddressModel }) {
  const context = usePageContext();
  // Passes on the address as shown, which may be undefined, and names the payment page as the
  // place that the edit started from.
  const edit = () =>
    appModel(ShippingProv).getAddress(context, 'shipping', { address, from: 'payment' });
  return (
    <ShoppingContainer>
      <section className={styles.address}>
        <div>
          <h2>SHIPPING ADDRESS:</h2>
          <p>{address && addressLine(address, ' ')}</p>
        </div>
        <button
          type="button"
          className={styles.edit}
          aria-label="Edit the shipping address"
          onClick={() => void edit()}
        >
          <Icon src={checkoutImages.editAdd} height={32} />
        </button>
      </section>
    </ShoppingContainer>
  );
}
