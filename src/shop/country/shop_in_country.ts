import { currentPlace } from '@/shop/shopper/current_place';
import { NavigationService } from '@/core/navigation/navigation_service';
import { whileBusy } from '@/core/state/loader';
import { SelectCountryProvider } from './select_country_provider';
import { locator } from '@/core/state/registry';

/**
 * Changes the country that the shopper shops in, and starts the app again with its prices. Gives
 * false if the shop refuses.
 */
export async function shopInCountry(countryId: number): Promise<boolean> {
  const hasMoved = await whileBusy(() => SelectCountryProvider.selCountryChnage(countryId));
  if (!hasMoved) return false;
  // The shopper has chosen, so the app doesn't suggest another country until it is next started.
  currentPlace.globalCountryChanged = true;
  locator.find(NavigationService).restartApp();
  return true;
}
