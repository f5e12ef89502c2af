/*
 * Lays out one text field for each entry in bank.fields, in that order, and binds it to the
 * entry's own notifier, so BankDetails holds what is typed and there is no local state. The
 * data-section on each wrapper equals the field's key, which is how showProblem finds the field
 * that BankDetails.problem() names.
 */
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { RequestSection } from '../request/request_section';
import type { BankDetails } from './bank_details';
import styles from './bank_section.module.css';

/** Asks for the bank account that gets the refund of an order paid in cash. */
export function BankSection({ bank }: { bank: BankDetails }) {
  return (
    <RequestSection title="Fill in the bank details">
      <div className={styles.fields}>
        {bank.fields.map(({ key, title, text, isHidden }) => (
          <div key={key} data-section={key}>
            <VemraTextFormField
              controller={text}
              keyboardType="text"
              title={title}
              fullBox
              maxLine={1}
              obscure={isHidden}
              autoComplete="off"
              autoCapitalize={key === 'ifsc' ? 'characters' : undefined}
            />
          </div>
        ))}
      </div>
    </RequestSection>
  );
}
