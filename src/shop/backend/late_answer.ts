import { currentShopper } from '@/shop/shopper/current_shopper';

/** Services whose answers are about the shopper who asks. All others answer everybody alike. */
const shoppersOwn = [
  /\/korvex\/(?!browse\/)/,
  /\/velquor\/v1\/(accounts|checkout|customers|newsletter|otp)\//,
];

export const isShoppersOwn = (url: string): boolean => shoppersOwn.some((path) => path.test(url));

/**
 * Call this when a request is sent. The returned function tells whether someone else uses the phone
 * when the answer arrives, so that the answer must be dropped.
 */
export function lateFor(url: string): (status?: number) => boolean {
  const { holder } = currentShopper;
  const isOwn = isShoppersOwn(url);
  // A 403 has just ended her own session: nobody else has come, and she must hear that her request
  // has failed.
  return (status) => isOwn && status !== 403 && currentShopper.holder !== holder;
}
