/*
 * Shows wishlist products as cards in a sheet over the bag, ending in a button to the whole
 * wishlist. Both ways out close the sheet first and then carry on with the context of the bag page
 * beneath it.
 */
import { useState } from 'react';
import { ModelList } from '@/shop/product/model_list';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { WishlistDesignPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { appModel } from '@/core/state/app_models';
import { VemraButtons } from '@/core/widgets/buttons';
import { FROM_WISHLIST, VemraPatternOne } from '@/screens/listing/tiles/product_small';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import styles from './complete_from_wishlist.module.css';

interface CompleteFromWishlistProps {
  products: ModelList[];
  /**
   * The page under the sheet; it is still there once the sheet has closed.
   */
  bagPage: PageContext;
}

/** Products of the wishlist side by side, each with a button that moves it to the bag. */
export function CompleteFromWishlist({ products, bagPage }: CompleteFromWishlistProps) {
  // The context of the sheet itself, used to close it and as the parent of the cards.
  const sheet = usePageContext();
  // The copies are made once, on the first draw, so the cards keep the same objects across redraws
  // and later changes to products don't reach them. Copying also keeps the sourceTitle mark off
  // the objects that were passed in.
  const [cards] = useState(() =>
    products.map((product) => new ModelList({ ...product, sourceTitle: FROM_WISHLIST })),
  );
  const addToBag = (line: ModelList, isInBag?: boolean) => {
    // Closed before the call, which therefore gets bagPage and not the context of the sheet that
    // is going away.
    sheet.close();
    void appModel(ShoppingBagProv).addFromWishlist(bagPage, line, isInBag);
  };
  const viewMoreWishlist = () => {
    sheet.close();
    void routePushTo(bagPage, WishlistDesignPage());
  };
  return (
    <div className={styles.rail}>
      {cards.map((product, position) => (
        <VemraPatternOne
          key={product.id}
          position={position}
          product={product}
          parentContext={sheet}
          fromBottomSheet
          moveToBag={addToBag}
        />
      ))}
      <div className={styles.more}>
        <VemraButtons label="View More" kind="outlined" size="tall" onTap={viewMoreWishlist} />
      </div>
    </div>
  );
}
