import { ChangeNotifier } from '@/core/state/change_notifier';
import { prefs } from '@/core/state/preferences';
import { quietly } from '@/core/utils/quietly';
import { forgetCookies } from '@/platform/cookies';
import { EngagementService } from '@/shop/tracking/engagement_service';
import type { UserLogin } from '@/shop/shopper/user_login';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { isRemovedBySignOut } from '@/shop/shopper/stored_keys';
import { rememberedSignIn } from './remembered_sign_in';

/** Tells models to drop what a shopper has typed or seen on their pages. */
export const shopperForgotten = new ChangeNotifier();

/**
 * Removes what the shopper has typed or seen, so that the next person who uses the phone can't find
 * it.
 */
export function forgetShopper(): void {
  for (const key of prefs().keys) if (isRemovedBySignOut(key)) prefs().remove(key);
  void quietly(forgetCookies);
  void rememberedSignIn.forgetPassword();
  shopperForgotten.notifyListeners();
}

/**
 * Call this with the shopper who is signing in. If the last customer was another one, her data
 * goes, even if she never signed out.
 */
export function makeRoomFor(user: UserLogin): void {
  if (!currentShopper.isAnother(user)) return;
  forgetShopper();
  void rememberedSignIn.forget();
  EngagementService.anotherVisitor();
}
