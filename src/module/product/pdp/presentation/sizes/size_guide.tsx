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
  const { provider, sizeSelection } = usePdp();
  const chart = useModel(sizeSelection.sizeChart, ({ answer }) => answer?.data);
  if (!chart) return null;
  const guide = () => ({
    // The newest sizes know what is left and what they cost.
    product: { ...provider.productDetail!.data!, sizes: [...sizeSelection.sizes] },
    chart,
    sizeId: sizeSelection.selectedSize?.id,
  });
  const choose = (sizeId: number) => {
    const size = sizeSelection.sizes.find(({ id }) => id === sizeId);
    if (size) sizeSelection.selectSizes(size, true);
  };
  return <SizeGuideLink guide={guide} onChosen={choose} />;
}
