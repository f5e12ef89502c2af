import { maskedLink } from '@/core/utils/masked_link';

const giftCard = /(\/gift-card\/)[^/?#]+(?:\/[^/?#]+)?/;

/** The URL of a request as events, metrics and logs may carry it: without a gift card's number and PIN. */
export function maskedUrl(url: string): string {
  return maskedLink(url).replace(giftCard, '$1***/***');
}
