/*
 * Draws the first entry of a card as a tall banner and the others in a strip that scrolls
 * sideways, with the card's buttons at the foot. The first entry can be tapped in two places, each
 * of which reports a column of its own. Without entries only the title and the buttons remain.
 */
import type { CardLayout } from '@/shop/landing/landing_model';
import { CustomImage } from '@/screens/frame/custom_image';
import { AllButtonSection } from '../all_button_section';
import { BannerCardsDesign } from '../banner/banner_cards_design';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import { Strip } from '../strip';
import styles from './five_blocks_page.module.css';

/** A tall banner over a row that scrolls sideways. */
export function FiveBlocksPage({ card, ...place }: BlockProps) {
  const [lead, ...others] = card.list ?? [];
  // Columns count the places to tap, not the entries: the banner is 0, the extra target for the
  // same entry is 1, and the strip starts at 2. With two entries, the second one therefore reports
  // column 2.
  const target = (item: CardLayout, column: number) => {
    return { ...place, item, tap: { column, section: card.title ?? '' } };
  };
  return (
    <Block title={card.title} space={0}>
      {lead && (
        <>
          <BannerCardsDesign
            {...place}
            item={lead}
            itemIndex={0}
            sectionTitle={card.title}
            ratio={146 / 183}
          />
          <EntryTarget {...target(lead, 1)} className={styles.edge} label={lead.section_heading} />
          <Strip className={styles.strip}>
            {others.map((item, index) => (
              <EntryTarget key={index} {...target(item, index + 2)} className={styles.item}>
                <CustomImage url={item.image} width={207} ratio={207 / 259} />
                <span className={styles.heading}>{item.section_heading}</span>
              </EntryTarget>
            ))}
          </Strip>
        </>
      )}
      <div className={styles.footer}>
        <AllButtonSection {...place} card={card} />
      </div>
    </Block>
  );
}
