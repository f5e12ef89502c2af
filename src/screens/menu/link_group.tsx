/*
 * Draws one section of the menu as a foldable heading with a button for each link, and passes a
 * tapped link to MenuProvider. The brand name stands in for a missing title.
 */
import { BRAND } from '@/shop/config/brand';
import type { LowerListing } from '@/shop/shopper/side_navigation_model';
import { usePageContext } from '@/core/navigation/page_context';
import { Foldable } from '@/core/widgets/foldable';
import styles from './link_group.module.css';
import { MenuProvider } from './menu_provider';

/** A heading that shows its links when it is tapped. */
export function LinkGroup({ section }: { section: LowerListing }) {
  const context = usePageContext();
  // The index in the key keeps two links with the same title apart. A section without a list still
  // shows its heading.
  return (
    <div className={styles.group}>
      <Foldable heading={<span className={styles.heading}>{section.title ?? BRAND}</span>}>
        <ul className={styles.links}>
          {section.list?.map((entry, index) => (
            <li key={`${index} ${entry.title}`}>
              <button
                type="button"
                className={styles.link}
                onClick={() => void MenuProvider.onClickExpandTile(context, entry)}
              >
                {entry.title ?? BRAND}
              </button>
            </li>
          ))}
        </ul>
      </Foldable>
    </div>
  );
}
