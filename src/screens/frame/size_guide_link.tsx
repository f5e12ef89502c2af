import { usePageContext } from '@/core/navigation/page_context';
import { SizeGuideView, type SizeGuideProps, type SizeGuideResult } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { Chevron } from '@/core/widgets/chevron';
import styles from './size_guide_link.module.css';

interface SizeGuideLinkProps {
  /** Asked for at the tap: what the guide is to show by then. */
  guide: () => SizeGuideProps;
  /** Is told once the guide has closed with a size. */
  onChosen: (sizeId: number, isInBag: boolean) => void;
}

/** Leads to the size guide and brings back what was chosen there. */
export function SizeGuideLink({ guide, onChosen }: SizeGuideLinkProps) {
  const context = usePageContext();
  const open = async () => {
    const shown = guide();
    PdpTracking.commonProductCall({ data: shown.product }, 'Size guide clicked');
    const result = (await routePushTo(context, SizeGuideView(shown))) as
      SizeGuideResult | undefined;
    if (result?.sizeId) onChosen(result.sizeId, result.isInBag ?? false);
  };
  return (
    <button type="button" className={styles.link} onClick={() => void open()}>
      Size Guide
      <Chevron />
    </button>
  );
}
