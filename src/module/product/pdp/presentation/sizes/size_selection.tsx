import { globalData } from '@/core/global/global_data';
import { useModel } from '@/core/state/use_model';
import { SizeChip, SizeChips } from '@/core/widgets/size_chips';
import { isSizeSoldOut } from '../../data/pdp_size_selection';
import { usePdp } from '../pdp_models';
import { DeliveryEstimate } from './delivery_estimate';
import styles from './size_selection.module.css';

/** The sizes of the product with what sets them apart, and when the chosen one is sent. */
export function SizeSelection({ inPopup = false }: { inPopup?: boolean }) {
  const { sizeSelection } = usePdp();
  useModel(sizeSelection);
  const { quickPrices, sizes, selectedSize, isOffered, popupOpen } = sizeSelection;
  const { priceOnRequest, displayYouPay, inStock } = quickPrices?.data ?? {};
  if (sizes.length === 0 || !isOffered || priceOnRequest) return null;
  // Only a price that surprises is told.
  const expected = selectedSize?.displayYouPay ?? displayYouPay;
  const sign = globalData.globalCurrencySign ?? '₹';
  const isShaking = sizeSelection.isShaking && popupOpen === inPopup;
  return (
    <>
      {!inPopup && <h2 className={styles.title}>SELECT SIZE</h2>}
      <SizeChips isShaking={isShaking}>
        {sizes.map((size) => (
          <SizeChip
            key={size.id}
            size={size}
            isSelected={size === selectedSize}
            isSoldOut={inStock === false || isSizeSoldOut(size)}
            price={size.displayYouPay === expected ? undefined : `${sign}${size.displayYouPay}`}
            onTap={() => sizeSelection.selectSizes(size)}
          />
        ))}
      </SizeChips>
      <p className={styles.delivery}>
        <DeliveryEstimate />
      </p>
    </>
  );
}

/** Keeps the place of the sizes until they are known. */
export const SizeSkeleton = () => (
  <div className={styles.skeleton}>
    <i />
    <i />
    <i />
    <i />
  </div>
);
