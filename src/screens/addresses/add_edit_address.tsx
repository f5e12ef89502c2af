/*
 * Draws the address form inside a sheet and leaves the entries and the saving to the
 * `AddressFormProv` that it is given. The text fields are bound to that model's notifiers, while
 * the label, the default box and the place are redrawn through `useModel`. Cancelling closes the
 * sheet at once. Saving closes it only if the model then has an `outcome`; otherwise the sheet
 * stays open and shows the first problem.
 */
import { useRef } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { useModel } from '@/core/state/use_model';
import { INDIA_ID } from '@/shop/country/country';
import { VemraButtons } from '@/core/widgets/buttons';
import { CustoRadios } from '@/core/forms/custo_radio';
import { showFirstProblem } from '@/core/forms/first_problem';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { problemOf, type KeyboardType } from '@/core/forms/text_rules';
import { latinLetters, nationalNumber } from '@/core/forms/typed_texts';
import { VemraForm } from '@/core/forms/vemra_form';
import { hideKeyBoard } from '@/platform/keyboard';
import { CustomCheckbox } from '@/core/forms/custom_checkbox';
import type { AddressFormProv } from './address_form_prov';
import styles from './add_edit_address.module.css';
import { CountryPicker, StatePicker } from './place_pickers';
import { PostcodeField } from './postcode_field';

/** The form for an address, as the body of a sheet. */
export function AddEditAddress({ form }: { form: AddressFormProv }) {
  const sheet = usePageContext();
  const fields = useRef<HTMLDivElement>(null);
  const { selDefaultAdd, purpose } = useModel(form);

  const save = async () => {
    hideKeyBoard();
    await form.saveAddress();
    // `saveAddress` returns nothing, so a missing entry or a refusal by the shop can only be told
    // from `outcome` staying undefined. Everything typed is then still there for another try.
    if (form.outcome) return sheet.close();
    await showFirstProblem(fields.current);
  };
  const cancel = () => {
    hideKeyBoard();
    // The outcome is set before the sheet closes, so that it is there for whoever looks at it
    // after the closing.
    form.cancel();
    sheet.close();
  };
  return (
    <div ref={fields} className={styles.form}>
      <VemraForm formKey={form.formKey} autoValidate={false}>
        <Fields form={form} />
      </VemraForm>
      <AddressAs form={form} />
      <CustomCheckbox checked={selDefaultAdd} onTap={() => form.changeSelDefaultAdd()}>
        {`Make this as my default ${purpose} address`}
      </CustomCheckbox>
      <div className={styles.buttons}>
        <VemraButtons label="CANCEL" kind="outlined" onTap={cancel} />
        <VemraButtons label="SAVE" onTap={() => void save()} />
      </div>
    </div>
  );
}

function Fields({ form }: { form: AddressFormProv }) {
  const { place } = form;
  // The place notifies its own listeners, apart from the form's. A postal code can switch the
  // country, and with it the state field, the dialling code and the limit below.
  const { country, freeTextState } = useModel(place);
  // The limit for the mobile number: 10 in India, 15 elsewhere. Mask and validator share it, so
  // they can't disagree about what fits.
  const longest = country.id === INDIA_ID ? 10 : 15;
  return (
    <>
      <Field
        controller={form.userName}
        hint="Full Name"
        keyboardType="name"
        masking={latinLetters}
      />
      {form.asksEmail && <Field controller={form.email} hint="Email" keyboardType="email" />}
      <PostcodeField place={place} />
      <Field
        controller={place.address}
        hint="Address"
        keyboardType="text"
        autoComplete="street-address"
      />
      <Field
        controller={place.cityName}
        hint="City"
        keyboardType="name"
        autoComplete="address-level2"
      />
      {freeTextState ? (
        <Field
          controller={place.stateName}
          hint="Select State"
          keyboardType="name"
          autoComplete="address-level1"
        />
      ) : (
        <StatePicker place={place} />
      )}
      <CountryPicker place={place} />
      <div className={styles.phone}>
        <output className={styles.code} aria-label="Code">
          {country.mobileCode ?? 'Code'}
        </output>
        <Field
          controller={form.mob}
          hint="Mobile Number of Recipient"
          keyboardType="phone"
          masking={(text) => nationalNumber(text, country.mobileCode, longest)}
          validator={(text) => problemOf('phone', text, longest)}
        />
      </div>
    </>
  );
}

/**
 * `masking` returns the text to keep; `validator` returns a message, or undefined if there is no
 * problem.
 */
interface FieldProps {
  controller: ValueNotifier<string>;
  hint: string;
  keyboardType: KeyboardType;
  autoComplete?: string;
  masking?: (text: string) => string;
  validator?: (text: string) => string | undefined;
}

const Field = (field: FieldProps) => (
  <VemraTextFormField {...field} noTitle={false} counter={null} />
);

/**
 * The form keeps the chosen label as written here and changes it to lower case only for sending:
 * "Office" reaches the shop as "office".
 */
const labels = ['Home', 'Office', 'Others'];

function AddressAs({ form }: { form: AddressFormProv }) {
  const { addressAs } = useModel(form);
  return (
    <CustoRadios
      title="ADDRESS AS:"
      labels={labels}
      selected={addressAs}
      onSelect={(label) => form.selAddressAs(label)}
    />
  );
}
