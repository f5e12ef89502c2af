/*
 * Draws the header shared by the refine screen and its group pages: a title, a live count of
 * products and a button to close. The count follows the provider's total, so it changes while
 * filters are ticked.
 */
import { PageTitle } from '@/core/navigation/page_title';
import { useModel } from '@/core/state/use_model';
import { BackArrow } from '@/core/widgets/buttons';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import type { RefineProvider } from './refine_provider';
import styles from './refine_appbar_widget.module.css';

interface RefineAppbarWidgetProps {
  title: string;
  refine: RefineProvider;
  /**
   * If left out, there is no back arrow, as on the refine screen itself.
   */
  onBack?: () => void;
  onClose: () => void;
}

/** The page's title, and how many products the chosen filters leave. */
export function RefineAppbarWidget({ title, refine, onBack, onClose }: RefineAppbarWidgetProps) {
  // The total is text, which is why it is compared with '1' below. An empty or undefined total
  // hides the count, while '0' still shows "0 products".
  const total = useModel(refine, (model) => model.total);
  return (
    <header className={styles.bar}>
      {onBack && (
        <button type="button" aria-label="Back" onClick={onBack}>
          <BackArrow />
        </button>
      )}
      <PageTitle>
        {title}
        {total && (
          <span aria-live="polite">
            {total} {total === '1' ? 'product' : 'products'}
          </span>
        )}
      </PageTitle>
      <button type="button" aria-label="Close Page Icon" onClick={onClose}>
        <Icon src={commonImages.close} height={22} />
      </button>
    </header>
  );
}
