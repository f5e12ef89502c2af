import { usePageContext } from '@/core/navigation/page_context';
import { SizeGuideView, type SizeGuideProps } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { Chevron } from '@/core/widgets/chevron';
import styles from './size_guide_link.module.css';

interface SizeGuideLinkProps {
  /** Called at the tap, so that the guide opens with the latest sizes and prices. */
  guide: () => SizeGuideProps;
  /** Called when the guide has closed with a chosen size. */
  onChosen: (sizeId: number, isInBag: boolean) => void;
}

/** Opens the size guide and passes on the size that was chosen there. */
export function SizeGuideLink({ guide, onChosen }: SizeGuideLinkProps) {
  const context = usePageContext();
  const open = async () => {
    const shown = guide();
    PdpTracking.commonProductCall({ data: shown.product }, 'Size guide clicked');
    const result = await routePushTo(context, SizeGuideView(shown));
    if (result?.sizeId) onChosen(result.sizeId, result.isInBag ?? false);
  };
  return (
    <button type="button" className={styles.link} onClick={() => void open()}>
      Size Guide
      <Chevron />
    </button>
  );
}
