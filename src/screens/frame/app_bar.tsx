/*
 * Draws the bar at the top of a page: the way back, a title or what stands in its place, and the
 * buttons a page asks for. Special titles turn the middle into a search bar or a logo. The opacity
 * comes from a notifier that the page may drive while scrolling. The counts and the unread mark
 * come from shared notifiers, so they change without the page's help.
 */
import { useLayoutEffect, useRef, type ReactNode } from 'react';
import { BRAND } from '@/shop/config/brand';
import { globalNotificationController } from '@/shop/links/notification_controller';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SupportDetails } from '@/shop/shopper/session_details';
import { ValueNotifier } from '@/core/state/change_notifier';
import { useModel, useValue } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { VemraBadge } from '@/core/widgets/badge';
import { Icon } from '@/core/widgets/icon';
import { askToSignIn } from '@/screens/prompts/ask_to_sign_in';
import { shellImages } from '@/images/shell';
import { launchUrl } from '@/platform/browser';
import styles from './app_bar.module.css';
import { DotCountIndicator } from './dot_count_indicator';
import { PageContent } from '@/core/navigation/page_content';
import { useBackHandler, usePageContext, type PageContext } from '@/core/navigation/page_context';
import { PageTitle } from '@/core/navigation/page_title';
import {
  NotificationPage,
  SearchBarApp,
  ShoppingBagPage,
  WishlistDesignPage,
} from '@/shop/navigation/pages';
import { routePushTo, routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';

/**
 * These two are switches rather than texts to read: the first puts the search bar in place of the
 * title and drops the buttons on the right, the second shows the logo.
 */
export const SEARCH_TITLE = 'search_page';
export const HOME_TITLE = 'fromHome';

export interface AppBarProps {
  title: string;
  showCart?: boolean;
  actions?: ReactNode;
  /** From 0 to 1, as the page below is scrolled. */
  appBarOpacity?: ValueNotifier<number>;
  /**
   * Takes effect only while the bar is faint, at an opacity of 0.3 or less.
   */
  dropShadow?: boolean;
  /**
   * Runs before the bag opens; the wishlist button doesn't call it.
   */
  extraOnCartWish?: () => void;
  /** Back leads home instead of to the page below, as after a link. */
  backToHome?: boolean;
  /** What back means where it isn't as simple as that. */
  onBack?: () => void;
  showNotication?: boolean;
  /**
   * On unless a page turns it off, unlike the other buttons.
   */
  showWhatsapp?: boolean;
  showWishlist?: boolean;
  sideNavigation?: boolean;
}

/**
 * One shared notifier for bars without an opacity of their own. A new one made on each draw would
 * make the effect below subscribe again each time.
 */
const solid = new ValueNotifier(1);

/** The one app bar; its title decides what kind it is. */
export function NewAppBar({
  title,
  showCart = false,
  actions,
  appBarOpacity = solid,
  dropShadow = false,
  extraOnCartWish,
  backToHome = false,
  onBack,
  showNotication = false,
  showWhatsapp = true,
  showWishlist = false,
  sideNavigation = false,
}: AppBarProps) {
  const context = usePageContext();
  // Only the yes or no is selected, so scrolling redraws the bar when it crosses the limit, not at
  // each step: 0.3 is faint, 0.31 is not.
  const faint = useModel(appBarOpacity, ({ value }) => value <= 0.3);
  const bar = useRef<HTMLElement>(null);
  // Writes the opacity straight into a style variable, so that it can follow each scroll step
  // without a redraw. The first call sets it before the first paint, and the returned function
  // ends the listening when the notifier changes or the bar goes.
  useLayoutEffect(() => {
    const fade = () => bar.current!.style.setProperty('--opacity', String(appBarOpacity.value));
    fade();
    return appBarOpacity.addListener(fade);
  }, [appBarOpacity]);
  return (
    <header ref={bar} className={styles.bar}>
      {!sideNavigation && (
        <BackArrow
          hasShadow={dropShadow && faint}
          onBack={onBack ?? (() => routeUntillHomeOrBackWillpop(context, backToHome))}
        />
      )}
      <Title title={title} hidden={faint} />
      {title !== SEARCH_TITLE && (
        <div className={styles.buttons}>
          {showWhatsapp && <WhatsAppIcon />}
          {showNotication && <NotificationIcon context={context} />}
          {showWishlist && <WishlistIcon context={context} />}
          {showCart && <BagIcon context={context} extraFunction={extraOnCartWish} />}
          {actions}
        </div>
      )}
    </header>
  );
}

/** Means the same as the phone's own way back. */
function BackArrow({ hasShadow, onBack }: { hasShadow: boolean; onBack: () => void }) {
  // Registered by the arrow itself, so a bar with sideNavigation, which draws no arrow, leaves the
  // phone's way back alone. When onBack is given, backToHome has no say in either.
  useBackHandler(onBack);
  return (
    <button
      type="button"
      className={styles.back}
      data-shadow={hasShadow || undefined}
      aria-label="Back"
      onClick={onBack}
    >
      <Icon src={shellImages.backCircle} height={38} />
    </button>
  );
}

/**
 * Made once, so that redraws of the title pass on the same page and not a new one.
 */
const searchBar = SearchBarApp();

/**
 * The special titles must be tested first, or their names would appear as text. An empty title
 * leaves the place blank.
 */
function Title({ title, hidden }: { title: string; hidden: boolean }) {
  if (title === SEARCH_TITLE) return <PageContent page={searchBar} placeholder={null} />;
  if (title === HOME_TITLE || title === BRAND) {
    return (
      <PageTitle className={styles.logo}>
        <Icon src={shellImages.splashVemraLogo} label="Vemra" width={70} />
      </PageTitle>
    );
  }
  if (!title) return null;
  return (
    <PageTitle className={styles.title} data-faint={hidden || undefined}>
      {title}
    </PageTitle>
  );
}

function WhatsAppIcon() {
  const open = () => {
    track('WhatsApp Chat Clicked', 'Top Bar', 'Whastapp');
    void launchUrl(SupportDetails.chat().link);
  };
  return (
    <button type="button" className={styles.whatsapp} aria-label="Chat on WhatsApp" onClick={open}>
      <Icon src={shellImages.whatsappColor} height={24} />
    </button>
  );
}

/**
 * Stands in while there is no notification controller, since the hook must be called on each draw
 * and needs something to listen to.
 */
const nothingUnread = new ValueNotifier(false);

function NotificationIcon({ context }: { context: PageContext }) {
  const unread = useValue(globalNotificationController()?.hasUnread ?? nothingUnread);
  const open = () => {
    track('Notification icon Clicked', 'Header', 'Profile');
    void routePushTo(context, NotificationPage());
  };
  return (
    <button
      type="button"
      className={styles.bell}
      aria-label={unread ? 'Notifications, some unread' : 'Notifications'}
      onClick={open}
    >
      <Icon src={shellImages.notification} height={20} />
      {unread && <DotCountIndicator />}
    </button>
  );
}

function WishlistIcon({ context }: { context: PageContext }) {
  // May be missing as well as 0. The double negation below hides the dot for both and keeps a bare
  // 0 from being drawn.
  const count = useValue(BagCount.wishlistCount);
  const open = () => {
    // A guest is asked to sign in, with the wishlist's path handed along, and no wishlist event is
    // tracked here. The bag has no such condition.
    if (currentShopper.isGuest) void askToSignIn(context, 'Wishlist Page', '/wishlist');
    else openBagOrWishlist(context, false);
  };
  return (
    <button type="button" className={styles.heart} aria-label="Wishlist" onClick={open}>
      <Icon src={shellImages.heartStaticBorder} height={18} />
      {!!count && <DotCountIndicator />}
    </button>
  );
}

function BagIcon({ context, extraFunction }: { context: PageContext; extraFunction?: () => void }) {
  // A count of 3 is read out as "Bag, 3"; for 0 or a missing count the label is just "Bag", and
  // the badge gets 0.
  const count = useValue(BagCount.bagCount);
  const open = () => {
    extraFunction?.();
    openBagOrWishlist(context, true);
  };
  return (
    <button
      type="button"
      className={styles.bag}
      aria-label={count ? `Bag, ${count}` : 'Bag'}
      onClick={open}
    >
      <Icon src={shellImages.bag} height={18} />
      <VemraBadge count={count ?? 0} radius={7} right={1} />
    </button>
  );
}

/**
 * Shared by both buttons so that the event and the page that opens always match. The event is
 * tracked first, and the navigation isn't awaited.
 */
function openBagOrWishlist(context: PageContext, isCart: boolean): void {
  const event = isCart ? 'View Cart Clicked' : 'View Wishlist Products Clicked';
  track(event, 'Header', '');
  void routePushTo(context, isCart ? ShoppingBagPage() : WishlistDesignPage());
}
