/*
 * Lets the shopper slide a price range and stores it in the filter state once a slide is
 * committed. While the thumbs move, the range lives only in this component, so the filter isn't
 * marked as changed at each step.
 */
import { useState } from 'react';
import type { Filters } from '@/shop/designers/filters';
import { spacedMoney } from '@/shop/country/money';
import { useModel } from '@/core/state/use_model';
import type { PriceRange as Prices } from '@/screens/listing/refine/refine_choice';
import { PriceSlider } from '@/screens/listing/refine/values/price_slider';
import type { GroupProps } from './my_filter';
import styles from './my_filter.module.css';

/** A price slider with two thumbs. */
export function PriceRange({ filter, group }: GroupProps) {
  const chosen = useModel(filter, (model) => model.priceOf(group));
  const [slid, slide] = useState<Prices>();
  const bounds = boundsOf(group, chosen);
  // Written as a negation so that missing bounds, which parse to NaN, hide the slider too: every
  // comparison with NaN is false.
  if (!(bounds.min < bounds.max)) return null;
  const range = slid ?? chosen ?? bounds;
  return (
    <div className={styles.price}>
      <h2>Select Price Range</h2>
      <p>
        <output>{spacedMoney(Math.round(range.min), '₹')}</output>
        <output>{spacedMoney(Math.round(range.max), '₹')}</output>
      </p>
      <PriceSlider
        bounds={bounds}
        range={range}
        onChange={slide}
        onCommit={(prices) => filter.setPrice(group, prices)}
      />
    </div>
  );
}

/** Includes the chosen prices: a filtered listing may report narrower bounds than those. */
function boundsOf({ min = '', max = '' }: Filters, chosen: Prices | undefined): Prices {
  // With reported bounds of 1000 to 3000 and chosen prices of 500 to 2000, the slider runs from
  // 500 to 3000.
  const [lowest, highest] = [Number.parseFloat(min), Number.parseFloat(max)];
  return {
    min: Math.min(lowest, chosen?.min ?? lowest),
    max: Math.max(highest, chosen?.max ?? highest),
  };
}
