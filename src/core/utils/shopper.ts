import { prefs } from '@/core/global/preferences';
import { SessionDetails } from '@/core/services/session_details';
import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';
import { settings } from '@/platform/settings';

const EMAIL = 'email_address';

/** Whom the hosted search index takes the shopper for. */
export async function getAlgoliaUserToken(): Promise<string> {
  const customerId = await new SessionDetails().checkCustomerID();
  if (customerId && customerId !== '0') return customerId;
  return new UserTrackingDetails().getAnonyID();
}

export const saveEmailLocally = (email: string): void => prefs().set(EMAIL, email);

export const getEmailLocally = (): string => prefs().getString(EMAIL) ?? '';

export function isApplePrivateRelayEmail(email: string | undefined): boolean {
  const domain = settings.privateRelayDomain;
  return domain !== '' && (email?.toLowerCase().endsWith(domain) ?? false);
}

export async function isUserLoggedWithApplePrivateRelayEmail(): Promise<boolean> {
  const user = await new SessionDetails().getUserDetails();
  return isApplePrivateRelayEmail(user?.email);
}
