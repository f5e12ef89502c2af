import { ProductSize } from '@/core/models/product/product_size';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/core/tracking/pdp_tracking';
import { CustomizeChip } from '@/core/widgets/customize_chip';
import { usePdp } from '../pdp_models';

const customized = ProductSize.fromJson({ name: 'CUSTOMIZED' });

export function CustomizeSize() {
  const { provider, sizeSelection } = usePdp();
  const product = useModel(provider, ({ productDetail }) => productDetail?.data);
  if (!product) return null;
  return (
    <CustomizeChip
      product={product}
      onTap={() => new PdpTracking().productSizeClicked({ data: product }, customized, false)}
      onChosen={(sizeId) => sizeSelection.selectById(sizeId)}
    />
  );
}
