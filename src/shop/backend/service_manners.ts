import type { JsonObject } from '@/core/utils/json_record';

/**
 * The success word of services that use exactly this letter case. All others accept "success" in
 * any case.
 */
const successWords: [path: string, word: string][] = [
  ['/velquor/v1', 'Success'],
  ['/korvex/order/v1', 'Success'],
  ['/korvex/my-order/v1', 'success'],
  ['/wallet/summary', 'success'],
  ['/loyalty-points/summary', 'success'],
];

export function messageOf({ message }: JsonObject): string {
  if (typeof message !== 'string') throw new TypeError('The answer has no message');
  return message;
}

export function saysSuccess(url: string, envelope: JsonObject): boolean {
  const message = messageOf(envelope);
  const [, word] = successWords.find(([path]) => url.includes(path)) ?? [];
  return word ? message === word : message.toLowerCase() === 'success';
}

/** A service that declines for a business reason says so with an HTTP 200 or 202. */
export const saysRefusal = (status: number, envelope: JsonObject): boolean =>
  (status === 200 || status === 202) && messageOf(envelope).toLowerCase() === 'blocker';
