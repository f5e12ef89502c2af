import { globalLoaderShown } from '@/core/state/loader';
import { appModel } from '@/core/state/app_models';
import { locator } from '@/core/state/registry';
import { crashlytics } from '@/platform/services/crashlytics';
import { HomeProvider, PROFILE_BACK, PROFILE_TAB } from './home_provider';
import { NavigationService } from '@/core/navigation/navigation_service';
import type { AppNavigator } from '@/core/navigation/navigator';
import type { PageContext } from '@/core/navigation/page_context';
import type { PageValue } from '@/core/navigation/page_value';
import { AppHome, DynamicLink, ShoppingBagPage, StartShoppingUI } from './pages';

export const ROUTE_BACK_TO_PRODUCT = 'route-back-to-product';

/** The video of a product page. It pauses when another page opens above. */
interface Player {
  readonly isPlaying: boolean;
  pause(): void;
}

export const productVideo = {
  globalPdpVideoController: undefined as Player | undefined,
};

function pauseProductVideo(): void {
  const { globalPdpVideoController: player } = productVideo;
  if (player?.isPlaying) player.pause();
}

export function routePushTo<R>(
  context: PageContext,
  page: PageValue<R>,
  { isSlide = false }: { isSlide?: boolean } = {},
): Promise<R | undefined> {
  pauseProductVideo();
  return context.navigator.push(page, { transition: isSlide ? 'slide' : 'standard' });
}

export function routePushReplace(context: PageContext, page: PageValue): Promise<unknown> {
  return context.navigator.replace(page, context);
}

/** Opens a page above the first one, and closes all others. */
export function routePushUntill(context: PageContext, page: PageValue): Promise<unknown> {
  return context.navigator.pushUntilFirst(page);
}

/** Returns to home, as the shopper left it. */
export function routeUntillHome(context: PageContext): void {
  context.navigator.returnHome();
}

/** Returns to the bag, and closes everything above it. */
export function routeToBag(context: PageContext): void {
  context.navigator.returnTo(ShoppingBagPage());
}

export function routeToTab(context: PageContext, tab: number): void {
  routeUntillHome(context);
  appModel(HomeProvider).changePageBottomBar(tab);
}

export function routePop(context: PageContext): void {
  context.close();
}

/** For code that belongs to no page. */
export function getRoutePushTo(page: PageValue): void {
  void locator.find(NavigationService).navigatorKey.currentState?.push(page, { again: true });
}

/**
 * What back does on pages that may have replaced home. Nothing closes while the busy overlay is
 * shown.
 */
export function routeUntillHomeOrBackWillpop(context: PageContext, backToHome: boolean): void {
  if (globalLoaderShown()) return;
  if (backToHome) routeUntillHome(context);
  else routePop(context);
}

export function routeUntillStartShopWillpop(context: PageContext): void {
  void routePushUntill(context, StartShoppingUI());
}

interface Landing {
  fromPopup?: boolean;
}

/**
 * Opens the page that the shopper wanted before she signed in or up. Home is opened anew, because
 * it differs for her now.
 */
export async function routingToHomeORLink(
  context: PageContext,
  fromSignIn: boolean,
  link: string | undefined,
  fromCart: boolean,
  { fromPopup = false }: Landing = {},
): Promise<typeof ROUTE_BACK_TO_PRODUCT | undefined> {
  try {
    if (link === ROUTE_BACK_TO_PRODUCT) {
      if (!fromPopup) closeTop(context.navigator);
      if (!fromSignIn) closeTop(context.navigator);
      return ROUTE_BACK_TO_PRODUCT;
    }
    if (link === 'cart' || (!link && fromCart)) {
      void routePushReplace(context, ShoppingBagPage({ backToHome: true }));
    } else if (link === PROFILE_BACK) {
      void routePushReplace(context, AppHome());
      appModel(HomeProvider).changePageBottomBar(PROFILE_TAB);
    } else if (link && fromPopup) {
      // The page below the sheet is no sign-in page, so it stays open.
      void routePushTo(context, DynamicLink({ url: link }));
    } else void routePushReplace(context, link ? DynamicLink({ url: link }) : AppHome());
  } catch (error) {
    crashlytics.recordError(error);
    void routePushReplace(context, AppHome());
  }
  return undefined;
}

/** Closes one sign-in page. There may be two on top of each other, so the top one goes first. */
function closeTop(navigator: AppNavigator): void {
  navigator.currentPage.close(ROUTE_BACK_TO_PRODUCT);
}
