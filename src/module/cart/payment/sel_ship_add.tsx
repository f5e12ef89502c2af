/*
 * Shows the shipping address as one line of text under a heading, inside the cart's shared
 * container.
 */
import type { AddressModel } from '@/core/models/checkout/address_model';
import { ShoppingContainer } from '../utils/widgets/shopping_container';
import styles from './sel_ship_add.module.css';

/** Where the order goes. */
export function SelShipAdd({ address = {} }: { address?: Partial<AddressModel> }) {
  const { addressOne, cityName, postalCode, stateName, countryName } = address;
  // Missing parts become empty text, so the word "undefined" is not printed. "12 Hill Road",
  // "Pune" and "411001" give "12 Hill Road Pune - 411001", to which state and country are added
  // below.
  const town = `${addressOne ?? ''} ${cityName ?? ''} - ${postalCode ?? ''}`;
  return (
    <ShoppingContainer>
      <section className={styles.address}>
        <div>
          <h2>SHIPPING ADDRESS:</h2>
          <p>{`${town}, ${stateName ?? ''}, ${countryName ?? ''}`}</p>
        </div>
      </section>
    </ShoppingContainer>
  );
}
