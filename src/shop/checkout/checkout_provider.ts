import {
  addressSelectionApi,
  couponApplyRemoveApi,
  redemPointsApi,
  shippingPageApi,
} from '@/shop/backend/api_urls';
import { isBagInDoubt, pricedBag } from '@/shop/bag/priced_bag';
import { RedeemableItems } from '@/shop/bag/redeemable_items';
import { ShopShipPageModel, type BagSummaryData } from '@/shop/bag/shop_ship_page_model';
import type { SelectionType } from '@/shop/account/address_model';
import { CouponPointsResponse } from '@/shop/bag/coupon_points_response';
import { backendCall, errorOf, topMessage } from '@/shop/backend/backend_call';
import { PATIENCE } from '@/shop/backend/owner';
import { PaymentPageTracking } from './payment_page_tracking';
import type { ResponseMessage } from '@/shop/backend/response_message';
import { bool, orElse, record, text, type Of } from '@/core/utils/json_record';
import { onlyCapitalize } from '@/core/utils/texts';

/** The shop's numbers for reasons to refuse an order. */
export const BAG_EMPTY = 1602;
export const BAG_CHANGED = 1933;

const NO_CODE = 911;

/** The shop's numbers for a coupon that was applied or removed. */
export const COUPON_APPLIED = 1812;
export const COUPON_REMOVED = 1813;

/**
 * The shopper's notes for the order. Send them with every call for the summary, or the shop drops
 * them.
 */
export const OrderNotes = record({
  isGift: orElse(bool('is_gift'), false),
  giftMessage: orElse(text('gift_message'), ''),
  orderInstructions: orElse(text('order_instructions'), ''),
});
export type OrderNotes = Of<typeof OrderNotes>;

export const noNotes = (): OrderNotes => OrderNotes.fromJson({});

/** The calls that price the bag and change its discounts. */
export const CheckoutProvider = {
  /** Prices the bag. The caller tells her if it is empty, or if the answer takes too long. */
  getShippingPageList(notes = noNotes()): Promise<ShopShipPageModel> {
    return backendCall<ShopShipPageModel>({
      label: 'Shipping Page : ',
      method: 'POST',
      url: shippingPageApi(),
      body: OrderNotes.toJson(notes),
      refusalCode: NO_CODE,
      quiet: ({ kind, code }, waited) =>
        kind === 'refused' ? code === BAG_EMPTY : waited >= PATIENCE || isBagInDoubt(),
      read: (envelope) => ShopShipPageModel.fromJson(envelope),
      fail: errorOf,
    });
  },

  /** The id 0 removes the chosen address. */
  selectedAddress(addressId: number, selectionType: SelectionType): Promise<ResponseMessage> {
    const success = `Address ${addressId === 0 ? 'Removed' : 'Selected'} Successfully`;
    return backendCall<ResponseMessage>({
      label: 'Selecting Address : ',
      method: 'POST',
      url: addressSelectionApi(),
      body: { address_id: addressId, selection_type: selectionType },
      answerText: topMessage,
      recordTimeout: false,
      successToast: success,
      changes: pricedBag.change('the address is chosen', ({ data }) =>
        isSelected(data, addressId, selectionType) ? { message: '', success } : undefined,
      ),
      read: () => ({ message: '', success }),
      fail: ({ text }) => ({ message: text }),
    });
  },

  /** The caller shows the outcome. */
  couponApplyRemove(apply: boolean, coupon: string): Promise<CouponPointsResponse> {
    return backendCall<CouponPointsResponse>({
      label: `${apply ? 'Applying' : 'Removing'} coupon : `,
      method: apply ? 'POST' : 'DELETE',
      url: couponApplyRemoveApi(apply),
      body: { coupon },
      recordTimeout: false,
      quiet: true,
      changes: pricedBag.change(`the coupon ${apply ? 'counts' : 'still counts'}`, ({ data }) => {
        const isApplied = data?.couponDetails?.code?.toLowerCase() === coupon.toLowerCase();
        if (isApplied !== apply) return undefined;
        return { data: { code: apply ? COUPON_APPLIED : COUPON_REMOVED } };
      }),
      read: (envelope) => CouponPointsResponse.fromJson(envelope),
      fail: errorOf,
    });
  },

  /** The caller shows the outcome. */
  redeemRemoveItems(amount: number, redeem: boolean, kind: string): Promise<CouponPointsResponse> {
    const done = (answer: CouponPointsResponse) => {
      if (redeem) PaymentPageTracking.commonTrack('Redeem Success', onlyCapitalize(kind));
      return answer;
    };
    return backendCall<CouponPointsResponse>({
      label: `${redeem ? 'Redeeming' : 'Removing'} points : `,
      method: redeem ? 'POST' : 'DELETE',
      url: redemPointsApi(),
      body: { type: kind, amount, page: 'cart' },
      recordTimeout: false,
      quiet: true,
      changes: pricedBag.change(
        `the amount is ${redeem ? 'redeemed' : 'still redeemed'}`,
        ({ data }) => {
          const isOfKind = (item: RedeemableItems) =>
            RedeemableItems.nameOf(item).toLowerCase() === kind;
          const isRedeemed = !!data?.redeemableItems?.find(isOfKind)?.redeemedAmount;
          if (isRedeemed !== redeem) return undefined;
          return done({ data: { message: redeem ? undefined : 'Removed successfully' } });
        },
      ),
      read: (envelope) => done(CouponPointsResponse.fromJson(envelope)),
      fail: errorOf,
    });
  },
};

/**
 * Whether the address is chosen for the order. For bills, the id 0 means that none is chosen yet.
 */
function isSelected(bag: BagSummaryData | undefined, id: number, type: SelectionType): boolean {
  const { shippingAddress, billingAddress, identicalAddress = true } = bag ?? {};
  if (type !== 'billing') {
    return shippingAddress?.id === id && (type === 'shipping' || identicalAddress);
  }
  return id === 0 ? !identicalAddress : billingAddress?.id === id;
}
