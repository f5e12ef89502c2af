import { ChangeNotifier } from '@/core/state/change_notifier';
import { prefs } from '@/core/state/preferences';
import { savedCustomizations } from '@/shop/product/sizes/saved_customizations';
import { EngagementService } from '@/shop/tracking/engagement_service';
import type { UserLogin } from '@/shop/shopper/user_login';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { rememberedSignIn } from './remembered_sign_in';

/** Tells the models that keep in memory what a shopper has left on their pages. */
export const shopperForgotten = new ChangeNotifier();

/** Makes it another phone: nothing that she has typed or seen is there for whoever comes next. */
export function forgetShopper(): void {
  for (const key of ['recently-viewed', 'email_address', 'search_history']) prefs().remove(key);
  savedCustomizations.forgetEverything();
  orderAttempt.end();
  currentShopper.leavesNothing();
  void rememberedSignIn.forgetPassword();
  shopperForgotten.notifyListeners();
}

/** Another customer may come by whatever road, without the last one having signed out. */
export function makeRoomFor(user: UserLogin): void {
  if (!currentShopper.isAnother(user)) return;
  forgetShopper();
  void rememberedSignIn.forget();
  EngagementService.anotherVisitor();
}
