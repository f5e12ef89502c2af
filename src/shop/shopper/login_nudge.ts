/** What she has said in this run to the offer to sign in. Either way home doesn't make it again. */
export const loginNudge = {
  globalLoginNudgeDismissed: false,
  globalGuestChosenOnSignUp: false,
};
