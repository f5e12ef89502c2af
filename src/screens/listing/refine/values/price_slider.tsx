/*
 * Wraps a slider with two thumbs so that callers deal in ranges instead of arrays. It keeps no
 * position of its own: the caller has to pass the range from onChange back in, or the thumbs won't
 * follow.
 */
import { Slider } from '@base-ui/react/slider';
import type { PriceRange } from '../refine_choice';
import styles from './price_slider.module.css';

interface PriceSliderProps {
  bounds: PriceRange;
  range: PriceRange;
  /** Called while a thumb is being moved; `onCommit` when it is let go. */
  onChange: (range: PriceRange) => void;
  onCommit: (range: PriceRange) => void;
}

/**
 * Relies on two values with the lower first, as passed in below: [500, 2000] becomes a min of 500
 * and a max of 2000.
 */
const rangeOf = ([min, max]: readonly number[]): PriceRange => ({ min: min!, max: max! });

export const PriceSlider = ({ bounds, range, onChange, onCommit }: PriceSliderProps) => (
  <Slider.Root
    className={styles.slider}
    min={bounds.min}
    max={bounds.max}
    value={[range.min, range.max]}
    thumbAlignment="edge"
    onValueChange={(values) => onChange(rangeOf(values))}
    onValueCommitted={(values) => onCommit(rangeOf(values))}
  >
    <Slider.Control className={styles.control}>
      <Slider.Track className={styles.track}>
        <Slider.Indicator className={styles.chosen} />
        <Slider.Thumb index={0} className={styles.thumb} aria-label="Lowest price" />
        <Slider.Thumb index={1} className={styles.thumb} aria-label="Highest price" />
      </Slider.Track>
    </Slider.Control>
  </Slider.Root>
);
