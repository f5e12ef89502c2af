import { AllButtonSection } from '../all_button_section';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import styles from './four_square_block.module.css';

/** Words in boxes, three in a row. */
export function FourSquareBlock({ card, blockIndex, pageName }: BlockProps) {
  const place = { blockIndex, pageName };
  return (
    <Block title={card.title}>
      <div className={styles.grid}>
        {card.list?.map((item, index) => {
          const { section_heading: label = '', title: section = '', url: link = '' } = item;
          return (
            <EntryTarget
              key={index}
              {...place}
              className={styles.tile}
              item={item}
              tap={{ column: index, label, section, link }}
            >
              {label}
            </EntryTarget>
          );
        })}
      </div>
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}
