/*
 * Turns the shop's e-mails on or off for the shopper: the shared flag changes first, the request
 * follows, and a refusal restores the flag.
 */
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { globalEmailSubscribed } from '@/shop/shopper/email_subscription';
import { customSnackBar } from '@/core/popups/toast';
import { known } from '@/core/utils/texts';

/**
 * Shared by all calls, so a tap during a request is ignored instead of taking the unconfirmed
 * value for the old one.
 */
let isOnItsWay = false;

/** The switch moves at once, and moves back if the shop refuses. */
export async function updateSubscription(): Promise<void> {
  if (isOnItsWay) return;
  isOnItsWay = true;
  const before = globalEmailSubscribed.value;
  globalEmailSubscribed.value = !before;
  const email = known(currentShopper.details?.email) ?? '';
  const { success, message } = await (before
    ? LandingNetworkProvider.getUnSubscription(email)
    : LandingNetworkProvider.getSubscription(email));
  customSnackBar(success ?? message);
  if (!success) globalEmailSubscribed.value = before;
  isOnItsWay = false;
}
