import { vemraProviders } from './vemra_providers';
import {
  DynamicLink,
  MenuPage,
  MyProfilePage,
  NotificationPage,
  PDPPage,
  PLPDesignView,
  SearchBarApp,
  SearchPage,
  ShoppingBagPage,
  SignUp,
  SingInPage,
  WishlistDesignPage,
} from '@/shop/navigation/pages';
import type { PageKind } from '@/core/navigation/page_value';
import { appModel } from '@/core/state/app_models';
import type { ChangeNotifier } from '@/core/state/change_notifier';
import { idle } from '@/core/utils/idle';
import { startServices } from '@/platform/services/late_client';

/** A tap away on home. */
const first = [SearchPage, SearchBarApp, MyProfilePage, MenuPage, SingInPage];

/** Each step of the checkout fetches the next one itself. */
const next = [
  PLPDesignView,
  PDPPage,
  ShoppingBagPage,
  WishlistDesignPage,
  SignUp,
  NotificationPage,
  DynamicLink,
];

/** While the app is idle, loads what the shopper will probably need next, one thing at a time. */
export async function fetchAhead(): Promise<void> {
  await fetchPages(first);
  for (const load of vemraProviders) {
    await idle();
    appModel<ChangeNotifier>(await load());
  }
  await fetchPages(next);
  await idle();
  startServices();
}

async function fetchPages(pages: readonly { kind: PageKind }[]): Promise<void> {
  for (const { kind } of pages) {
    await idle();
    await kind.preload();
  }
}
