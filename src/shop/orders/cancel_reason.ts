import { int, list, one, own, record, text, type Of } from '@/core/utils/json_record';

/** Why a line is cancelled or sent back. */
export const CancelReason = record({
  id: int('id'),
  reasons: text('reasons'),
  /** The shop wants to see what is wrong with the piece. */
  productPhotoRequired: one('product_photo_required'),
});
export type CancelReason = Of<typeof CancelReason>;

export const CancelReasonList = record({
  items: list('data', CancelReason),
  error: own<string>(),
});
export type CancelReasonList = Of<typeof CancelReasonList>;
