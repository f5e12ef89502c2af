import {
  any,
  bool,
  int,
  record,
  text,
  textForm,
  type Field,
  type Of,
} from '@/core/models/json_record';

/** Some services send the number as a number. */
const mobile: Field<string | undefined> = {
  ...any('mobile'),
  read: (value) => (value == null ? undefined : textForm(value)),
};

/** A postal address with its contact details; in this form it is saved, too. */
export const AddressModel = record({
  id: int('id'),
  type: text('type'),
  isDefault: int('is_default'),
  firstname: text('firstname'),
  email: text('email'),
  mobile,
  addressOne: text('address_one'),
  postalCode: text('postal_code'),
  cityName: text('city_name'),
  stateId: int('state_id'),
  stateName: text('state_name'),
  countryId: int('country_id'),
  countryName: text('country_name'),
  /** "shipping", "billing", or "identical" where one address is both. */
  selectionType: text('selection_type'),
  selected: bool('selected'),
  mobileCode: text('mobile_code'),
});
export type AddressModel = Of<typeof AddressModel>;
