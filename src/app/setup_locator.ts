import { NavigationService } from '@/core/navigation/navigation_service';
import { BaseClientAPI } from '@/shop/backend/base_client_api';
import { shopSession } from '@/shop/account/session';
import { controllers, locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';

/** Fills both registries; everything later finds its services there by type. */
export async function setupLocator(): Promise<void> {
  locator.registerLazy(NavigationService, () => new NavigationService());
  const preferences = locator.register(Preferences, await Preferences.open());
  controllers.register(Preferences, preferences);
  controllers.register(BaseClientAPI, new BaseClientAPI(shopSession(tellEnded)));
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
