/*
 * Draws the app bar with its wishlist and bag buttons. PDPScrollState raises the opacity as the
 * page scrolls, and the bar and its buttons share that one notifier, so they change together.
 * Where no picture lies beneath, a constant notifier takes its place.
 */
import { BRAND } from '@/shop/config/brand';
import { NewAppBar } from '@/screens/frame/app_bar';
import { DotCountIndicator } from '@/screens/frame/dot_count_indicator';
import { usePageContext } from '@/core/navigation/page_context';
import { BagCount } from '@/shop/shopper/bag_count';
import { ValueNotifier } from '@/core/state/change_notifier';
import { useIsOffline } from '@/core/state/connectivity';
import { DataState } from '@/core/state/data_state';
import { useModel, useValue } from '@/core/state/use_model';
import { VemraBadge } from '@/core/widgets/badge';
import { Icon } from '@/core/widgets/icon';
import { productImages } from '@/images/product';
import { routeToShoppingBagWishlistWithUpdate } from './buy/route_to_bag';
import styles from './pdp_app_bar.module.css';
import { usePdp } from './pdp_models';

/**
 * Shared by all product pages and kept outside the component, so it stays the same object between
 * renders. Writing to it would change the bar on each page that uses it.
 */
const solid = new ValueNotifier(1);

/** Lies over the pictures: transparent at first, and solid once the page is scrolled. */
export function PdpAppBar({ backToHome }: { backToHome: boolean }) {
  const { provider, scrollState } = usePdp();
  const title = useModel(provider, ({ productDetail }) => productDetail?.data?.name);
  const isOnline = !useIsOffline();
  // False only after a failed load without an earlier answer, the same condition under which
  // PdpBody shows its failure instead of the gallery. While loading, the bar already counts as
  // lying over a picture.
  const hasPicture = useModel(
    provider,
    ({ answer, state }) => !!answer || state !== DataState.error,
  );
  // Also settles the title while the product's name is unknown: empty over a picture, the brand on
  // a solid bar.
  const isOverPicture = hasPicture && isOnline;
  const opacity = isOverPicture ? scrollState.appBarOpacity : solid;
  return (
    <div className={styles.bar}>
      <NewAppBar
        title={title ?? (isOverPicture ? '' : BRAND)}
        showWhatsapp={false}
        appBarOpacity={opacity}
        dropShadow
        backToHome={backToHome}
        actions={<Actions appBarOpacity={opacity} />}
      />
    </div>
  );
}

function Actions({ appBarOpacity }: { appBarOpacity: ValueNotifier<number> }) {
  const context = usePageContext();
  // The opacity is the scroll offset divided by 100, so the buttons keep their shadow up to 30
  // pixels and lose it beyond. On a solid bar the value is 1, and they have none.
  const isFaint = useModel(appBarOpacity, ({ value }) => value <= 0.3);
  // An unknown count is treated as 0, which leaves the number out of the label: 3 reads 'Bag, 3',
  // while 0 reads 'Bag'.
  const bagCount = useValue(BagCount.bagCount) ?? 0;
  // Only decides whether there is a dot, so unknown and 0 look alike. The double negation below
  // matters, as React would print a bare 0.
  const wishlistCount = useValue(BagCount.wishlistCount);
  return (
    <>
      <button
        type="button"
        className={styles.action}
        data-shadow={isFaint || undefined}
        aria-label="Wishlist"
        onClick={() => void routeToShoppingBagWishlistWithUpdate(context, false)}
      >
        <Icon src={productImages.wishlistCircle} height={38} />
        {!!wishlistCount && <DotCountIndicator />}
      </button>
      <button
        type="button"
        className={styles.action}
        data-shadow={isFaint || undefined}
        aria-label={bagCount ? `Bag, ${bagCount}` : 'Bag'}
        onClick={() => void routeToShoppingBagWishlistWithUpdate(context, true)}
      >
        <Icon src={productImages.bagCircle} height={38} />
        <VemraBadge count={bagCount} radius={8.5} right={-2} />
      </button>
    </>
  );
}
