/*
 * Draws the buttons for buying a product and leaves most decisions to the caller. The wishlist
 * button toggles through useWish, while the bag button looks up whether its size is in the bag and
 * hands the result to its callback. The price button only passes on the tap.
 */
import type { ReactNode } from 'react';
import { BagCount } from '@/shop/shopper/bag_count';
import { useModel } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { productImages } from '@/images/product';
import { shellImages } from '@/images/shell';
import { heavyImpact } from '@/platform/haptics';
import { FavIcoc } from '@/screens/listing/tiles/fav_icon';
import { useWish } from '@/screens/listing/tiles/use_wish';
import styles from './buy_buttons.module.css';

/** A row for the buttons of a product. */
export const BuyButtons = ({ children }: { children: ReactNode }) => (
  <div className={styles.row}>{children}</div>
);

interface WishlistButtonProps {
  productId: number | undefined;
  /** Called when the shop has changed the wishlist. */
  onChanged: (added: boolean) => void;
}

export function WishlistButton({ productId, onChanged }: WishlistButtonProps) {
  const { isWished, tap } = useWish(productId, onChanged);
  // The haptic tap is given here, whereas the bag button leaves it to addProductCart.
  const toggle = () => {
    heavyImpact();
    tap();
  };
  return (
    <button type="button" className={styles.wish} aria-pressed={isWished} onClick={toggle}>
      <FavIcoc isWished={isWished} height={18} />
      {isWished ? 'WISHLISTED' : 'WISHLIST'}
    </button>
  );
}

interface BagButtonProps {
  productId: number | undefined;
  /** Undefined while no size is chosen. */
  sizeId: number | undefined;
  /**
   * Gets the state that the label was drawn from, so a tap does what the button says.
   */
  onTap: (isInBag: boolean) => void;
}

/**
 * Without a chosen size the lookup runs with 0, as it needs a number.
 */
export function BagButton({ productId, sizeId = 0, onTap }: BagButtonProps) {
  // The result isn't used; the subscription redraws the button when the bag changes, so its label
  // can switch to GO TO BAG.
  useModel(BagCount.cartBagItems);
  const isInBag = BagCount.checkInBagProdSize(productId, sizeId);
  return (
    <button type="button" className={styles.buy} onClick={() => onTap(isInBag)}>
      <Icon src={shellImages.bag} height={18} tint="var(--white)" />
      {isInBag ? 'GO TO BAG' : 'ADD TO BAG'}
    </button>
  );
}

/**
 * Takes neither product nor size, because priceOnReqCall finds both in the page's models.
 */
export const PriceOnRequestButton = ({ onTap }: { onTap: () => void }) => (
  <button type="button" className={styles.buy} data-wide onClick={onTap}>
    <Icon src={productImages.whiteWhatsapp} height={18} />
    PRICE ON REQUEST
  </button>
);
