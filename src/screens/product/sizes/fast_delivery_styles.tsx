/*
 * Draws a strip that opens a sheet of quickly shipped products, named after the category of the
 * current one. The strip is in the page all the time; `data-offered` tells the styles when it is
 * due.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { openSheet } from '@/screens/sheets/open_sheet';
import { commonImages } from '@/images/common';
import { productImages } from '@/images/product';
import { usePdp } from '../pdp_models';
import styles from './fast_delivery_styles.module.css';

/** A link to products of the same category that are sent within a day. */
export function FastDeliveryStyles() {
  const context = usePageContext();
  const models = usePdp();
  // Exactly 1, not at least 1: the count goes up with each choice of a flagged size, so the first
  // choice offers the strip and the second takes it away.
  const isOffered = useModel(models.sizeSelection, (model) => model.fasterDeliveryHits === 1);
  const { rootCategoryName, subCategoryName, categoryName } =
    models.provider.productDetail?.data ?? {};
  // For kids the category is replaced by the subcategory, in any letter case of the root name.
  const label = rootCategoryName?.toLowerCase() === 'kids' ? subCategoryName : categoryName;
  // The import runs at the tap, so drawing the strip doesn't load the sheets.
  const open = () =>
    openSheet(
      context,
      ({ shipin24Hours }) => shipin24Hours(context, models, label),
      import('../rails/rail_sheets'),
    );
  return (
    <button
      type="button"
      className={styles.strip}
      data-offered={isOffered || undefined}
      onClick={() => void open()}
    >
      <Icon src={productImages.fasterDelivery} height={16} />
      <span className={styles.words}>
        {label} shipping in <b>24 hours</b>
      </span>
      <Icon src={commonImages.arrowLeft} height={12} tint="var(--best)" />
    </button>
  );
}
