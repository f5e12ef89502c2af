/*
 * Two searchable dropdowns, one for the state and one for the country, that work on the same
 * AddressPlace. Both wait for the place to be ready before they hand out its list, and pass the
 * choice back to it, so the selection is kept there.
 */
import { whileBusy } from '@/core/state/loader';
import { DropDownSearchTextField } from '@/screens/sheets/drop_down_search_text_field';
import type { AddressPlace } from './address_place';

export function StatePicker({ place }: { place: AddressPlace }) {
  const states = async () => {
    // The list is read after this wait and not at render, so it is the one the place holds once
    // ready() has resolved.
    await whileBusy(() => place.ready());
    return place.stateList;
  };
  return (
    <DropDownSearchTextField
      hint="Select State"
      searchHint="State Name"
      selected={place.selectedState}
      items={states}
      onChanged={(state) => place.selectState(state)}
    />
  );
}

export function CountryPicker({ place }: { place: AddressPlace }) {
  const countries = async () => {
    await whileBusy(() => place.ready());
    return place.countryList;
  };
  return (
    <DropDownSearchTextField
      hint="Select Country"
      searchHint="Country Name"
      selected={place.country}
      items={countries}
      onChanged={(country) => place.selectCountry(country)}
    />
  );
}
