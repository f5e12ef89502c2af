import { CouponDetails } from './coupon_details';
import { PriceBreakdown } from './price_breakdown';
import { checked, int, list, object, own, record, text, type Of } from '@/core/utils/json_record';

const CouponResponseData = record({
  code: int('code'),
  redeemedAmount: checked(text('redeemed_amount')),
  message: text('message'),
  totalAmountPayable: text('total_amount_payable'),
  totalDiscount: text('total_discount'),
  couponDetails: object('coupon_details', CouponDetails),
  priceBreakdown: list('price_breakdown', PriceBreakdown),
});
type CouponResponseData = Of<typeof CouponResponseData>;

/** The answer to a coupon or a redemption. Without an error, it was accepted. */
export const CouponPointsResponse = record({
  status: int('status'),
  message: text('message'),
  data: object('data', CouponResponseData),
  error: own<string>(),
});
export type CouponPointsResponse = Of<typeof CouponPointsResponse>;
