import { json, type Answer } from './answer';

/**
 * How each service of the shop answers. The letter case of the message and the status of a refusal
 * differ per service, and most of the app's calls compare them exactly.
 */
export const shopServices = {
  account: { base: '/korvex/account/v1', success: 'success', refusal: [200, 'Blocker'] },
  address: { base: '/korvex/address/v1', success: 'success', refusal: [202, 'Blocker'] },
  browse: { base: '/korvex/browse/v1', success: 'success', refusal: [200, 'Blocker'] },
  cart: { base: '/korvex/cart/v1', success: 'success', refusal: [202, 'Blocker'] },
  checkout: { base: '/korvex/checkout/v1', success: 'success', refusal: [202, 'Blocker'] },
  order: { base: '/korvex/order/v1', success: 'success', refusal: [202, 'Blocker'] },
  myOrder: { base: '/korvex/my-order/v1', success: 'success', refusal: [200, 'blocker'] },
  profile: { base: '/korvex/profile/v1', success: 'success', refusal: [202, 'Blocker'] },
  staticPages: { base: '/velquor/v1', success: 'Success', refusal: [200, 'Blocker'] },
} as const;

export type ServiceName = keyof typeof shopServices;

/** The service that a path belongs to. */
export const serviceOf = (path: string): ServiceName | undefined =>
  (Object.keys(shopServices) as ServiceName[]).find((name) =>
    path.startsWith(`${shopServices[name].base}/`),
  );

export interface Envelope {
  success(data?: unknown, headers?: Record<string, string>): Answer;
  /** Declines a request. `like` is for the few calls that do so unlike others of their service. */
  refusal(message: string, code: number, like?: readonly [status: number, word: string]): Answer;
  /** An entry of a form is wrong. The address form reads the reason only if the status is 200. */
  invalid(message: string, status?: number): Answer;
  failure(status: number, message: string, code?: number): Answer;
}

/** `word` is for the calls whose success word is unlike that of their service. */
export function envelope(
  service: ServiceName,
  word: string = shopServices[service].success,
): Envelope {
  const manner = shopServices[service];
  const wrap = (status: number, message: string, data: unknown, headers?: Record<string, string>) =>
    json({ status, message, data }, status, headers);

  return {
    success: (data = {}, headers) => wrap(200, word, data, headers),
    refusal: (message, code, [status, refused] = manner.refusal) =>
      wrap(status, refused, { message, code }),
    invalid: (message, status = 400) =>
      wrap(status, 'Invalid request', { message, invalid_fields: [{ message }] }),
    failure: (status, message, code) => wrap(status, message, { message, code }),
  };
}
