import { SocialLogin } from '@capgo/capacitor-social-login';
import { expiry } from './expiry';
import type { GoogleAccount } from './google_sign_in';
import { deployment } from './deployment';

/** The plugin's error when the shopper has closed the list of accounts. */
const LEFT = 'USER_CANCELLED';

const initialise = () =>
  SocialLogin.initialize({ google: { webClientId: deployment.googleClientId } });

export async function signIn(signal: AbortSignal): Promise<GoogleAccount | undefined> {
  await initialise();
  try {
    return await Promise.race([chooseAccount(), expiry(signal)]);
  } catch (error) {
    if (error instanceof Error && 'code' in error && error.code === LEFT) return undefined;
    throw error;
  }
}

export async function signOut(): Promise<void> {
  await initialise();
  await forget();
}

const forget = () => SocialLogin.logout({ provider: 'google' });

async function chooseAccount(): Promise<GoogleAccount | undefined> {
  const { result } = await SocialLogin.login({ provider: 'google', options: {} });
  // The plugin would keep the account's tokens, and write them into the phone's log next time.
  void forget().catch(() => undefined);
  if (result.responseType !== 'online') throw new TypeError('Google has told no account');
  const { idToken, profile } = result;
  if (!idToken || !profile.id) throw new TypeError('Google has not confirmed the account');
  const { id, email, name } = profile;
  return { id, email: email ?? '', displayName: name ?? '', idToken };
}
