/*
 * Draws a card's entries as small pictures with a heading under each, then the card's button
 * section. A tap reports the entry's heading as label and the card's title as section.
 */
import { CustomImage } from '@/screens/frame/custom_image';
import { AllButtonSection } from '../all_button_section';
import { BannerTitle, Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import styles from './bullet_blocks.module.css';

/** Round pictures with a word under each, three in a row. */
export function BulletBlocks({ card, ...place }: BlockProps) {
  // The 'NA' is meant for the tap's details; `BannerTitle` gets the card's own title, which may be
  // missing.
  const { title: section = 'NA' } = card;
  return (
    <Block>
      <div className={styles.inset}>
        <BannerTitle title={card.title} />
        <div className={styles.grid}>
          {card.list?.map((item, index) => {
            const { section_heading: label = 'NA', url: link = 'NA' } = item;
            // Only the picture is inside the tap target, so the heading below it doesn't open the
            // link.
            return (
              <div key={index} className={styles.tile}>
                <EntryTarget
                  {...place}
                  className={styles.picture}
                  item={item}
                  tap={{ column: index, label, section, link }}
                >
                  <CustomImage url={item.image} width={80} ratio={1} alt={item.section_heading} />
                </EntryTarget>
                <p className={styles.heading}>{item.section_heading}</p>
              </div>
            );
          })}
        </div>
        <AllButtonSection {...place} card={card} />
      </div>
    </Block>
  );
}
