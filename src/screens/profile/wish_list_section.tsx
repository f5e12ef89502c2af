/*
 * Turns the loaded wishlist into at most ten picture buttons for the shared strip. If there are
 * none, the strip looks at the load itself to choose between the empty text, a retry and
 * placeholders.
 */
import type { WishlistListingModel } from '@/shop/account/wishlist_listing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { WishlistDesignPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import type { ScreenLoad } from '@/core/state/screen_load';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { ImageBuilder } from './image_builder';
import { openProduct } from './open_product';
import { ON_A_STRIP, PictureStrip } from './picture_strip';

/** The products that the shopper has last put on her wishlist. */
export function WishListSection({ wishlist }: { wishlist: ScreenLoad<WishlistListingModel> }) {
  const context = usePageContext();
  // This subscription also serves the strip, which reads the load's state but doesn't listen to
  // it.
  const { answer } = useModel(wishlist);
  const seeAll = () => {
    track('Your Wishlist See All Clicked', 'Profile Page', '');
    void routePushTo(context, WishlistDesignPage());
  };
  // An answer without data gives an empty list, so a guest sees the empty text, not an error. For
  // the category, `||` also passes over a root category of 0.
  return (
    <PictureStrip
      title="Your Wishlist"
      onSeeAll={seeAll}
      load={wishlist}
      emptyText="Your Wishlist is empty."
      emptyAction="Browse Now"
      pictures={(answer?.data?.list ?? []).slice(0, ON_A_STRIP).map((product, index) => (
        <button
          key={product.id ?? index}
          type="button"
          aria-label={product.name}
          onClick={() => openProduct(context, product, 'Profile Page Wishlist')}
        >
          <ImageBuilder
            url={product.image}
            categoryId={product.rootCategoryId || product.categoryId}
          />
        </button>
      ))}
    />
  );
}
