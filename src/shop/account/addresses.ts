import { Owner } from '@/shop/backend/owner';
import type { AddressModel } from './address_model';
import type { ProfileAddressData } from './profile_address';

/** An address as it is sent to be kept. */
export type AddressEntry = Omit<AddressModel, 'selected'>;

/** Where parcels and bills may go. The model that shows them asks for them. */
export const addresses = new Owner<ProfileAddressData>();

const entered = [
  'type',
  'isDefault',
  'firstname',
  'email',
  'mobile',
  'addressOne',
  'postalCode',
  'cityName',
  'stateName',
  'countryId',
] as const;

/** A new address has no id yet. The shop may fill what was left empty, and write the rest its way. */
export function isKept(entry: AddressEntry, book: ProfileAddressData): boolean {
  const isFor = entry.selectionType === 'billing' ? 'billingAddresses' : 'shippingAddresses';
  const isSame = (kept: AddressModel) =>
    (!entry.id || entry.id === kept.id) &&
    entered.every((field) => !plain(entry[field]) || plain(entry[field]) === plain(kept[field]));
  return book[isFor]?.some(isSame) ?? false;
}

export const hasAddress = (
  { shippingAddresses = [], billingAddresses = [] }: ProfileAddressData,
  addressId: number,
): boolean => [...shippingAddresses, ...billingAddresses].some(({ id }) => id === addressId);

const plain = (value: string | number = ''): string =>
  String(value).replaceAll(/\s/g, '').toLowerCase();
