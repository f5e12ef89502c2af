/*
 * Offers the size finder for products that have one: a tap is reported first and then opens the
 * bottom sheet with this page's context and models.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { Icon } from '@/core/widgets/icon';
import { sizeFinderImages } from '@/images/size_finder';
import { SizeFinderBottomSheet } from '../size_finder/size_finder_bottom_sheet';
import { usePdp } from '../pdp_models';
import styles from './size_finder_button.module.css';

export function SizeFinderButton() {
  const context = usePageContext();
  const models = usePdp();
  // Nothing is drawn while the product detail or its data is absent, because the optional steps
  // then give undefined.
  const isOffered = useModel(
    models.provider,
    ({ productDetail }) => productDetail?.data?.isSizeFinder,
  );
  if (!isOffered) return null;
  const open = () => {
    track('Try Size Finder clicked', 'Size Finder', 'App');
    SizeFinderBottomSheet.show(context, models);
  };
  return (
    <button type="button" className={styles.finder} onClick={open}>
      <Icon src={sizeFinderImages.sizefinderIcon} height={17} />
      Try Size Finder
    </button>
  );
}
