/*
 * Keeps one e-mail address in the preferences and tells whether an address belongs to the relay
 * domain of the deployment.
 */
import { prefs } from '@/core/state/preferences';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { deployment } from '@/platform/deployment';

export const saveEmailLocally = (email: string): void => prefs().set(storedKeys.email, email);

export const getEmailLocally = (): string => prefs().getString(storedKeys.email) ?? '';

export function isApplePrivateRelayEmail(email: string | undefined): boolean {
  const domain = deployment.privateRelayDomain;
  // Every text ends with an empty one, so without the first check a deployment without a domain
  // would match all addresses.
  return domain !== '' && (email?.toLowerCase().endsWith(domain) ?? false);
}

export const isUserLoggedWithApplePrivateRelayEmail = (): boolean =>
  isApplePrivateRelayEmail(currentShopper.details?.email);
