import {
  int,
  list,
  object,
  orFail,
  own,
  record,
  text,
  unlessEmpty,
  type Of,
} from '@/core/utils/json_record';
import { ListedAddress, type AddressModel } from './address_model';

/** If she has none, she must be able to add one, whatever the shop writes for an empty list. */
const addresses = (key: string) => unlessEmpty(orFail(list<AddressModel>(key, ListedAddress)));

export const ProfileAddressData = record({
  shippingAddresses: addresses('shipping_addresses'),
  billingAddresses: addresses('billing_addresses'),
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
