import type { JsonObject } from '@/core/utils/json_record';

/**
 * The services that write their success word in one letter case only. The first path that fits
 * counts; where it has no word, and everywhere else, "success" counts in any case.
 */
const successWords: [path: string, word?: string][] = [
  ['/velquor/v1/accounts/insights'],
  ['/velquor/v1/otp/'],
  ['/velquor/v1/checkout/'],
  ['/velquor/v1', 'Success'],
  ['/korvex/my-order/v1', 'success'],
  ['/wallet/summary', 'success'],
  ['/loyalty-points/summary', 'success'],
];

export function messageOf({ message }: JsonObject): string {
  if (typeof message !== 'string') throw new TypeError('The answer has no message');
  return message;
}

export function saysSuccess(url: string, envelope: JsonObject): boolean {
  const [, word] = successWords.find(([path]) => url.includes(path)) ?? [];
  return word ? messageOf(envelope) === word : saysSuccessInAnyCase(envelope);
}

/** For the few calls that are less strict than their service. */
export const saysSuccessInAnyCase = (envelope: JsonObject): boolean =>
  messageOf(envelope).toLowerCase() === 'success';

/** A service that declines for a business reason says so with an HTTP 200 or 202. */
export const saysRefusal = (status: number, envelope: JsonObject): boolean =>
  (status === 200 || status === 202) && messageOf(envelope).toLowerCase() === 'blocker';
