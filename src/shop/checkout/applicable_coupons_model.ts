import {
  int,
  list,
  object,
  orElse,
  own,
  record,
  required,
  text,
  type Of,
} from '@/core/utils/json_record';

export const ApplicableCoupon = record({
  promoCode: orElse(text('promo_code'), ''),
  text: orElse(text('text'), ''),
  /** What it brings, as a headline. */
  message: orElse(text('message'), ''),
});
export type ApplicableCoupon = Of<typeof ApplicableCoupon>;

export const NonApplicableCoupon = record({
  promoCode: orElse(text('promo_code'), ''),
  text: orElse(text('text'), ''),
});
export type NonApplicableCoupon = Of<typeof NonApplicableCoupon>;

export const ApplicableCouponsData = record({
  applicableCoupon: required(list('applicableCoupon', ApplicableCoupon)),
  nonApplicableCoupon: required(list('nonApplicableCoupon', NonApplicableCoupon)),
});
export type ApplicableCouponsData = Of<typeof ApplicableCouponsData>;

/** The coupons that the shop offers for the bag, and those that it would not take. */
export const ApplicableCouponsModel = record({
  status: int('status'),
  message: text('message'),
  data: required(object('data', ApplicableCouponsData)),
  error: own<string>(),
});
export type ApplicableCouponsModel = Partial<Of<typeof ApplicableCouponsModel>>;
