import { vemraProviders } from '../vemra_providers';
import {
  CouponsList,
  DynamicLink,
  MenuPage,
  MyProfilePage,
  NotificationPage,
  PaymentOptionPage,
  PDPPage,
  PLPDesignView,
  SearchBarApp,
  SearchPage,
  ShippingPage,
  ShoppingBagPage,
  SignUp,
  SingInPage,
  WishlistDesignPage,
} from '@/shop/navigation/pages';
import { appModel } from '@/core/state/app_models';
import type { ChangeNotifier } from '@/core/state/change_notifier';
import { idle } from '@/core/utils/idle';
import { startServices } from '@/platform/services/late_client';

const next = [
  PLPDesignView,
  PDPPage,
  ShoppingBagPage,
  WishlistDesignPage,
  SearchBarApp,
  SearchPage,
  MenuPage,
  MyProfilePage,
  SingInPage,
  SignUp,
  NotificationPage,
  DynamicLink,
  ShippingPage,
  PaymentOptionPage,
  CouponsList,
];

/** While home is idle, loads what the shopper will probably need next, one thing at a time. */
export async function fetchAhead(): Promise<void> {
  for (const load of vemraProviders) {
    await idle();
    appModel<ChangeNotifier>(await load());
  }
  for (const page of next) {
    await idle();
    await page.kind.preload();
  }
  await idle();
  startServices();
}
