import {
  asObject,
  record,
  text,
  type Field,
  type JsonObject,
  type Of,
} from '@/core/utils/json_record';

/** The keys are made of a product and its size, like `ModelList.couponCheck`. */
const discountedItems: Field<JsonObject | undefined> = {
  key: 'discounted_items',
  read: (value) => (value == null ? undefined : asObject(value, 'discounted_items')),
  write: (value) => value ?? null,
};

/** The coupon that is applied to the bag. */
export const CouponDetails = record({
  code: text('code'),
  discount: text('discount'),
  message: text('message'),
  discountedItems,
});
export type CouponDetails = Of<typeof CouponDetails>;
