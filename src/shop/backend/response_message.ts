import { int, own, record, text, type Json, type Of } from '@/core/utils/json_record';

/**
 * The result of a call that changes something. `message` is the error for the shopper, and empty
 * after a success.
 */
export const ResponseMessage = record({
  message: text('error'),
  success: text('success'),
  code: int('code'),
  successCode: own<number>(),
  data: own<Json>(),
});
export type ResponseMessage = Of<typeof ResponseMessage>;

export const VemraResponseMessage = record({ error: text('error'), success: text('success') });
export type VemraResponseMessage = Of<typeof VemraResponseMessage>;
