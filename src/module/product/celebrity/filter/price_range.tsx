import { useState } from 'react';
import { useModel } from '@/core/state/use_model';
import { PriceSlider } from '../../refine/widgets/price_slider';
import type { GroupProps } from './my_filter';
import styles from './my_filter.module.css';

/** The prices between two thumbs. */
export function PriceRange({ filter, group }: GroupProps) {
  const chosen = useModel(filter, (model) => model.priceOf(group));
  const [slid, slide] = useState<typeof chosen>();
  const ends = [group.min, group.max, chosen?.min, chosen?.max].filter(isPresent).map(Number);
  const bounds = { min: Math.min(...ends), max: Math.max(...ends) };
  if (!(bounds.min < bounds.max)) return null;
  const range = slid ?? chosen ?? bounds;
  return (
    <div className={styles.price}>
      <h2>Select Price Range</h2>
      <p>
        <output>{`₹ ${range.min}`}</output>
        <output>{`₹ ${range.max}`}</output>
      </p>
      <PriceSlider
        bounds={bounds}
        range={range}
        onChange={slide}
        onCommit={(let_go) => filter.setPrice(group, let_go)}
      />
    </div>
  );
}

const isPresent = <T,>(end: T | undefined): end is T => end !== undefined;
