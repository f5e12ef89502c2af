import { useEffect } from 'react';
import { SizeGuideView } from '@/shop/navigation/pages';
import { canCompare } from '@/shop/product/sizes/sizes';
import { useModel } from '@/core/state/use_model';
import { whenIdle } from '@/core/utils/idle';
import { useScreenLoad } from '@/screens/frame/screen_body';
import { SizeGuideLink } from '@/screens/frame/size_guide_link';
import { usePdp } from '../pdp_models';

/** Loads the size chart, which also has the measurements of the chosen size. */
export function LoadedSizeGuide() {
  const { answer } = useScreenLoad(usePdp().sizeSelection.sizeChart);
  useEffect(() => {
    if (answer) whenIdle(() => SizeGuideView.kind.preload());
  }, [answer]);
  return <SizeGuide />;
}

/** A link to the size guide, if there is one. */
export function SizeGuide() {
  const { sizeSelection } = usePdp();
  const isThere = useModel(sizeSelection.sizeChart, ({ answer }) => answer?.data !== undefined);
  if (!isThere || !canCompare(sizeSelection.sizes)) return null;
  return (
    <SizeGuideLink
      guide={() => sizeSelection.sizeGuide}
      onChosen={(sizeId) => sizeSelection.selectById(sizeId)}
    />
  );
}
