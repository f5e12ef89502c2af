/*
 * Draws up to four link buttons under a block, taken from the block's card. The card decides which
 * buttons exist, and the section title goes along with each one, as the label of the reported tap
 * and for naming the page that opens.
 */
import { BRAND } from '@/shop/config/brand';
import type { CardLayout, LandingAllButton } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { namedAfterBlock, openBlock, type Place } from '../open_block';
import styles from './all_button_section.module.css';

interface AllButtonSectionProps extends Place {
  card: CardLayout;
  sectionTitle?: string;
  /** The block already shows a VIEW ALL button of its own. */
  alreadyViewAll?: boolean;
}

/** The buttons under a block. */
export function AllButtonSection({
  card: { title, go_to_blog, view_all, shop_sale, shop_new_arrivals },
  sectionTitle = title ?? BRAND,
  alreadyViewAll = false,
  ...place
}: AllButtonSectionProps) {
  // Only the general button is dropped when the block has its own; the blog, sale and new arrivals
  // buttons stay.
  const viewAll = alreadyViewAll ? undefined : view_all;
  // Without this return a card with no buttons would still leave an empty row under the block.
  if (!go_to_blog && !viewAll && !shop_sale && !shop_new_arrivals) return null;
  const common = { ...place, sectionTitle };
  return (
    <div className={styles.row}>
      {go_to_blog && <ViewAllBtn {...common} button={go_to_blog} itemIndex={0} highlight />}
      {viewAll && <ViewAllBtn {...common} button={viewAll} itemIndex={0} />}
      {shop_sale && <ViewAllBtn {...common} button={shop_sale} itemIndex={0} />}
      {shop_new_arrivals && <ViewAllBtn {...common} button={shop_new_arrivals} itemIndex={1} />}
    </div>
  );
}

interface ViewAllBtnProps extends Place {
  button: LandingAllButton;
  itemIndex: number;
  sectionTitle: string;
  highlight?: boolean;
}

function ViewAllBtn(props: ViewAllBtnProps) {
  // What remains in place after the button's own props are taken out is the position of the block,
  // which openBlock expects.
  const { button, itemIndex, sectionTitle, highlight, ...place } = props;
  const context = usePageContext();
  // A button without a title reads VIEW ALL on the screen but is reported with an empty section,
  // so reports tell the two apart.
  const open = () =>
    openBlock(context, place, namedAfterBlock(button, sectionTitle), {
      column: itemIndex,
      label: sectionTitle,
      section: button.title ?? '',
      link: button.url ?? '',
    });
  return (
    <button type="button" className={styles.button} data-highlight={highlight} onClick={open}>
      {button.title || 'VIEW ALL'}
    </button>
  );
}
