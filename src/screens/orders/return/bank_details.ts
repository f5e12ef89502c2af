import { ValueNotifier } from '@/core/state/change_notifier';
import type { Problem } from '../request/show_problem';

interface BankField {
  key: string;
  title: string;
  /** Shown if the field is empty when the form is sent. */
  missing: string;
  isHidden?: boolean;
}

const NUMBER = 'account_number';
const NUMBER_AGAIN = 'account_number_again';

const fields: readonly BankField[] = [
  { key: NUMBER, title: 'Account Number', missing: 'Please enter Account Number' },
  {
    key: NUMBER_AGAIN,
    title: 'Re-enter account Number',
    missing: 'Please re-enter Account Number',
    isHidden: true,
  },
  {
    key: 'account_holder_name',
    title: 'Account holder name',
    missing: 'Please enter Account Name',
  },
  { key: 'ifsc', title: 'IFSC', missing: 'Please enter IFSC Code' },
  { key: 'bank_name', title: 'Bank name', missing: 'Please enter Bank Name' },
  { key: 'branch_name', title: 'Branch name', missing: 'Please enter Branch Name' },
];

/**
 * The bank account for refunding an order that was paid in cash. Sent only to the shop, never to
 * the analytics or the log.
 */
export class BankDetails {
  readonly fields = fields.map((field) => ({ ...field, text: new ValueNotifier('') }));

  /** The first problem with the fields, if any. */
  problem(): Problem | undefined {
    for (const { key, missing, text } of this.fields) {
      if (text.value === '') return { text: missing, section: key };
      if (key === NUMBER_AGAIN && text.value !== this.fields[0]!.text.value) {
        return { text: 'Your account no doesnt match each other', section: key };
      }
    }
    return undefined;
  }

  toJson(): Record<string, string> {
    const details = this.fields.filter(({ key }) => key !== NUMBER_AGAIN);
    return Object.fromEntries(details.map(({ key, text }) => [key, text.value]));
  }
}
