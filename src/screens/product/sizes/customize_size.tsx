/*
 * Connects the made-to-measure chip to the product page: a tap is tracked, and the size id that
 * comes back goes to the size selection, which ignores an id it doesn't offer.
 */
import { ProductSize } from '@/shop/product/sizes/product_size';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { CustomizeChip } from '@/screens/frame/customize_chip';
import { usePdp } from '../pdp_models';

/**
 * Tracking takes a `ProductSize`, so made to measure gets one with just a name.
 */
const customized = ProductSize.fromJson({ name: 'CUSTOMIZED' });

export function CustomizeSize() {
  const { provider, sizeSelection } = usePdp();
  const product = useModel(provider, ({ productDetail }) => productDetail?.data);
  if (!product) return null;
  return (
    <CustomizeChip
      product={product}
      onTap={() => PdpTracking.productSizeClicked({ data: product }, customized, false)}
      onChosen={(sizeId) => sizeSelection.selectById(sizeId)}
    />
  );
}
