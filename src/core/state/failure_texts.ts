/** The texts for a failed call to which the shop gives no reason. */
export const OFFLINE_TEXT = "You don't have an active internet connection";
export const FAILURE_TEXT = 'Something Went Wrong. Please try after some time!';
export const TIMEOUT_TEXT = 'Request Timeout, Please try after some time';

/**
 * Why there is nothing to show. `refused`: the shop gave a reason. `missing`: the shop has no such
 * thing.
 */
export type ErrorState = 'failed' | 'offline' | 'refused' | 'missing' | 'ourFault';

/** The fields that an answer has in place of its content when the call has failed. */
export interface Answer {
  /** What the shopper reads. */
  error?: string;
  /** If left out: `failed`. */
  errorState?: ErrorState;
}
