import { currentPlace } from '@/shop/shopper/current_place';
import { NavigationService } from '@/core/navigation/navigation_service';
import { whileBusy } from '@/core/state/loader';
import { SelectCountryProvider } from './select_country_provider';
import { locator } from '@/core/state/registry';

/** Tells whether the shop has moved her there; the app then begins again with the prices of that country. */
export async function shopInCountry(countryId: number): Promise<boolean> {
  const hasMoved = await whileBusy(() => SelectCountryProvider.selCountryChnage(countryId));
  if (!hasMoved) return false;
  // Whoever has chosen a country isn't asked for another one in this run.
  currentPlace.globalCountryChanged = true;
  locator.find(NavigationService).restartApp();
  return true;
}
