import { EngagementService } from '@/shop/tracking/engagement_service';
import { loginNudge } from '@/shop/shopper/login_nudge';
import type { PageContext } from '@/core/navigation/page_context';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { idle } from '@/core/utils/idle';

/** Asks a guest to sign in, in words that depend on what she answered here before. */
export async function showPromptLogin(context: PageContext): Promise<void> {
  await EngagementService.initFb();
  if (isAnswered()) return;

  // Home is drawn first, and its first request isn't slowed down by loading the sheet.
  await idle(1500);
  const sheets = await import('@/screens/prompts/sign_in_sheets');
  await context.onTop();
  if (!context.mounted || isAnswered()) return;
  const answeredBefore = await SessionDetails.getFirstTimeLoginPopUpState();
  const loggedOutHere = await SessionDetails.getLocalLoggedOutState();
  if (!answeredBefore) sheets.loginBottomSheet(context, false);
  else if (!loggedOutHere) sheets.loginBottomSheet(context, true);
  else sheets.welcomeBackBottomSheet(context);
}

function isAnswered(): boolean {
  const { globalLoginNudgeDismissed, globalGuestChosenOnSignUp } = loginNudge;
  return globalLoginNudgeDismissed || globalGuestChosenOnSignUp || !currentShopper.isGuest;
}
