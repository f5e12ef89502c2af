/*
 * Draws grey boxes in the places where the address, the ways to pay and the terms will appear. It
 * borrows the containers and style sheets of the real list, so a change to those layouts reaches
 * it too, whereas the box sizes are fixed here and must be adjusted by hand. The strip of steps is
 * the real one and can be tapped during loading.
 */
import { Sh } from '@/core/widgets/shimmer';
import { ShoppingContainer } from '@/screens/bag/sums/shopping_container';
import { PaymentStrip } from './paymentlisting';
import styles from './paymentlisting.module.css';
import ways from './pay_options.module.css';
import address from './sel_ship_add.module.css';

const WAYS = 5;

/** Shown while the ways to pay load. */
export function PaymentPlaceholder() {
  return (
    <>
      <PaymentStrip />
      <div className={styles.list} aria-busy="true">
        <ShoppingContainer>
          <div className={address.address}>
            <div className={styles.lines}>
              <Box width={95} height={16} />
              <Box width={232} height={36} />
            </div>
          </div>
        </ShoppingContainer>
        <Box width="100%" height={136} />
        <div className={ways.options}>
          <h2>
            <Box width={177} height={19} />
          </h2>
          {Array.from({ length: WAYS }, (_, index) => (
            <Box key={index} width="100%" height={50} />
          ))}
          <Box width={300} height={18} />
        </div>
        <Box width="100%" height={40} />
      </div>
    </>
  );
}

const Box = (size: { width: number | string; height: number }) => <Sh on radius={4} {...size} />;
