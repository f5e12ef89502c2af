/*
 * Draws a row of round pictures with titles, each a button. A tap is first reported to tracking,
 * under an event chosen from the entry's address and kind, and then opens the entry's link.
 */
import type { BulletMenu } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import type { BlockPlace, EventWith } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';
import { CustomImage } from '@/screens/frame/custom_image';
import { openLink } from '../../open_block';
import styles from './bullet_list_menu.module.css';

/** The shortcuts above the blocks of a page. */
export function BulletListMenu({ menu }: { menu: BulletMenu[] }) {
  const context = usePageContext();
  const open = (entry: BulletMenu, index: number) => {
    // Columns are reported from 1, so the second shortcut is column 2. An entry without a title is
    // reported as "NA".
    track(eventOf(entry), 'Landing Page', entry.title ?? 'NA', {
      column_number: index + 1,
      section_name: 'Bullet Menu',
    });
    openLink(context, entry);
  };
  return (
    <nav className={styles.menu}>
      {menu.map((entry, index) => (
        <button
          key={index}
          type="button"
          className={styles.entry}
          onClick={() => open(entry, index)}
        >
          <span className={styles.circle}>
            <CustomImage url={entry.image} width={55} ratio={1} eager />
          </span>
          {entry.title}
        </button>
      ))}
    </nav>
  );
}

/**
 * The order matters: "/new" wins even if its tag is "collection". Tags must match exactly, so
 * "designers" gets the general event, not the one for "designer".
 */
function eventOf({ url, url_tag }: BulletMenu): EventWith<BlockPlace> {
  if (url === '/new') return 'New Page Clicked';
  if (url_tag === 'collection') return 'Product Category Clicked';
  if (url_tag === 'designer') return 'Designer Clicked';
  return 'Landing Page Clicked';
}
