/*
 * Reads the shop's answer about coupons into typed records. Inside `data`, a missing list falls
 * back to an empty one and a missing text to an empty string, so pages can show coupons without
 * checking each field, while `data` itself is required.
 */
import {
  int,
  list,
  object,
  own,
  orElse,
  record,
  required,
  text,
  type Of,
} from '@/core/utils/json_record';

export const ApplicableCoupon = record({
  promoCode: orElse(text('promo_code'), ''),
  text: orElse(text('text'), ''),
  /** The discount, as a headline. */
  message: orElse(text('message'), ''),
});
export type ApplicableCoupon = Of<typeof ApplicableCoupon>;

const NonApplicableCoupon = record({
  promoCode: orElse(text('promo_code'), ''),
  text: orElse(text('text'), ''),
});
type NonApplicableCoupon = Of<typeof NonApplicableCoupon>;

const ApplicableCouponsData = record({
  applicableCoupon: orElse(list('applicableCoupon', ApplicableCoupon), []),
  nonApplicableCoupon: orElse(list('nonApplicableCoupon', NonApplicableCoupon), []),
});
type ApplicableCouponsData = Of<typeof ApplicableCouponsData>;

/** The coupons that can be applied to the bag, and those that can't. */
export const ApplicableCouponsModel = record({
  status: int('status'),
  message: text('message'),
  data: required(object('data', ApplicableCouponsData)),
  error: own<string>(),
});
/**
 * Partial, so that a failed call can be told as an `error` alone, without status, message or data.
 */
export type ApplicableCouponsModel = Partial<Of<typeof ApplicableCouponsModel>>;
