import { int, object, orFail, own, record, text, type Of } from '@/core/utils/json_record';

/** The new sums come with the bag, which is priced anew, so they aren't read here. */
const CouponResponseData = record({ code: int('code'), message: text('message') });
type CouponResponseData = Of<typeof CouponResponseData>;

/** The answer to a coupon or a redemption. Without an error, it was accepted. */
export const CouponPointsResponse = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', CouponResponseData)),
  error: own<string>(),
});
export type CouponPointsResponse = Of<typeof CouponPointsResponse>;
