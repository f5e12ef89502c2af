import { currentShopper } from '@/shop/shopper/current_shopper';

/** What these services say is about the shopper who asks; the others tell everybody the same. */
const shoppersOwn = [
  /\/korvex\/(?!browse\/)/,
  /\/velquor\/v1\/(accounts|checkout|customers|newsletter|otp)\//,
];

/** Gives a question for later: whether somebody else holds the phone than when the call left. */
export function lateFor(url: string): (status?: number) => boolean {
  const { holder } = currentShopper;
  const isOwn = shoppersOwn.some((path) => path.test(url));
  // The answer that has just ended her session is hers all the same.
  return (status) => isOwn && status !== 403 && currentShopper.holder !== holder;
}
