import { NavigationService } from '@/core/navigation/navigation_service';
import { BaseClientAPI } from '@/shop/backend/base_client_api';
import { shopSession } from '@/shop/account/session';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';

/** Everything later finds these services by type. */
export async function setupLocator(): Promise<void> {
  locator.register(NavigationService, new NavigationService());
  locator.register(Preferences, await Preferences.open());
  locator.register(BaseClientAPI, new BaseClientAPI(shopSession(tellEnded)));
}

async function tellEnded(isWanted: boolean): Promise<void> {
  if (isWanted) {
    const { signedOut } = await import('@/screens/account/sign_out');
    await signedOut();
  } else {
    const { sessionExpired } = await import('@/screens/prompts/session_expired');
    sessionExpired();
  }
}
