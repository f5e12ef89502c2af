/*
 * Draws one designer as two separate buttons, so that a tap on the star doesn't open the products.
 * The item holds no state: the star's tap goes through the directory, which notifies its
 * listeners, and the star is then drawn again.
 */
import type { Designer } from '@/shop/designers/designer_model';
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { openDesigner, tapStar, type Place } from './designer_actions';
import type { DesignerDirectory } from './designer_directory';
import styles from './designer_item.module.css';

interface DesignerItemProps {
  directory: DesignerDirectory;
  designer: Designer;
  place: Place;
}

export function DesignerItem({ directory, designer, place }: DesignerItemProps) {
  const context = usePageContext();
  // The answer comes from the directory and not from `designer`, whose own value may be older than
  // the last tap. Items of the same designer in other lists change along with it.
  const isFollowed = useModel(directory, (model) => model.isFollowed(designer));
  return (
    <div className={styles.item}>
      <button
        type="button"
        className={styles.star}
        aria-label={`Follow ${designer.name}`}
        aria-pressed={isFollowed}
        onClick={() => void tapStar(context, directory, designer, place)}
      >
        <svg viewBox="0 0 24 24" width={20} height={20} aria-hidden="true">
          <path d="M12 3.25l2.7 5.5 6.05.9-4.4 4.25 1.05 6.05L12 17.1l-5.4 2.85 1.05-6.05-4.4-4.25 6.05-.9z" />
        </svg>
      </button>
      <button
        type="button"
        className={styles.name}
        onClick={() => openDesigner(context, designer, place)}
      >
        <span>{designer.name}</span>
      </button>
    </div>
  );
}
