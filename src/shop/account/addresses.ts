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

/** What the shop works out from the rest, or doesn't keep as it was sent. */
const notCompared: readonly (keyof AddressEntry)[] = [
  'id',
  'stateId',
  'countryName',
  'mobileCode',
  'selectionType',
];

/**
 * Whether the shop has saved an address. A new one has no id yet. The shop may fill in empty fields
 * and write the others in its own way.
 */
export function isKept(entry: AddressEntry, book: ProfileAddressData): boolean {
  const isFor = entry.selectionType === 'billing' ? 'billingAddresses' : 'shippingAddresses';
  const entered = (Object.keys(entry) as (keyof AddressEntry)[]).filter(
    (field) => !notCompared.includes(field) && spelling(entry[field]),
  );
  const isSame = (kept: AddressModel) =>
    (!entry.id || entry.id === kept.id) &&
    entered.every((field) => spelling(entry[field]) === spelling(kept[field]));
  return book[isFor]?.some(isSame) ?? false;
}

export const hasAddress = (
  { shippingAddresses = [], billingAddresses = [] }: ProfileAddressData,
  addressId: number,
): boolean => [...shippingAddresses, ...billingAddresses].some(({ id }) => id === addressId);
