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

/** What plays on a product page; it falls silent when another page opens above it. */
interface Player {
  readonly isPlaying: boolean;
  pause(): void;
}

export const productVideo = {
  globalPdpVideoController: undefined as Player | undefined,
  globalPdpPlayerUiController: undefined as { pause(): void } | undefined,
};

function pauseProductVideo(): void {
  const { globalPdpVideoController, globalPdpPlayerUiController } = productVideo;
  if (!globalPdpVideoController?.isPlaying) return;
  globalPdpVideoController.pause();
  globalPdpPlayerUiController?.pause();
}

export function routePushTo(
  context: PageContext,
  page: PageValue,
  { isSlide = false }: { isSlide?: boolean; fullScreenDialog?: boolean } = {},
): Promise<unknown> {
  pauseProductVideo();
  return context.navigator.push(page, { transition: isSlide ? 'slide' : 'standard' });
}

export function routePushReplace(context: PageContext, page: PageValue): Promise<unknown> {
  return context.navigator.replace(page, context);
}

/** The stack becomes its first page and this one. */
export function routePushUntill(context: PageContext, page: PageValue): Promise<unknown> {
  return context.navigator.pushUntilFirst(page);
}

/** Home as the shopper left it. */
export function routeUntillHome(context: PageContext): void {
  context.navigator.returnHome();
}

/** Closes whatever was opened from the bag. */
export function routeToBag(context: PageContext): void {
  context.navigator.returnTo(ShoppingBagPage());
}

export function routeToTab(context: PageContext, tab: number): void {
  routeUntillHome(context);
  appModel(HomeProvider).changePageBottomBar(tab);
}

export function routePop(context: PageContext, { extraData }: { extraData?: unknown } = {}): void {
  context.close(extraData);
}

export async function getRoutePushTo(
  page: PageValue,
  { preventDuplicates = true }: { preventDuplicates?: boolean } = {},
): Promise<unknown> {
  const navigator = locator.find(NavigationService).navigatorKey.currentState;
  if (!navigator) return undefined;
  if (preventDuplicates && navigator.current.name === `/${page.kind.name}`) return undefined;
  return navigator.push(page, { again: true });
}

/** Back for pages that may stand where home did. Nothing closes while a blocking call runs. */
export function routeUntillHomeOrBackWillpop(
  context: PageContext,
  backToHome: boolean,
): false | undefined {
  if (globalLoaderShown()) return undefined;
  if (backToHome) routeUntillHome(context);
  else routePop(context);
  return false;
}

export function routeUntillStartShopWillpop(context: PageContext): false {
  void routePushUntill(context, StartShoppingUI());
  return false;
}

interface Landing {
  fromPopup?: boolean;
  fromProfile?: boolean;
}

/** Where the shopper goes on after signing in or up; home is a new one, made for who they are now. */
export async function routingToHomeORLink(
  context: PageContext,
  fromSignIn: boolean,
  link: string | undefined,
  fromCart: boolean,
  { fromPopup = false, fromProfile = false }: Landing = {},
): Promise<typeof ROUTE_BACK_TO_PRODUCT | undefined> {
  try {
    if (link === ROUTE_BACK_TO_PRODUCT) {
      if (!fromPopup) closeTop(context.navigator);
      if (!fromSignIn) closeTop(context.navigator);
      return ROUTE_BACK_TO_PRODUCT;
    }
    if (link === 'cart' || (!link && fromCart)) {
      void routePushReplace(context, ShoppingBagPage({ backToHome: true }));
    } else if (link === PROFILE_BACK || (!link && fromProfile)) {
      void routePushReplace(context, AppHome());
      appModel(HomeProvider).changePageBottomBar(PROFILE_TAB);
    } else if (link && fromPopup) {
      // What lies beneath the sheet is no sign-in page, and stays.
      void routePushTo(context, DynamicLink({ url: link }));
    } else void routePushReplace(context, link ? DynamicLink({ url: link }) : AppHome());
  } catch (error) {
    crashlytics.recordError(error);
    void routePushReplace(context, AppHome());
  }
  return undefined;
}

/** The sign-in pages lie on top of each other, so they close from the top. */
function closeTop(navigator: AppNavigator): void {
  navigator.currentPage.close(ROUTE_BACK_TO_PRODUCT);
}
