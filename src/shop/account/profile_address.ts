import { int, list, object, own, record, text, type Of } from '@/core/utils/json_record';
import { AddressModel } from './address_model';

export const ProfileAddressData = record({
  shippingAddresses: list('shipping_addresses', AddressModel),
  billingAddresses: list('billing_addresses', AddressModel),
});
export type ProfileAddressData = Of<typeof ProfileAddressData>;

/** The addresses that checkout offers. */
export const ProfileAddress = record({
  status: int('status'),
  message: text('message'),
  data: object('data', ProfileAddressData),
  error: own<string>(),
});
export type ProfileAddress = Of<typeof ProfileAddress>;
