import type { PageContext } from '@/core/navigation/page_context';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import { PdpModelsProvider, type PdpModels } from '../pdp_models';
import { SizeSelection } from '../sizes/size_selection';
import { AddToBagButton } from './add_to_bag_button';
import styles from './size_popup.module.css';

/** Asks for a size in a sheet, when those on the page are out of view. Resolves when it closes. */
export function showSizePopup(context: PageContext, models: PdpModels): Promise<void> {
  const body = (
    <PdpModelsProvider value={models}>
      <SizeSelection inPopup />
      <div className={styles.buttons}>
        <AddToBagButton />
      </div>
    </PdpModelsProvider>
  );
  return vemraCommon(context, body, 'SELECT SIZE');
}
