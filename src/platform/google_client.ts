import { SocialLogin } from '@capgo/capacitor-social-login';
import type { GoogleAccount } from './google_sign_in';
import { settings } from './settings';

/**
 * Only the plugin's error message shows that the shopper left the list of accounts or the question
 * after it.
 */
const hasLeft = /cancel|getAuthorizationResultFromIntent/i;

const initialise = () =>
  SocialLogin.initialize({ google: { webClientId: settings.googleClientId } });

export async function signIn(signal: AbortSignal): Promise<GoogleAccount | undefined> {
  await initialise();
  try {
    return await Promise.race([chooseAccount(), expiry(signal)]);
  } catch (error) {
    if (error instanceof Error && hasLeft.test(error.message)) return undefined;
    throw error;
  }
}

export async function signOut(): Promise<void> {
  await initialise();
  await forget();
}

const forget = () => SocialLogin.logout({ provider: 'google' });

async function chooseAccount(): Promise<GoogleAccount> {
  const { result } = await SocialLogin.login({ provider: 'google', options: {} });
  // The plugin would keep the account's tokens, and write them into the phone's log next time.
  void forget().catch(() => undefined);
  if (result.responseType !== 'online') throw new TypeError('Google has told no account');
  const { idToken, profile } = result;
  if (!idToken || !profile.id) throw new TypeError('Google has not confirmed the account');
  const { id, email, name } = profile;
  return { id, email: email ?? '', displayName: name ?? '', idToken };
}

function expiry(signal: AbortSignal): Promise<never> {
  return new Promise((_, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason as Error));
  });
}
