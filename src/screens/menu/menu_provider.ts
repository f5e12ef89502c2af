/*
 * Supplies the menu's content and carries out the taps on it. Reading prefers the stored menu and
 * falls back to the built-in one. Each tap handler first records an event and then navigates,
 * mostly by giving the entry's tag and address to the layout router. A few entries open a page of
 * the app directly instead.
 */
import { BRAND } from '@/shop/config/brand';
import { globalHomePageKey } from '@/screens/landing/landing_prov';
import { prefs } from '@/core/state/preferences';
import { SideNavigationModel, type ListItem } from '@/shop/shopper/side_navigation_model';
import { layoutRouter } from '@/shop/links/layout_router';
import type { PageContext } from '@/core/navigation/page_context';
import { ContactUs, SingInPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { storedKeys } from '@/shop/shopper/stored_keys';
import type { PlainEvent } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';
import { crashlytics } from '@/platform/services/crashlytics';
import { defaultNavigation } from './default_navigation';
import type { FooterButton } from './footer_buttons';

const CATEGORY = 'Footer Menu';

/** The menu that the shop sent last, or the built-in one if none can be read. */
export function readSideNavigation(): SideNavigationModel {
  const stored = prefs().getString(storedKeys.sideNavigation);
  try {
    if (stored) return SideNavigationModel.fromJson(JSON.parse(stored));
  } catch (error) {
    // The error is reported but not thrown on, so damaged text leads to the built-in menu below
    // and the page can still be drawn.
    crashlytics.recordError(error);
  }
  // Saving isn't awaited, because the caller needs the menu at once for its first draw.
  void SessionDetails.saveSideNavigation(defaultNavigation);
  return defaultNavigation;
}

/**
 * Titles are checked before tags. Of the built-in entries, 'Magazine' gets its own event despite
 * its browser tag, 'Women' counts as a product category through its tag, and 'Sale' falls through
 * to the landing page event.
 */
function mainEvent({ title = '', urlTag }: ListItem): PlainEvent {
  const name = title.toLowerCase();
  if (name === 'new') return 'New Page Clicked';
  if (name === 'magazine') return 'Magazine Clicked';
  if (urlTag === 'collection') return 'Product Category Clicked';
  return urlTag === 'gift_card' ? 'Gift Card Clicked' : 'Landing Page Clicked';
}

/** What a tap in the menu does. */
export const MenuProvider = {
  async onClickMain(context: PageContext, entry: ListItem): Promise<void> {
    const { title, url, urlTag } = entry;
    const label = urlTag === 'gift_card' ? 'Gift Card' : (title ?? BRAND);
    track(mainEvent(entry), CATEGORY, label);
    // This title opens the app's own contact page, whatever address the entry carries. The match
    // is exact, including case.
    if (title === 'Contact Us') void routePushTo(context, ContactUs({ title }));
    else await layoutRouter(context, urlTag, url, title);
  },

  async onClickExpandTile(context: PageContext, { title, url, urlTag }: ListItem): Promise<void> {
    track('Static Links Clicked', CATEGORY, title ?? BRAND);
    await layoutRouter(context, urlTag, url, title);
  },

  async onClickFooter(context: PageContext, button: FooterButton): Promise<void> {
    const { name, widget, login, url, urlTag } = button;
    track('Buttons Clicked', CATEGORY, name);
    // A tag takes precedence over a widget: 'Blog' has only a link and ends here.
    if (urlTag) {
      await layoutRouter(context, urlTag, url, name);
      return;
    }
    // The reviews need a landing page that has been opened before.
    if (name === 'Reviews' && !globalHomePageKey.value) return;
    // A guest who taps 'Orders' gets the sign-in page, which takes the button's address as its
    // redirect route; a signed-in shopper goes straight to the widget. Buttons without `login`
    // skip the question.
    const mustSignIn = login && currentShopper.isGuest;
    const page = mustSignIn
      ? SingInPage({ fromPage: name, redirectRoute: url, fromCart: false })
      : widget;
    // A button with neither a tag nor a widget records its event and opens nothing.
    if (page) void routePushTo(context, page);
  },
};
