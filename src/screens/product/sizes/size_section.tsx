import { useModel } from '@/core/state/use_model';
import { usePdp } from '../pdp_models';
import { SizeSelection, SizeSkeleton } from './size_selection';
import styles from './size_section.module.css';

/** The sizes on the page. A shopper who hasn't chosen one is scrolled here. */
export function SizeSection() {
  const { sizeSelection, sizeSection } = usePdp();
  const isKnown = useModel(sizeSelection, ({ quickPrices }) => quickPrices !== undefined);
  return (
    <section ref={sizeSection} className={styles.section}>
      {isKnown ? <SizeSelection /> : <SizeSkeleton />}
    </section>
  );
}
