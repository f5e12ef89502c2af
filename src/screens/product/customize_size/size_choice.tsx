/*
 * Shows the sizes as chips and passes a tap on to tracking and to the model, which fills in the
 * measurements for that size. The model answers through its state: the selected size sets the
 * price and the chart, and a missing one brings the error and the shaking. For a product priced on
 * request, both the heading and the chips go without a price.
 */
import { priceTag } from '@/shop/country/money';
import type { CustomizeSizeData } from '@/shop/product/sizes/customize_size';
import type { ProductData } from '@/shop/product/product_data';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { SizeChip, SizeChips } from '@/screens/frame/size_chips';
import { BodyReadyMeasurementView } from '../size_guide/body_ready_measurement_view';
import type { CustomizeViewModel } from './customize_view_model';
import { ProductPrice } from './product_price';
import styles from './size_choice.module.css';

interface SizeChoiceProps {
  product: ProductData;
  model: CustomizeViewModel;
  data: CustomizeSizeData;
}

/** Asks for the size that the designer starts from, and shows its price and measurements. */
export function SizeChoice({ product, model, data }: SizeChoiceProps) {
  // `shaking` stays true until the chips report through `onRest`, which makes the model reset it.
  // `sizeError` goes away once a size is selected.
  const { selectedSize, sizeError, shaking } = useModel(model);
  const choose = (size: ProductSize) => {
    const origin = { fromCustomize: true, sizeGuideData: data.sizeChart };
    PdpTracking.productSizeClicked({ data: product }, size, false, origin);
    // Has to be an entry of `data.sizes` itself: the chips compare by identity, so a copy would
    // leave none of them marked as selected.
    model.selectSize(size);
  };
  return (
    <section className={styles.sizes}>
      <div className={styles.title}>
        <h2>Choose a size to be customized:</h2>
        {!product.priceOnRequest && <ProductPrice size={selectedSize} />}
      </div>
      <SizeChips isShaking={shaking} onRest={() => model.rest()}>
        {data.sizes.map((size) => (
          <SizeChip
            key={size.id}
            size={size}
            isSelected={size === selectedSize}
            price={product.priceOnRequest ? undefined : priceTag(size.displayYouPay)}
            onTap={() => choose(size)}
          />
        ))}
      </SizeChips>
      {sizeError && (
        <p role="alert" className={styles.error}>
          {sizeError}
        </p>
      )}
      {data.sizeChart && (
        <BodyReadyMeasurementView chart={data.sizeChart} sizeId={selectedSize?.id} />
      )}
    </section>
  );
}
