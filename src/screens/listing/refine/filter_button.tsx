import { Icon } from '@/core/widgets/icon';
import { listingImages } from '@/images/listing';
import styles from './filter_button.module.css';

interface FilterButtonProps {
  label?: string;
  iconHeight?: number;
  /** Something is left out of the list already. */
  isNarrowed: boolean;
  disabled?: boolean;
  onTap: () => void;
}

/** Leads to what a list can be narrowed by. It fills its place, and takes its letters from there. */
export const FilterButton = (props: FilterButtonProps) => {
  const { label = 'Filter', iconHeight = 20, isNarrowed, disabled, onTap } = props;
  return (
    <button
      type="button"
      className={styles.button}
      data-narrowed={isNarrowed || undefined}
      disabled={disabled}
      onClick={onTap}
    >
      <Icon src={listingImages.filter} height={iconHeight} tint="currentColor" />
      {label}
    </button>
  );
};
