/*
 * Draws a group as radio buttons; a tap replaces whatever was chosen in the group, and tapping the
 * chosen value again keeps it.
 */
import { useModel } from '@/core/state/use_model';
import { RefineRadioWidget } from '@/screens/listing/refine/values/refine_rows';
import type { GroupProps } from './my_filter';
import styles from './my_filter.module.css';

/** A group in which at most one value can be chosen. */
export function Single({ filter, group }: GroupProps) {
  // Called only to render again when the filter changes, as `isChosen` reads the filter directly.
  useModel(filter);
  return (
    <div className={styles.list}>
      {group.items.map((item, index) => (
        <RefineRadioWidget
          key={index}
          label={item.name ?? ''}
          isSelected={filter.isChosen(group, item)}
          onChange={() => filter.replace(group, item)}
        />
      ))}
    </div>
  );
}
