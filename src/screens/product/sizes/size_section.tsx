import { useModel } from '@/core/state/use_model';
import { usePdp } from '../pdp_models';
import { SizeSelection, SizeSkeleton } from './size_selection';
import styles from './size_section.module.css';

/** The page's own place for the sizes; whoever forgets to choose one is led here. */
export function SizeSection() {
  const { sizeSelection, sizeSection } = usePdp();
  const isKnown = useModel(sizeSelection, ({ quickPrices }) => quickPrices !== undefined);
  return (
    <section ref={sizeSection} className={styles.section}>
      {isKnown ? <SizeSelection /> : <SizeSkeleton />}
    </section>
  );
}
