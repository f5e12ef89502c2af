import { useState } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { countryOfShopper } from '@/shop/country/cached_countries';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ProfileButton } from '@/core/widgets/buttons';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { nationalNumber } from '@/core/forms/typed_texts';
import { FormKey, VemraForm } from '@/core/forms/vemra_form';
import styles from './change_number_sheet.module.css';

interface ChangeNumberProps {
  /** What was typed here before. */
  number: string;
  onDone: (number: string) => void;
}

export function ChangeNumberSheet({ number, onDone }: ChangeNumberProps) {
  const sheet = usePageContext();
  const [formKey] = useState(() => new FormKey());
  const country = countryOfShopper();
  const [mobile] = useState(() => new ValueNotifier(number));
  const send = () => {
    if (!formKey.validate()) return;
    sheet.close();
    onDone(mobile.value);
  };
  return (
    <div className={styles.sheet}>
      <p>Please enter your valid contact number to receive OTP</p>
      <p className={styles.label}>Mobile No.</p>
      <div className={styles.number} data-ask>
        <VemraForm formKey={formKey} autoValidate={false}>
          <VemraTextFormField
            controller={mobile}
            allowOnly={false}
            masking={(text) => nationalNumber(text, country.mobileCode)}
            keyboardType="phone"
            noTitle={false}
            hint="Enter Mobile Number"
            maxLength={15}
            counter={null}
            fullBox
          />
        </VemraForm>
      </div>
      <ProfileButton label="Send OTP" onTap={send} />
    </div>
  );
}
