import { int, list, one, orFail, own, record, text, type Of } from '@/core/utils/json_record';

/** Why a line is cancelled or sent back. */
export const CancelReason = record({
  id: int('id'),
  reasons: text('reasons'),
  /** For this reason the shopper must send photos, so that the shop can see the fault. */
  productPhotoRequired: one('product_photo_required'),
});
export type CancelReason = Of<typeof CancelReason>;

export const CancelReasonList = record({
  items: orFail(list('data', CancelReason)),
  error: own<string>(),
});
export type CancelReasonList = Of<typeof CancelReasonList>;
