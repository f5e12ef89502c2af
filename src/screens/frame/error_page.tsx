/*
 * Draws the message that stands in for a page's content, chosen by `state` from the table `faces`.
 * A face supplies the picture and the default texts, while the caller can replace the title, offer
 * a retry and add its own buttons. Faces marked with `leadsOn` also get a button to the home tab,
 * which works without any help from the caller.
 */
import type { ReactNode } from 'react';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { HOME_TAB } from '@/shop/navigation/home_provider';
import { usePageContext } from '@/core/navigation/page_context';
import { routeToTab } from '@/shop/navigation/router';
import { customSnackBar } from '@/core/popups/toast';
import { VemraButtons } from '@/core/widgets/buttons';
import { stateImages } from '@/images/states';
import styles from './error_page.module.css';

interface Face {
  picture: string;
  /** Left out for states in which the caller's message is the title. */
  title?: string;
  subtitle?: string;
  /** Shows a button that leads back to the shop, because there is nothing to retry. */
  leadsOn?: boolean;
}

const { emptyBag, emptyWishlist, noInternet, noNotification, smww } = stateImages;

const LOOK_ELSEWHERE = "Seems to be you're looking for something else";

/**
 * `satisfies` checks every entry against Face but keeps the exact keys, from which the type of
 * `state` is made. A new entry here is therefore at once a valid state, and a misspelt state
 * doesn't compile.
 */
const faces = {
  offline: {
    picture: noInternet,
    title: 'You are offline.',
    subtitle: 'Please check your internet connection.',
  },
  failed: { picture: smww, title: FAILURE_TEXT },
  ourFault: { picture: smww, subtitle: 'Something went wrong.' },
  refused: { picture: emptyBag, subtitle: LOOK_ELSEWHERE },
  missing: { picture: emptyBag },
  nothingFound: { picture: emptyBag, title: 'No Items Found', subtitle: LOOK_ELSEWHERE },
  guest: {
    picture: noNotification,
    title: 'Please login or register to access your favorite designers',
  },
  emptyBag: {
    picture: emptyBag,
    title: 'Hey, it feels so light!',
    subtitle: 'Your bag is empty. Let’s add some items.',
    leadsOn: true,
  },
  emptyWishlist: {
    picture: emptyWishlist,
    title: 'Your wishlist is empty',
    subtitle: 'Let’s add some items.',
    leadsOn: true,
  },
  noNotifications: {
    picture: noNotification,
    title: 'No notification yet',
    subtitle: 'We’ll let you know when we’ve got something new for you.',
  },
  noAddresses: { picture: emptyBag, title: 'ADDRESS NOT FOUND' },
  noOrders: { picture: emptyBag, title: 'No Orders Found' },
  noDesigners: {
    picture: noNotification,
    title: 'NO DESIGNERS FOUND',
    subtitle: 'Follow Your Favourite Designers',
  },
  noProducts: {
    picture: emptyBag,
    title: 'No Products Found',
    subtitle: 'Let’s look at something else.',
    leadsOn: true,
  },
  tooManyFilters: {
    picture: emptyBag,
    title: 'Nothing has all of this',
    subtitle: 'There is more to see with fewer filters.',
  },
} satisfies Record<string, Face>;

interface ErrorPageProps {
  state: keyof typeof faces;
  /** Replaces the state's own title. */
  message?: string;
  /**
   * The retry button is shown only if this is given, whatever the state.
   */
  onRetry?: () => void;
  retryLabel?: string;
  /** Buttons that the page adds below the message. */
  children?: ReactNode;
}

/** Shown instead of a page's content when the page is empty, has failed or is offline. */
export function ErrorPage({
  state,
  message,
  onRetry,
  retryLabel = 'RETRY',
  children,
}: ErrorPageProps) {
  // The entries have different fields, so the type Face is needed to read optional ones such as
  // `leadsOn` from all of them.
  const { picture, title, subtitle, leadsOn }: Face = faces[state];
  const retry = () => {
    // The failure's toast would still be there when the content has come.
    customSnackBar(undefined);
    onRetry?.();
  };
  // Only the offline state is an alert, which screen readers announce as it appears. A caller's
  // message wins over the title: `emptyBag` with the message "Sold out" shows that above the usual
  // picture and subtitle.
  return (
    <div className={styles.page} role={state === 'offline' ? 'alert' : undefined}>
      <h2 className={styles.title}>{message ?? title}</h2>
      <img className={styles.picture} src={picture} alt="" />
      {subtitle && <p className={styles.subtitle}>{subtitle}</p>}
      {onRetry && (
        <div className={styles.button}>
          <VemraButtons label={retryLabel} kind="outlined" size="tall" onTap={retry} />
        </div>
      )}
      {leadsOn && <ContinueShopping />}
      {children}
    </div>
  );
}

/**
 * A component of its own, so that the page context is only asked for when the button is shown.
 */
function ContinueShopping() {
  const context = usePageContext();
  const goHome = () => routeToTab(context, HOME_TAB);
  return (
    <div className={styles.button}>
      <VemraButtons label="Continue Shopping" kind="outlined" size="tall" onTap={goHome} />
    </div>
  );
}
