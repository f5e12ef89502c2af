/*
 * Renders the reason question and a free comment field, worded for either a cancellation or a
 * return. The selected reason is controlled by the caller through selectedReason and onSelect,
 * while the comment text is written straight into the notifier that the caller passes in.
 */
import type { CancelReason } from '@/shop/orders/cancel_reason';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { RadioRows } from './radio_rows';
import { RequestSection } from './request_section';
import styles from './ret_rsn_sel.module.css';

/**
 * The keys are also the permitted values of the request prop, so adding a kind of request here
 * widens that type too.
 */
const words = {
  cancel: { doing: 'cancelling', reasonFor: 'cancellation' },
  return: { doing: 'returning', reasonFor: 'return' },
};

interface RetRsnSelProps {
  request: keyof typeof words;
  reasons: readonly CancelReason[];
  /**
   * Has to be an element of reasons itself, because RadioRows checks a row with ===; an equal copy
   * from another load would leave the list unchecked.
   */
  selectedReason: CancelReason | undefined;
  onSelect: (reason: CancelReason) => void;
  /** The shopper's own words, typed below the reasons. */
  comments: ValueNotifier<string>;
}

/** Asks why a line is cancelled or returned. */
export function RetRsnSel(props: RetRsnSelProps) {
  const { request, reasons, selectedReason, onSelect, comments } = props;
  const { doing, reasonFor } = words[request];
  return (
    <>
      <RequestSection
        section="reason"
        title={`Why are you ${doing}?`}
        note={`Please choose the correct reason for ${reasonFor}.`}
      >
        <h3 className={styles.caption}>Select Reasons*</h3>
        <RadioRows label="Reasons" rows={reasons} chosen={selectedReason} onChoose={onSelect}>
          {(reason) => reason.reasons}
        </RadioRows>
      </RequestSection>
      <VemraTextFormField
        controller={comments}
        keyboardType="multiline"
        title="Additional Comments"
        upperTitleStyle={styles.title}
        hint="Describe the issue with the product."
        fullBox
        minLine={3}
        maxLine={6}
      />
    </>
  );
}
