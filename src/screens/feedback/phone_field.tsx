/*
 * Joins the number field and the country picker of the feedback form. Both work on the controller:
 * a chosen country goes there, and comes back as the code that is shown and used to mask the
 * number.
 */
import { whileBusy } from '@/core/state/loader';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { getCountries } from '@/shop/country/cached_countries';
import type { CCList } from '@/shop/country/country_currency_list';
import { useModel } from '@/core/state/use_model';
import { DropDownSearchTextField } from '@/screens/sheets/drop_down_search_text_field';
import { nationalNumber } from '@/core/forms/typed_texts';
import { ProfileTextField } from '@/screens/account/profile_textfield';
import type { FeedbackController } from './feedback_controller';
import styles from './phone_field.module.css';

/** A phone number with its country code. */
export function PhoneField({ feedback }: { feedback: FeedbackController }) {
  // Listens to the controller, so that after a choice the masking works with the new code.
  const { country } = useModel(feedback);
  return (
    <div className={styles.phone}>
      <ProfileTextField
        controller={feedback.phoneController}
        label="Mobile No.*"
        hint="Enter Mobile No."
        keyboardType="phone"
        masking={(text) => nationalNumber(text, country.mobileCode)}
        validator={feedback.validatePhone}
      />
      <DropDownSearchTextField
        hint="Code"
        searchHint="Country Name"
        selected={country}
        shown={country.mobileCode}
        items={countriesWithCodes}
        onChanged={(chosen) => feedback.setCountry(chosen)}
      />
    </div>
  );
}

async function countriesWithCodes(): Promise<CCList[]> {
  // Fetches only while the cache is empty, and then reads the cache again.
  if (getCountries().length === 0) {
    await whileBusy(() => ProfileProvider.autoCompleteCountryState());
  }
  // Countries without a name or a code are left out. The others are copied with the code in the
  // name, as in "India (+91)", so the cached ones keep their plain names.
  return getCountries()
    .filter(({ name, mobileCode }) => name && mobileCode)
    .map((country) => ({ ...country, name: `${country.name} (${country.mobileCode})` }));
}
