import { Icon } from '@/core/widgets/icon';
import { listingImages } from '@/images/listing';
import styles from './filter_button.module.css';

interface FilterButtonProps {
  label?: string;
  iconHeight?: number;
  /** Some filter is already applied. */
  isNarrowed: boolean;
  disabled?: boolean;
  onTap: () => void;
}

/** Opens the filters of a list. It fills the element around it and takes over its font. */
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
