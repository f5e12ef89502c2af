import { dobFormatFilterTrip } from '@/core/forms/dob_format';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './date_widget.module.css';

interface DateWidgetProps {
  /** Such as "2027-02-14"; undefined until a day is chosen. */
  date: string | undefined;
  label: string;
  onTap: () => void;
}

/** A date; a tap lets the shopper choose another one. */
export function DateWidget({ date, label, onTap }: DateWidgetProps) {
  return (
    <button type="button" className={styles.date} aria-label={label} onClick={onTap}>
      <span data-empty={!date || undefined}>
        {date ? dobFormatFilterTrip(date, { format: 'dd/MM/yyyy' }) : 'DD/MM/YYYY'}
      </span>
      <Icon src={commonImages.calendar} height={12} tint="var(--accent)" />
    </button>
  );
}
