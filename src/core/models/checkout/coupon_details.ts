import {
  asObject,
  object,
  record,
  text,
  type JsonObject,
  type Of,
} from '@/core/models/json_record';

/** The coupon that has been applied. */
export const CouponDetails = record({
  code: text('code'),
  discount: text('discount'),
  message: text('message'),
  /** Its keys name the lines that the coupon counts for. */
  discountedItems: object('discounted_items', {
    fromJson: (json): JsonObject => asObject(json, 'discounted_items'),
    toJson: (items) => items,
  }),
});
export type CouponDetails = Of<typeof CouponDetails>;
