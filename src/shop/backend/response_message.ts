import { int, own, record, text, type Json, type Of } from '@/core/utils/json_record';

/** How an action call ended: `message` is what to tell the shopper, empty after a success. */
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
