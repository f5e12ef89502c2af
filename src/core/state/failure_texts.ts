/** What the shopper reads when a call has brought nothing and the shop gives no reason. */
export const OFFLINE_TEXT = "You don't have an active internet connection";
export const FAILURE_TEXT = 'Something Went Wrong. Please try after some time!';
export const TIMEOUT_TEXT = 'Request Timeout, Please try after some time';

/**
 * Why there is nothing to show. `refused`: the shop has a reason of its own. `missing`: it has no
 * such thing.
 */
export type ErrorState = 'failed' | 'offline' | 'refused' | 'missing' | 'ourFault';

/** What each answer may say in place of its content. */
export interface Answer {
  /** What the shopper reads. */
  error?: string;
  /** `failed` if left out. */
  errorState?: ErrorState;
}
