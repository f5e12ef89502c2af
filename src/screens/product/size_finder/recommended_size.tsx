import { useState, type ReactNode } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { CustomizePage, SizeGuideView, type SizeGuideResult } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { isSizeSoldOut, sizeNamed } from '@/shop/product/sizes/sizes';
import { ProfileButton } from '@/core/widgets/buttons';
import { usePdp } from '../pdp_models';
import type { SizeFinderProvider } from './size_finder_provider';
import type { SizeFinderModel } from './size_recommendation';
import styles from './size_finder_response_widget.module.css';

export interface Recommended {
  finder: SizeFinderProvider;
  recommendation: SizeFinderModel;
}

/**
 * Shows the recommended size and asks whether to select it. If not, the shopper can start over, or
 * open the size guide or, where there is one, the form for made-to-measure pieces.
 */
export function RecommendedSize({ finder, recommendation }: Recommended) {
  const sheet = usePageContext();
  const { sizeSelection } = usePdp();
  const [isDeclined, decline] = useState(false);
  const { analytics } = finder;
  const { size } = recommendation;
  const { product } = sizeSelection.sizeGuide;
  const close = () => sheet.close();

  const openSizeGuide = async () => {
    const guide = SizeGuideView({ ...sizeSelection.sizeGuide, sizeId: undefined });
    const result = (await routePushTo(sheet, guide)) as SizeGuideResult | undefined;
    if (!result?.sizeId) return;
    close();
    sizeSelection.selectById(result.sizeId);
  };
  const openCustomize = async () => {
    const result = (await routePushTo(sheet, CustomizePage({ product }))) as
      SizeGuideResult | undefined;
    if (!result?.sizeId || !result.isInBag) return;
    close();
    sizeSelection.selectSizeViaSizeFinder(result.sizeId);
  };
  const compare = () => {
    analytics.fire('Size Guide 1 Clicked');
    void openSizeGuide();
  };
  const goOn = () => {
    void (product.customizable ? openCustomize() : openSizeGuide());
    analytics.fire('Size Guide 2 Clicked');
  };
  const accept = async () => {
    if (size.toLowerCase() === 'custom size') await openCustomize();
    else {
      close();
      sizeSelection.selectSizeViaSizeFinder(size);
    }
    analytics.fireAnswer('Yes', recommendation);
  };
  const refuse = () => {
    decline(true);
    analytics.fireAnswer('No', recommendation);
  };
  const startOver = () => {
    analytics.fire('Reset Clicked');
    finder.startOver();
  };

  const offered = sizeSelection.quickPrices?.data?.sizes;
  const found = offered && sizeNamed(offered, size);
  const isAvailable =
    product.customizable || !offered || (found !== undefined && !isSizeSoldOut(found));
  return (
    <>
      <p className={styles.framed}>
        {'Based on above data we recommend\nSize '}
        <b>&quot;{size}&quot;</b> from our <Link onTap={compare}>Size Guide</Link>
      </p>
      {!isAvailable && (
        <>
          <p>Recommended size is not available, Please select another size or another product</p>
          <div className={styles.wide}>
            <ProfileButton label="Continue" kind="accent" onTap={close} />
          </div>
        </>
      )}
      {isAvailable && !isDeclined && (
        <>
          <p>Do you want to proceed with size &quot;{size}&quot;</p>
          <div className={styles.answers}>
            <ProfileButton label="No" kind="dark" onTap={refuse} />
            <ProfileButton label="Yes" onTap={() => void accept()} />
          </div>
        </>
      )}
      {isAvailable && isDeclined && (
        <>
          <div className={styles.reset}>
            <ProfileButton label="Reset" kind="dark" onTap={startOver} />
          </div>
          <p>
            {product.customizable
              ? 'You can place an order with your\ncustomized measurements '
              : 'You can view all available sizes along\nwith the size guide '}
            <Link onTap={goOn}>here</Link>
          </p>
          <div className={styles.wide}>
            <ProfileButton label="Close" onTap={close} />
          </div>
        </>
      )}
    </>
  );
}

const Link = ({ onTap, children }: { onTap: () => void; children: ReactNode }) => (
  <button type="button" className={styles.link} onClick={onTap}>
    {children}
  </button>
);
