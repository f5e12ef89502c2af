/*
 * Stacks a banner for each entry of a card, with the card's title above and its buttons below. A
 * card without a list still draws the title and the buttons, and each banner reports its position
 * in the list as its column.
 */
import { AllButtonSection } from '../all_button_section';
import { Block, type BlockProps } from '../block';
import styles from './banner_cards.module.css';
import { BannerCardsDesign } from './banner_cards_design';

/** Banners one below the other. */
export function BannerCards({ card, ...place }: BlockProps) {
  return (
    <Block title={card.title}>
      <div className={styles.column}>
        {card.list?.map((item, index) => (
          <BannerCardsDesign
            key={index}
            {...place}
            item={item}
            itemIndex={index}
            sectionTitle={card.title}
            ratio={213 / 190}
          />
        ))}
      </div>
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}
