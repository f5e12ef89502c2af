/*
 * Splits a card's list by position: the first entry becomes the tall banner, the last one the wide
 * banner, and those between them fill the grid. The grid is left out unless there are more than
 * two entries. `target` gives each of them its link and tap details in the same way.
 */
import type { CardLayout } from '@/shop/landing/landing_model';
import { CustomImage, screenWidth } from '@/screens/frame/custom_image';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import styles from './block_banner.module.css';
import { FiveBlocktems } from './five_blocktems';

/** A grid between a tall banner and a wide one. */
export function BlockBanner({ card, ...place }: BlockProps) {
  const { title = 'NA', list: children = [] } = card;
  const first = children[0];
  const last = children.at(-1);
  // `column` is the position in the whole list, not in the grid. Of five entries the first is 0,
  // the grid has 1 to 3 and the last is 4.
  const target = (item: CardLayout, column: number) => {
    // 'NA' fills gaps in the tap's details only; `EntryTarget` takes the link to open from the
    // entry itself.
    const { section_heading: section = 'NA', url: link = 'NA' } = item;
    return { ...place, item, tap: { column, label: title, section, link } };
  };
  // Passes `card.title` and not `title`, or a card without a title would be headed 'NA'.
  return (
    <Block title={card.title} space={first ? 0 : 24}>
      {first && (
        <div className={styles.banner}>
          <EntryTarget {...target(first, 0)}>
            <CustomImage url={first.image} ratio={374 / 465} alt={first.section_heading} />
          </EntryTarget>
        </div>
      )}
      {children.length > 2 && (
        <div className={styles.grid}>
          {children.slice(1, -1).map((item, index) => (
            <EntryTarget key={index} {...target(item, index + 1)}>
              <FiveBlocktems
                imageUrl={item.image}
                headline={item.section_heading}
                subline={item.section_description}
                ratio={152 / 194}
                width={screenWidth(1 / 2)}
              />
            </EntryTarget>
          ))}
        </div>
      )}
      {last && (
        <div className={styles.banner}>
          <EntryTarget {...target(last, children.length - 1)}>
            <CustomImage url={last.image} height={240} alt={last.section_heading} />
          </EntryTarget>
        </div>
      )}
    </Block>
  );
}
