import { useModel } from '@/core/state/use_model';
import { useScreenLoad } from '@/core/widgets/full_page/screen_body';
import { SizeGuideLink } from '@/core/widgets/size_guide_link';
import { usePdp } from '../pdp_models';

/** The page asks for the chart; the link is there once there is something to show. */
export function LoadedSizeGuide() {
  useScreenLoad(usePdp().sizeSelection.sizeChart);
  return <SizeGuide />;
}

export function SizeGuide() {
  const { sizeSelection } = usePdp();
  const isThere = useModel(sizeSelection.sizeChart, ({ answer }) => answer?.data !== undefined);
  if (!isThere) return null;
  return (
    <SizeGuideLink
      guide={() => sizeSelection.sizeGuide}
      onChosen={(sizeId) => sizeSelection.selectById(sizeId)}
    />
  );
}
