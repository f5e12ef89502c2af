/*
 * Offers the wish list and the purchase from within the size guide. Each tap is handled here with
 * the product and size that the guide passes in, and tracked as coming from the guide. Depending
 * on the product, the second button either asks for a price or puts the chosen size in the bag,
 * and success is passed on through `onBought`.
 */
import type { ProductData } from '@/shop/product/product_data';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import type { QuickPrices } from '@/shop/product/sizes/quick_prices';
import { usePageContext } from '@/core/navigation/page_context';
import { ShoppingBagPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { askForPrice } from '@/shop/product/ask_for_price';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { customSnackBar } from '@/core/popups/toast';
import { addSizeToBag } from '../buy/add_size_to_bag';
import { BagButton, BuyButtons, PriceOnRequestButton, WishlistButton } from '../buy/buy_buttons';
import styles from './cart_wish_list_buttons.module.css';

interface CartWishListButtonsProps {
  product: ProductData;
  prices: QuickPrices;
  /**
   * Undefined while no size is chosen; the wish list and the price request work without one.
   */
  size: ProductSize | undefined;
  /** False if there are no sizes to choose from. */
  canBuy: boolean;
  /**
   * Called only after the product was added, not when the bag is merely opened.
   */
  onBought: () => void;
}

/**
 * Passed along with each tracked action, to tell it from the same action elsewhere.
 */
const origin = { fromSizeGuide: true };

/** The buttons at the foot of the size guide, which closes once the product is in the bag. */
export function CartWishListButtons(props: CartWishListButtonsProps) {
  const { product, prices, size, canBuy, onBought } = props;
  const context = usePageContext();
  const detail = { data: product };
  const wished = (added: boolean) =>
    PdpTracking.productAddedRemovedToWishlist(detail, size, added, origin);
  const ask = () => {
    PdpTracking.productPriceOnRequest(detail, size, origin);
    askForPrice(product.url);
  };
  const buy = async (isInBag: boolean) => {
    // The order matters: a missing size is asked for first, even if the button reports the product
    // as in the bag. A product that is in the bag opens the bag page instead of being added twice.
    // If adding fails, the guide stays open for another try.
    if (!size) customSnackBar('Please select a Size');
    else if (isInBag) void routePushTo(context, ShoppingBagPage());
    else if (await addSizeToBag(detail, size, prices, origin)) onBought();
  };
  return (
    <footer className={styles.bar} data-foot>
      <BuyButtons>
        <WishlistButton productId={product.id} onChanged={wished} />
        {canBuy &&
          (product.priceOnRequest ? (
            <PriceOnRequestButton onTap={ask} />
          ) : (
            <BagButton
              productId={product.id}
              sizeId={size?.id}
              onTap={(isInBag) => void buy(isInBag)}
            />
          ))}
      </BuyButtons>
    </footer>
  );
}
