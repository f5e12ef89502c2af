/*
 * Lists a piece's measurements in a foldable box. The first usable one stands in the heading, so
 * it can be read while the box is folded; the others follow inside.
 */
import type { SizeCustomizationElement } from '@/shop/orders/order_line_items';
import { textForm } from '@/core/utils/json_record';
import { known } from '@/core/utils/texts';
import { Foldable } from '@/core/widgets/foldable';
import styles from './order_item_customization.module.css';

/** Whether there is room for the value beside its label; all other values stand below theirs. */
const isShort = (label = '') => /length|number/i.test(label);

/** The measurements of a made-to-measure piece. */
export function OrderItemCustomization({ values }: { values: SizeCustomizationElement[] }) {
  // Filtering comes before the split, so an unusable first value can't take the heading. Three
  // usable values give one in the heading and two in the list.
  const [first, ...others] = values.filter(({ value }) => known(textForm(value)));
  // No first value means that none was usable, and the box is left out.
  if (!first) return null;
  return (
    <div className={styles.frame}>
      <Foldable
        heading={
          <span className={styles.heading}>
            Customization Details:
            <small>
              {first.label} {textForm(first.value)}
            </small>
          </span>
        }
      >
        <dl className={styles.values}>
          {others.map(({ label, value }) => (
            <div key={label} data-beside={isShort(label) || undefined}>
              <dt>{label}</dt>
              <dd>{textForm(value)}</dd>
            </div>
          ))}
        </dl>
      </Foldable>
    </div>
  );
}
