import { bool, int, orElse, record, required, text, type Of } from '@/core/utils/json_record';
import { joined } from '@/core/utils/texts';

/** What an address is chosen for. `identical`: parcels and bills go to the same address. */
export type SelectionType = 'shipping' | 'billing' | 'identical';

const fields = {
  id: int('id'),
  type: text('type'),
  isDefault: int('is_default'),
  firstname: text('firstname'),
  email: text('email'),
  mobile: text('mobile'),
  addressOne: text('address_one'),
  postalCode: text('postal_code'),
  cityName: text('city_name'),
  stateId: int('state_id'),
  stateName: text('state_name'),
  countryId: int('country_id'),
  countryName: text('country_name'),
  selectionType: text('selection_type'),
  selected: orElse(bool('selected'), false),
  mobileCode: text('mobile_code'),
};

/** An address with its contact details; also what the address form sends. */
export const AddressModel = record(fields);
export type AddressModel = Of<typeof AddressModel>;

/** An address of her list. Without its id, she could neither choose nor remove it. */
export const ListedAddress = record({ ...fields, id: required(fields.id) });

/** Where the address is, in one line. `mark` stands between the street and the town. */
export const addressLine = (address: AddressModel, mark = ', '): string => {
  const { addressOne, cityName, postalCode, stateName, countryName } = address;
  const place = joined(mark, addressOne, joined(' - ', cityName, postalCode));
  return joined(', ', place, stateName, countryName);
};
