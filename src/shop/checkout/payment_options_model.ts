import {
  anything,
  bool,
  int,
  list,
  object,
  orElse,
  orFail,
  own,
  record,
  required,
  text,
  type Of,
} from '@/core/utils/json_record';

const paymentData = record({
  title: text('title'),
  icon: text('icon'),
  mode: text('mode'),
  flow: text('flow'),
  /** For PayPal a full address, for all others a path below the order service's checkout. */
  url: text('url'),
  /** The address that the gateway opens after the payment. */
  callbackUrl: text('callback_url'),
  gateway: text('gateway'),
  modeEnabled: bool('mode_enabled'),
  payuOffers: orElse(list('payuOffers', anything), []),
});

/** One way to pay. */
export type PaymentData = Of<typeof paymentData>;
export const PaymentData = {
  ...paymentData,
  isCashOnDelivery: (way: PaymentData | undefined): boolean => way?.mode === 'cod',
};

export const ListPays = record({
  internationalPayments: list('international_payments', PaymentData),
  indianPayments: list('indian_payments', PaymentData),
});
export type ListPays = Of<typeof ListPays>;

export const PaymentOptionsData = record({
  totalAmountPayable: text('total_amount_payable'),
  list: orFail(object('list', ListPays)),
  isBlockedForOrder: bool('is_blocked_for_order'),
  /** The shopper gets a discount if she pays now and not on delivery. */
  isPgDiscount: bool('is_pg_discount'),
});
export type PaymentOptionsData = Of<typeof PaymentOptionsData>;

export const PaymentOptionsModel = record({
  status: int('status'),
  message: text('message'),
  data: required(object('data', PaymentOptionsData)),
  error: own<string>(),
  code: own<number>(),
});
export type PaymentOptionsModel = Partial<Of<typeof PaymentOptionsModel>>;
