import { DataState } from '@/core/state/data_state';
import { useModel } from '@/core/state/use_model';
import { usePdp } from '../pdp_models';
import { AddToBagButton } from './add_to_bag_button';
import styles from './add_to_bag_bar.module.css';

/** The bar at the foot of the product page. It keeps its room until the prices have loaded. */
export function AddToBagBar() {
  const { provider, sizeSelection, page } = usePdp();
  const hasFailed = useModel(provider, ({ answer, state }) => !answer && state === DataState.error);
  const isLoading = useModel(sizeSelection, ({ quickPricesLoading }) => quickPricesLoading);
  const isOffered = useModel(sizeSelection, (model) => model.isOffered);
  if (hasFailed || !isOffered) return null;
  return (
    <div className={styles.bar} data-foot>
      {(!isLoading || page.showButtonsWhileLoading) && <AddToBagButton />}
    </div>
  );
}
