/*
 * Draws the bar at the foot of the form and runs the submission behind its button. The bar redraws
 * whenever the shared model notifies, so price, count and label follow the form. A press goes from
 * the model's own check to `submitCustomization`, and `onDone` is called if both succeed. A
 * product priced on request gets neither price nor button.
 */
import type { CustomizeProps } from '@/shop/navigation/pages';
import { useModel } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { shellImages } from '@/images/shell';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './bottom_sticky_widget.module.css';
import type { CustomizeViewModel } from './customize_view_model';
import { ProductPrice } from './product_price';
import { sizeInBag, submitCustomization } from './submit_customization';

interface BottomStickyWidgetProps {
  opened: CustomizeProps;
  model: CustomizeViewModel;
  /** Called when the shop has added the piece to the bag. */
  onDone: () => void;
}

/** The price of the piece, the number of custom details, and the button that adds it to the bag. */
export function BottomStickyWidget({ opened, model, onDone }: BottomStickyWidgetProps) {
  const { product, mode } = opened;
  const { selectedSize, customizationCount } = useModel(model);
  const submit = async () => {
    hideKeyBoard();
    // The order matters: a form that fails the check is never submitted, and the model has already
    // shown the problem by then.
    if (model.validateForm() && (await submitCustomization(opened, model))) onDone();
  };
  // Worked out anew at each render, so the label can change when another size is selected.
  const isUpdate = mode === 'cart' || sizeInBag(opened, model) !== undefined;
  return (
    <footer className={styles.bar} data-foot>
      <div>
        {!product.priceOnRequest && <ProductPrice size={selectedSize} compact />}
        <p>{customizationCount} Customizations selected</p>
      </div>
      {product.customizable && !product.priceOnRequest && (
        <button type="button" onClick={() => void submit()}>
          <Icon src={shellImages.bag} height={18} tint="var(--white)" />
          {isUpdate ? 'UPDATE' : 'ADD TO BAG'}
        </button>
      )}
    </footer>
  );
}
