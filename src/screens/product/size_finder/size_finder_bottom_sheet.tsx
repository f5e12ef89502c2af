/*
 * Opens the size finder as a sheet over the product page and chooses between its two faces.
 * SizeFinderPage creates the form and the provider, then watches the provider: while there is no
 * recommendation it shows the form, otherwise the result. Starting over clears the answer and
 * thereby brings the form back.
 */
import type { PageContext } from '@/core/navigation/page_context';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import { PdpModelsProvider, usePdp, type PdpModels } from '../pdp_models';
import { SizeFinderForm } from './size_finder_form';
import { SizeFinderProvider } from './size_finder_provider';
import styles from './size_finder_bottom_sheet.module.css';
import { SizeFinderRequestWidget } from './size_finder_request_widget';
import { SizeFinderResponseWidget } from './size_finder_response_widget';

export const SizeFinderBottomSheet = {
  /** Opens a form that recommends a size, and selects that size on the product page. */
  show(context: PageContext, models: PdpModels): void {
    // The models are provided again inside the sheet's content, because the components in it read
    // them with `usePdp`.
    const body = (
      <PdpModelsProvider value={models}>
        <SizeFinderPage />
      </PdpModelsProvider>
    );
    const options = { isDismissable: true, limit: 'screen', ownWidgetOwner: true } as const;
    void vemraCommon(context, body, 'Size Finder', options);
  },
};

function SizeFinderPage() {
  const { sizeSelection } = usePdp();
  // The chart is passed as a function, so its id is looked up when it is needed and not when the
  // sheet opens.
  const finder = useOwnModel(() => {
    const { product } = sizeSelection.sizeGuide;
    const form = new SizeFinderForm(product.rootCategoryName);
    return new SizeFinderProvider(form, product, () => sizeSelection.sizeGuide.chart?.sizeChartId);
  });
  // An answer that holds only an error has no recommendation, so the form stays in view after a
  // failure.
  const recommendation = useModel(finder, ({ answer }) => answer?.recommendation);
  return (
    <div className={styles.panel}>
      {recommendation ? (
        <SizeFinderResponseWidget finder={finder} recommendation={recommendation} />
      ) : (
        <SizeFinderRequestWidget finder={finder} />
      )}
    </div>
  );
}
