/*
 * Leads the shopper from a recommended size to a selected one. If the size can be had, a question
 * offers it; "Yes" selects it or opens the form for custom measurements, and "No" reveals the
 * other ways. The size guide and the custom form are pushed on top of the sheet, and their result
 * decides whether the sheet closes and a size is selected. If they return nothing usable, the
 * sheet stays as it was.
 */
import { useState, type ReactNode } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { CustomizePage, SizeGuideView } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { sizeNamed } from '@/shop/product/sizes/sizes';
import { ProfileButton } from '@/core/widgets/buttons';
import { usePdp } from '../pdp_models';
import type { PDPSizeSelection } from '../sizes/pdp_size_selection';
import type { SizeFinderProvider } from './size_finder_provider';
import type { SizeFinderModel } from './size_recommendation';
import styles from './size_finder_response_widget.module.css';

export interface Recommended {
  finder: SizeFinderProvider;
  recommendation: SizeFinderModel;
}

/** Shows the recommended size, and below it what the shopper can do next. */
export function RecommendedSize(props: Recommended) {
  const sheet = usePageContext();
  const { sizeSelection } = usePdp();
  // Lives only as long as this answer is shown. Starting over clears the answer, which removes
  // this component, so the next recommendation begins with the question again.
  const [isDeclined, decline] = useState(false);
  const { finder, recommendation } = props;
  const { size } = recommendation;
  const { customizable } = sizeSelection.sizeGuide.product;
  // A customizable product can be had in any size, even one that isn't in the list. For other
  // products the name must be among the sizes: if "XL" is recommended and only "S" and "M" are
  // listed, the shopper sees NotAvailable.
  const isAvailable = customizable || sizeNamed(sizeSelection.sizes, size) !== undefined;
  const compare = () => {
    finder.analytics.fire('Size Guide 1 Clicked');
    void openSizeGuide(sheet, sizeSelection);
  };
  return (
    <>
      <p className={styles.framed}>
        {'Based on above data we recommend\nSize '}
        <b>&quot;{size}&quot;</b> from our <Link onTap={compare}>Size Guide</Link>
      </p>
      {!isAvailable && <NotAvailable />}
      {isAvailable && !isDeclined && <Question {...props} onRefused={() => decline(true)} />}
      {isAvailable && isDeclined && <OtherWays finder={finder} />}
    </>
  );
}

function NotAvailable() {
  const sheet = usePageContext();
  return (
    <>
      <p>Recommended size is not available, Please select another size or another product</p>
      <div className={styles.wide}>
        <ProfileButton label="Continue" kind="accent" onTap={() => sheet.close()} />
      </div>
    </>
  );
}

/** Asks whether to select the size. One that isn't sold is made to measure. */
function Question(props: Recommended & { onRefused: () => void }) {
  // Rendered only while `isAvailable` is true. A size that isn't found in the list therefore means
  // here that the product is customizable, which is why `accept` may open the custom form without
  // checking.
  const sheet = usePageContext();
  const { sizeSelection } = usePdp();
  const { finder, recommendation, onRefused } = props;
  const { size } = recommendation;
  const accept = async () => {
    if (sizeNamed(sizeSelection.sizes, size)) {
      sheet.close();
      sizeSelection.selectSizeViaSizeFinder(size);
    } else await openCustomize(sheet, sizeSelection);
    // Reported on both paths. On the custom path it waits until that form has returned, whether or
    // not something was put in the bag.
    finder.analytics.fireAnswer('Yes', recommendation);
  };
  const refuse = () => {
    // Switches RecommendedSize to OtherWays, which takes the place of this question.
    onRefused();
    finder.analytics.fireAnswer('No', recommendation);
  };
  return (
    <>
      <p>Do you want to proceed with size &quot;{size}&quot;</p>
      <div className={styles.answers}>
        <ProfileButton label="No" kind="dark" onTap={refuse} />
        <ProfileButton label="Yes" onTap={() => void accept()} />
      </div>
    </>
  );
}

/** For a shopper who doesn't want the size: she can start over, or choose by herself. */
function OtherWays({ finder }: Pick<Recommended, 'finder'>) {
  const sheet = usePageContext();
  const { sizeSelection } = usePdp();
  const { customizable } = sizeSelection.sizeGuide.product;
  const startOver = () => {
    finder.analytics.fire('Reset Clicked');
    // Clears the answer, on which the sheet goes back to the form with height, weight and body
    // shape still filled in.
    finder.startOver();
  };
  const goOn = () => {
    // Not awaited, so that the click is reported at once and not after the shopper has come back
    // from the page.
    void (customizable ? openCustomize : openSizeGuide)(sheet, sizeSelection);
    finder.analytics.fire('Size Guide 2 Clicked');
  };
  return (
    <>
      <div className={styles.reset}>
        <ProfileButton label="Reset" kind="dark" onTap={startOver} />
      </div>
      <p>
        {customizable
          ? 'You can place an order with your\ncustomized measurements '
          : 'You can view all available sizes along\nwith the size guide '}
        <Link onTap={goOn}>here</Link>
      </p>
      <div className={styles.wide}>
        <ProfileButton label="Close" onTap={() => sheet.close()} />
      </div>
    </>
  );
}

const Link = ({ onTap, children }: { onTap: () => void; children: ReactNode }) => (
  <button type="button" className={styles.link} onClick={onTap}>
    {children}
  </button>
);

async function openSizeGuide(sheet: PageContext, selection: PDPSizeSelection): Promise<void> {
  // The undefined `sizeId` stands after the spread, so it replaces any size that `sizeGuide`
  // carries.
  const guide = SizeGuideView({ ...selection.sizeGuide, sizeId: undefined });
  const result = await routePushTo(sheet, guide);
  // Leaving the guide without a size keeps the sheet open and the selection untouched.
  if (!result?.sizeId) return;
  sheet.close();
  selection.selectById(result.sizeId);
}

async function openCustomize(sheet: PageContext, selection: PDPSizeSelection): Promise<void> {
  const form = CustomizePage({ product: selection.sizeGuide.product });
  const result = await routePushTo(sheet, form);
  // A size alone isn't enough here: the product must also be in the bag before the sheet closes.
  if (!result?.sizeId || !result.isInBag) return;
  sheet.close();
  selection.selectSizeViaSizeFinder(result.sizeId);
}
