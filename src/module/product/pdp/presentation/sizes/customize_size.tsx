import { ProductSize } from '@/core/models/product/product_size';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { CustomizePage, type SizeGuideResult } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/core/tracking/pdp_tracking';
import { CustomizeChip } from '@/core/widgets/size_chips';
import { usePdp } from '../pdp_models';

const customized = ProductSize.fromJson({ name: 'CUSTOMIZED' });

/** For whom no size fits. The one that the piece was made from is chosen afterwards. */
export function CustomizeSize() {
  const context = usePageContext();
  const { provider, sizeSelection } = usePdp();
  const product = useModel(provider, ({ productDetail }) => productDetail?.data);
  if (!product?.customizable) return null;
  const open = async () => {
    new PdpTracking().productSizeClicked({ data: product }, customized, false);
    const result = (await routePushTo(context, CustomizePage({ product }))) as
      SizeGuideResult | undefined;
    sizeSelection.selectById(result?.sizeId);
  };
  return <CustomizeChip onTap={() => void open()} />;
}
