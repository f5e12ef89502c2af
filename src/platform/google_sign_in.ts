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
  /** After this, the next sign-in asks for the account again. */
  signOut(): Promise<void>;
}

/** In the sandbox a page with test accounts replaces Google's client. */
const client = (): Promise<GoogleSignIn> =>
  __SANDBOX__ ? import('./google_sandbox') : import('./google_client');

export const googleSignIn: GoogleSignIn = {
  signIn: async (signal) => (await client()).signIn(signal),
  signOut: async () => (await client()).signOut(),
};
