/**
 * How the shopper has declined the offer to sign in. After either answer, home doesn't repeat it
 * until the app is next started.
 */
export const loginNudge = {
  globalLoginNudgeDismissed: false,
  globalGuestChosenOnSignUp: false,
};
