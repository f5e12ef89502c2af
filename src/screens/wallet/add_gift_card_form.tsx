/*
 * Validates a card number and a PIN, redeems them and reports the outcome in a toast. The number
 * is held as it is displayed, in groups of four, and loses its spaces just before the request.
 * Success empties the fields and tells the parent; a refusal leaves them for another try. The
 * credit is reloaded in both cases, except when the device was offline.
 */
import { useState } from 'react';
import { OFFLINE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import { GiftCardNetworkProvider } from '@/shop/bag/gift_card_network_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import { track } from '@/shop/tracking/track';
import { customSnackBar } from '@/core/popups/toast';
import { VemraButtons } from '@/core/widgets/buttons';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './add_gift_card_form.module.css';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { FormKey, VemraForm } from '@/core/forms/vemra_form';

interface AddGiftCardFormProps {
  place: 'Payment Page' | 'Wallet';
  /** Filled in when the form opens. */
  number?: string;
  /** Reloads the credit on the page that contains the form. */
  loadCredit: () => Promise<unknown>;
  onAdded?: () => void;
}

/** Turns a gift card into credit. The fields keep their texts until that has worked. */
export function AddGiftCardForm({ place, number = '', loadCredit, onAdded }: AddGiftCardFormProps) {
  // The initial values are taken on the first render, so a later change of the number prop doesn't
  // overwrite what was typed. The prop passes through the same mask as typed text.
  const [{ formKey, cardNo, cardPin }] = useState(() => ({
    formKey: new FormKey(),
    cardNo: new ValueNotifier(inFours(number)),
    cardPin: new ValueNotifier(''),
  }));

  const redeem = async () => {
    hideKeyBoard();
    if (!formKey.validate()) return;
    const { success, message } = await whileBusy(async () => {
      // "0042 1180 2500 0014" becomes "0042118025000014". It remains a string, since a number
      // would lose the leading zeros.
      const digits = cardNo.value.replaceAll(' ', '');
      const answer = await GiftCardNetworkProvider.reedemGiftCard(digits, cardPin.value);
      if (answer.success) {
        track('Gift Card Redeemed', place, '');
        // Cleared only here, inside the success branch, and before the form is reset and onAdded
        // runs.
        cardNo.value = '';
        cardPin.value = '';
        formKey.reset();
        onAdded?.();
      }
      // Without a connection the request was never sent, so nothing has changed.
      if (answer.message !== OFFLINE_TEXT) await loadCredit();
      // Returned after the reload, so the toast appears when the credit on the page has been asked
      // for again.
      return answer;
    });
    customSnackBar(success ?? message);
  };

  return (
    <VemraForm formKey={formKey} autoValidate={false}>
      <div className={styles.form}>
        <VemraTextFormField
          controller={cardNo}
          masking={inFours}
          keyboardType="number"
          title="Gift Card Number"
          hint="0000-0000-0000-0000"
          autoComplete="off"
        />
        <VemraTextFormField
          controller={cardPin}
          formatter="0-9"
          keyboardType="number"
          title="Gift Card Pin"
          hint="Enter Gift Card Pin"
          maxLength={4}
          counter={null}
          autoComplete="off"
        />
        <div className={styles.add}>
          <VemraButtons label="Add to Credit" onTap={() => void redeem()} />
        </div>
      </div>
    </VemraForm>
  );
}

/**
 * The mask drops other characters, cuts to this length and then groups: "60412" becomes "6041 2".
 * A space needs a digit after it, so "6041" gets none at its end and the 16 digits make 19
 * characters.
 */
const CARD_DIGITS = 16;

/** Formats a number as it is printed on the card: "6041 2345 6789 1234". */
const inFours = (text: string): string =>
  text
    .replace(/\D/g, '')
    .slice(0, CARD_DIGITS)
    .replace(/\d{4}(?=\d)/g, '$& ');
