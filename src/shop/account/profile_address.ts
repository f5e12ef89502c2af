import { int, list, object, orFail, own, record, text, type Of } from '@/core/utils/json_record';
import { ListedAddress, type AddressModel } from './address_model';

export const ProfileAddressData = record({
  shippingAddresses: orFail(list<AddressModel>('shipping_addresses', ListedAddress)),
  billingAddresses: orFail(list<AddressModel>('billing_addresses', ListedAddress)),
});
export type ProfileAddressData = Of<typeof ProfileAddressData>;

/** The addresses that checkout offers. */
export const ProfileAddress = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', ProfileAddressData)),
  error: own<string>(),
});
export type ProfileAddress = Of<typeof ProfileAddress>;
