/*
 * Shows the first two entries of a card next to each other, each half a screen wide with its
 * heading, and the card's buttons below. An empty list leaves out the row but not the title or the
 * buttons.
 */
import { screenWidth, VemraCustomImage } from '@/screens/frame/custom_image';
import { AllButtonSection } from '../all_button_section';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import styles from './two_blocks_page.module.css';

/** Two pictures side by side; further entries are not shown. */
export function TwoBlocksPage({ card, ...place }: BlockProps) {
  // The empty default for section is meant for the reported tap; the frame gets the title as it is
  // and draws no heading when there is none.
  const { title: section = '', list = [] } = card;
  return (
    <Block title={card.title}>
      {list.length > 0 && (
        <div className={styles.row}>
          {list.slice(0, 2).map((item, column) => (
            <EntryTarget key={column} {...place} item={item} tap={{ column, section }}>
              <VemraCustomImage url={item.image} width={screenWidth(1 / 2)} height={260} />
              <span className={styles.heading}>{item.section_heading}</span>
            </EntryTarget>
          ))}
        </div>
      )}
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}
