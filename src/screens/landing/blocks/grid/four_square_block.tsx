/*
 * Draws the headings of a card's entries as boxes without pictures, each opening its own link,
 * with the card's button section below.
 */
import { AllButtonSection } from '../all_button_section';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import styles from './four_square_block.module.css';

/** Words in boxes, three in a row. */
export function FourSquareBlock({ card, ...place }: BlockProps) {
  // The tap's section is the entry's own title, not the card's. Label and link are left to
  // `EntryTarget`, which reads them from the entry.
  return (
    <Block title={card.title}>
      <div className={styles.grid}>
        {card.list?.map((item, column) => (
          <EntryTarget
            key={column}
            {...place}
            className={styles.tile}
            item={item}
            tap={{ column, section: item.title ?? '' }}
          >
            {item.section_heading}
          </EntryTarget>
        ))}
      </div>
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}
