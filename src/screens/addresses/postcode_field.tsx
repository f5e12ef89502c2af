/*
 * Draws the postal code input and, below it, the places that the search offers for it. Typed text
 * goes to the AddressPlace, whose search notifies this component when its offers change, and a
 * tapped row goes back to the AddressPlace as a whole PinList entry. The text and the offers both
 * live there.
 */
import { useEffect, useRef } from 'react';
import type { PinList } from '@/shop/account/pin_code_list_model';
import { useModel } from '@/core/state/use_model';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { plainDigits } from '@/core/forms/typed_texts';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import type { AddressPlace } from './address_place';
import styles from './postcode_field.module.css';

/** The postal code, with a list of matching places. Choosing one fills in the rest. */
export function PostcodeField({ place }: { place: AddressPlace }) {
  // The search takes an only match out of its offers once it has passed it on, so this can be
  // empty although a place was found.
  const { places } = useModel(place.search);
  return (
    <div className={styles.field}>
      <VemraTextFormField
        controller={place.postalCode}
        hint="Zip / Postal Code"
        keyboardType="text"
        autoComplete="postal-code"
        autoCapitalize="characters"
        noTitle={false}
        maxLine={1}
        masking={plainDigits}
        optional
        onChanged={(text) => place.postcodeTyped(text)}
        suffixIcon={
          <button
            type="button"
            className={styles.clear}
            aria-label="Clear the postal code"
            onClick={() => place.clearPincode()}
          >
            <Icon src={commonImages.close} height={12} tint="var(--text-faint)" />
          </button>
        }
      />
      {places.length > 0 && (
        <Suggestions places={places} onPick={(picked) => place.selectCityCountryState(picked)} />
      )}
    </div>
  );
}

interface SuggestionsProps {
  places: PinList[];
  onPick: (place: PinList) => void;
}

function Suggestions({ places, onPick }: SuggestionsProps) {
  const list = useRef<HTMLUListElement>(null);
  // The keyboard may leave no room below the field, so the list is scrolled into view.
  useEffect(() => {
    // With 'nearest' the page doesn't move if the list is already in view. The search assigns a
    // new array for new offers, so this runs again when a longer list replaces a short one.
    list.current?.scrollIntoView({ block: 'nearest' });
  }, [places]);
  return (
    <ul ref={list} className={styles.places} aria-label="Places with this postal code">
      {places.map((place, index) => (
        <li key={index}>
          {/* The field keeps the focus: a closing keyboard would move the row away. */}
          <button
            type="button"
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => onPick(place)}
          >
            {[place.pincode, place.city, place.stateName, place.countryName].join(' | ')}
          </button>
        </li>
      ))}
    </ul>
  );
}
