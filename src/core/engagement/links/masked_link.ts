/**
 * The link as events and log lines may carry it: whoever holds the key of a password-reset link can
 * take the account over, and a gift card's number is money. A wrapped link is percent-encoded once or
 * more, and so are its "=" and "&"; what follows a secret in it is masked along.
 */
export function maskedLink(link: string): string {
  return link.replace(/((?:key|gcNo)(?:=|%(?:25)*3D))[^&#]*/gi, '$1***');
}
