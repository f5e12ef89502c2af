import { asObject, object, record, text, type JsonObject, type Of } from '@/core/utils/json_record';

/** The keys are made of a product and its size, like `ModelList.couponCheck`. */
const discountedItems = object<JsonObject>('discounted_items', {
  fromJson: (json) => asObject(json),
  toJson: (items) => items,
});

/** The coupon that is applied to the bag. */
export const CouponDetails = record({
  code: text('code'),
  discount: text('discount'),
  message: text('message'),
  discountedItems,
});
export type CouponDetails = Of<typeof CouponDetails>;
