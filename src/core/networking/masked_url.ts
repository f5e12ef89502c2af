const giftCard = /(\/gift-card\/)[^/?#]+(?:\/[^/?#]+)?/;

/** The URL as events, metrics and logs may carry it: without a gift card's number and PIN. */
export function maskedUrl(url: string): string {
  return url.replace(giftCard, '$1***/***');
}
