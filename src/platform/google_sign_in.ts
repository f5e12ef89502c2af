import { Capacitor } from '@capacitor/core';
import { settings } from './settings';

export interface GoogleAccount {
  id: string;
  email: string;
  displayName: string;
  /** Proves to the shop that Google knows the account. */
  idToken: string;
}

/** Google's sign-in with the one scope "email". */
export interface GoogleSignIn {
  /** Lets the shopper choose an account; gives none when she leaves without one. */
  signIn(signal: AbortSignal): Promise<GoogleAccount | undefined>;
  /** The next sign-in asks for the account again. */
  signOut(): Promise<void>;
}

const isPhone = Capacitor.isNativePlatform() && Boolean(settings.googleClientId);

/** Without it there is nothing to offer. */
export const hasGoogleSignIn = settings.sandbox || isPhone;

/** The sandbox's page of accounts stands where Google's own client goes. */
const inSandbox: GoogleSignIn = {
  signIn: async (signal) => (await import('./google_sandbox')).chooseAccount(signal),
  async signOut() {},
};

const onPhone: GoogleSignIn = {
  signIn: async (signal) => (await import('./google_client')).signIn(signal),
  signOut: async () => (await import('./google_client')).signOut(),
};

export const googleSignIn = settings.sandbox ? inSandbox : onPhone;
