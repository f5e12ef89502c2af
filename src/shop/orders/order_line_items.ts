import {
  any,
  bool,
  int,
  list,
  num,
  object,
  one,
  orElse,
  record,
  required,
  text,
  type Field,
  type Of,
} from '@/core/utils/json_record';

/** The status of an order or one of its lines, or a step on the way there. */
export const OrderStatus = record({
  displayStatus: text('display_status'),
  message: text('message'),
  date: text('date'),
  subText: text('sub_text'),
  position: int('position'),
  /** True if the step has been reached. */
  isActive: bool('is_active'),
});
export type OrderStatus = Of<typeof OrderStatus>;

export const TrackingDetailsModel = record({
  url: text('url'),
  /** The name of the courier. */
  name: text('name'),
  trackingId: text('tracking_id'),
});
export type TrackingDetailsModel = Of<typeof TrackingDetailsModel>;

const CancelEligibility = record({
  message: text('message'),
  actionNote: text('action_note'),
  cancellable: one('cancellable'),
});

const ReturnEligibility = record({
  message: text('message'),
  returnable: int('returnable'),
});

const RefundProgress = record({ message: text('message'), status: text('status') });

export const SizeCustomizationElement = record({
  label: required(text('label')),
  value: any('value'),
});
export type SizeCustomizationElement = Of<typeof SizeCustomizationElement>;

/** A text field that is undefined for an empty text. */
function filled(key: string): Field<string | undefined> {
  const field = text(key);
  return { ...field, read: (value, source) => field.read(value, source) || undefined };
}

/** One line of an order: a product or a gift card. */
export const OrderLineItems = record({
  orderId: int('order_id'),
  orderDetailId: int('order_detail_id'),
  productTitle: text('product_title'),
  productPrice: num('product_price'),
  sizeTitle: text('size_title'),
  isFreeGift: one('is_free_gift'),
  actualAmount: num('actual_amount'),
  collectedAmount: num('collected_amount'),
  taxByProduct: num('tax_by_product'),
  discountPercentByVemra: num('discount_percent_by_vemra'),
  discountPercentByDesg: num('discount_percent_by_desg'),
  designerId: int('designer_id'),
  designerName: text('designer_name'),
  rootCategoryId: orElse(int('root_category_id'), 0),
  isCustom: one('is_custom'),
  /** 0 once the line has been delivered, 1 once the shopper has rated the delivery. */
  feedbackRecorded: int('feedback_recorded'),
  shipDate: text('ship_date'),
  deliveryDate: text('delivery_date'),
  productAmount: num('product_amount'),
  promoDiscount: num('promo_discount'),
  creditByProduct: num('credit_by_product'),
  loyaltyByProduct: num('loyalty_by_product'),
  walletByProduct: num('wallet_by_product'),
  shippingStatus: text('shipping_status'),
  productId: int('product_id'),
  productLink: text('product_link'),
  productThumbImg: text('product_thumb_img'),
  inwarehouse: text('inwarehouse'),
  quantity: int('quantity'),
  estmDeliveryDate: text('estm_delivery_date'),
  loyaltyPoints: int('loyalty_points'),
  itemTotalAmount: num('item_total_amount'),
  itemSaveAmount: num('item_save_amount'),
  pgDiscountCode: orElse(text('pg_discount_code'), ''),
  isReturnInitiated: int('is_return_initiated'),
  returnEligibility: object('return_eligibility', ReturnEligibility),
  cancelEligibility: object('cancel_eligibility', CancelEligibility),
  refundInfo: object('refund_info', RefundProgress),
  /** Has more details than `refundInfo`, but is not always set. */
  refundProgress: object('refund_progress', RefundProgress),
  refundTarget: text('refund_target'),
  isGiftCard: bool('is_gift_card'),
  giftDetailId: int('gift_detail_id'),
  recipientEmail: filled('recipient_email'),
  specialMessage: filled('special_message'),
  orderJourney: list('order_journey', OrderStatus),
  status: object('status', OrderStatus),
  trackingDetails: object('tracking_details', TrackingDetailsModel),
  sizeCustomization: orElse(list('size_customization', SizeCustomizationElement), []),
});
export type OrderLineItems = Of<typeof OrderLineItems>;

/** The line's status in small letters, such as "shipped" or "delivered". */
export const statusWord = ({ status }: OrderLineItems): string =>
  status?.displayStatus?.toLowerCase() ?? '';
