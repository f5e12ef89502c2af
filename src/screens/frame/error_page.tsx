import type { ReactNode } from 'react';
import { HOME_TAB } from '@/shop/navigation/home_provider';
import { usePageContext } from '@/core/navigation/page_context';
import { SearchPage } from '@/shop/navigation/pages';
import { routePushTo, routeToTab } from '@/shop/navigation/router';
import { track } from '@/shop/tracking/track';
import { VemraButtons } from '@/core/widgets/buttons';
import { Icon } from '@/core/widgets/icon';
import { stateImages } from '@/images/states';
import styles from './error_page.module.css';

interface Face {
  picture: string;
  /** The message itself if left out. */
  title?: string;
  subtitle?: string;
  extra?: 'shopping' | 'image search';
}

const { emptyBag, emptyWishlist, noInternet, noNotification, smww } = stateImages;

const faces: Record<string, Face> = {
  'Log in': {
    picture: noNotification,
    title: 'Please login or register to access your favorite designers',
  },
  'You are offline.': {
    picture: noInternet,
    subtitle: 'Please check your internet connection.',
  },
  "You don't have an active internet connection": {
    picture: noInternet,
    subtitle: 'Please check your internet connection.',
  },
  // The bag service's code for an empty bag
  '1602': {
    picture: emptyBag,
    title: 'Hey, it feels so light!',
    subtitle: 'Your bag is empty. Let’s add some items.',
    extra: 'shopping',
  },
  'Your wishlist is empty': {
    picture: emptyWishlist,
    subtitle: 'Let’s add some items.',
    extra: 'shopping',
  },
  'No notification yet': {
    picture: noNotification,
    subtitle: 'We’ll let you know when we’ve got something new for you.',
  },
  'Address Not Found': { picture: emptyBag, title: 'ADDRESS NOT FOUND' },
  'No Designers Found': {
    picture: noNotification,
    title: 'NO DESIGNERS FOUND',
    subtitle: 'Follow Your Favourite Designers',
  },
  'No Products Found': {
    picture: emptyBag,
    subtitle: 'Let’s look at something else.',
    extra: 'shopping',
  },
  'No Orders Found': { picture: emptyBag },
  'No Details Found': { picture: emptyBag },
  'No Country Listed Yet !!': { picture: emptyBag },
  'No Products Match': {
    picture: emptyBag,
    title: 'Nothing has all of this',
    subtitle: 'There is more to see with fewer filters.',
  },
  'Something Went Wrong. Please try after some time!': { picture: smww },
  'Request Timeout, Please try after some time': { picture: smww },
  "it's not you it's us!": { picture: smww, subtitle: 'Something went wrong.' },
  "Product Doesn't Exists or is Inactive": { picture: smww },
  ShowImageSearch: { picture: emptyBag, title: 'No Items Found', extra: 'image search' },
};

const otherFace: Face = {
  picture: emptyBag,
  subtitle: "Seems to be you're looking for something else",
};

interface ErrorPageProps {
  message?: string;
  onRetry?: () => void;
  retryLabel?: string;
  /** What leads on from here. */
  children?: ReactNode;
}

/** What a screen shows when it is empty, has failed or is offline. */
export function ErrorPage({
  message = '',
  onRetry,
  retryLabel = 'RETRY',
  children,
}: ErrorPageProps) {
  const face = Object.hasOwn(faces, message) ? faces[message]! : otherFace;
  return (
    <div className={styles.page}>
      <h2 className={styles.title}>{face.title ?? message}</h2>
      <img className={styles.picture} src={face.picture} alt="" />
      {face.subtitle && <p className={styles.subtitle}>{face.subtitle}</p>}
      {face.extra === 'image search' && <ImageSearchOffer />}
      {onRetry && (
        <div className={styles.button}>
          <VemraButtons label={retryLabel} kind="outlined" size="tall" onTap={onRetry} />
        </div>
      )}
      {face.extra === 'shopping' && <ContinueShopping />}
      {children}
    </div>
  );
}

function ContinueShopping() {
  const context = usePageContext();
  const goHome = () => routeToTab(context, HOME_TAB);
  return (
    <div className={styles.button}>
      <VemraButtons label="Continue Shopping" kind="outlined" size="tall" onTap={goHome} />
    </div>
  );
}

function ImageSearchOffer() {
  const context = usePageContext();
  return <TryImageSearch onTap={() => void routePushTo(context, SearchPage())} />;
}

export function TryImageSearch({ onTap }: { onTap: () => void }) {
  const search = () => {
    track('Try Image Search Instead', 'Search Page', 'Image Search');
    onTap();
  };
  return (
    <button type="button" className={styles.imageSearch} onClick={search}>
      <Icon src={stateImages.cameraSearchIcon} height={20} tint="var(--accent)" />
      Try Image Search Instead
    </button>
  );
}
