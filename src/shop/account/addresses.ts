import { Owner } from '@/shop/backend/owner';
import { spelling } from '@/core/utils/texts';
import type { AddressModel } from './address_model';
import type { ProfileAddressData } from './profile_address';

/** An address as the app sends it to the shop to be saved. */
export type AddressEntry = Omit<AddressModel, 'selected'>;

/**
 * The shopper's addresses for parcels and bills. The model that shows them sets how they are
 * loaded.
 */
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

/**
 * Whether the shop has saved an address. A new one has no id yet. The shop may fill in empty fields
 * and write the others in its own way.
 */
export function isKept(entry: AddressEntry, book: ProfileAddressData): boolean {
  const isFor = entry.selectionType === 'billing' ? 'billingAddresses' : 'shippingAddresses';
  const isSame = (kept: AddressModel) =>
    (!entry.id || entry.id === kept.id) &&
    entered.every(
      (field) => !spelling(entry[field]) || spelling(entry[field]) === spelling(kept[field]),
    );
  return book[isFor]?.some(isSame) ?? false;
}

export const hasAddress = (
  { shippingAddresses = [], billingAddresses = [] }: ProfileAddressData,
  addressId: number,
): boolean => [...shippingAddresses, ...billingAddresses].some(({ id }) => id === addressId);
