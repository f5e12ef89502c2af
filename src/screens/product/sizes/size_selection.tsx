/*
 * Draws the choice of size, either in the page itself or, with `inPopup`, in a popup. Both places
 * read the one selection model, and a tap on a chip goes to that model, whose change draws the
 * chips again.
 */
import { priceTag } from '@/shop/country/money';
import { useModel } from '@/core/state/use_model';
import { SizeChip, SizeChips } from '@/screens/frame/size_chips';
import { BodyReadyMeasurementView } from '../size_guide/body_ready_measurement_view';
import { usePdp } from '../pdp_models';
import { CustomizeSize } from './customize_size';
import { DeliveryEstimate } from './delivery_estimate';
import { SizeFinderButton } from './size_finder_button';
import { LoadedSizeGuide, SizeGuide } from './size_guide';
import styles from './size_selection.module.css';

/** The product's sizes, with prices where they differ, and the shipping time of the chosen one. */
export function SizeSelection({ inPopup = false }: { inPopup?: boolean }) {
  const { provider, sizeSelection } = usePdp();
  // Subscribes to the whole model; the result isn't needed. Without it, the fields read below
  // would go stale after a tap.
  useModel(sizeSelection);
  const isProductThere = useModel(provider, ({ answer }) => answer !== undefined);
  // `LoadedSizeGuide` in the page loads this chart, while the popup only reads it.
  const chart = useModel(sizeSelection.sizeChart, ({ answer }) => answer?.data);
  const { quickPrices, sizes, selectedSize, isOffered, isSoldOut, popupOpen } = sizeSelection;
  // This return has to stay below the hooks, which React needs to run in the same order at each
  // draw.
  if (sizes.length === 0 || !isOffered || quickPrices?.data?.priceOnRequest) return null;
  // A size shows its price only if it differs from the one shown on the page.
  const expected = sizeSelection.price.displayYouPay;
  // Page and popup share `isShaking`, so only the one in use may react: with the popup open, the
  // chips with `inPopup` shake and those in the page keep still.
  const isShaking = sizeSelection.isShaking && popupOpen === inPopup;
  return (
    <>
      <div className={styles.title}>
        {!inPopup && <h2>SELECT SIZE</h2>}
        {isProductThere && (inPopup ? <SizeGuide /> : <LoadedSizeGuide />)}
      </div>
      <SizeChips isShaking={isShaking}>
        {sizes.map((size) => (
          <SizeChip
            key={size.id}
            size={size}
            isSelected={size === selectedSize}
            isSoldOut={isSoldOut}
            price={size.displayYouPay === expected ? undefined : priceTag(size.displayYouPay)}
            onTap={() => sizeSelection.selectSizes(size)}
          />
        ))}
        <CustomizeSize />
        <SizeFinderButton />
      </SizeChips>
      {chart && <BodyReadyMeasurementView chart={chart} sizeId={selectedSize?.id} />}
      <p className={styles.delivery}>
        <DeliveryEstimate />
      </p>
    </>
  );
}

/** Placeholders while the sizes load. */
export const SizeSkeleton = () => (
  <div className={styles.skeleton}>
    <i />
    <i />
    <i />
    <i />
  </div>
);
