/*
 * Draws a card's entries as a strip of portrait pictures with a heading and a line below, each
 * opening its own link, and ends with the card's button section.
 */
import { CustomImage } from '@/screens/frame/custom_image';
import { AllButtonSection } from '../all_button_section';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import { Strip } from '../strip';
import styles from './slider_page.module.css';

/** A row of portraits, mostly of designers; also those that the shopper has viewed. */
export function SliderPage({ card, ...place }: BlockProps) {
  // The empty default serves both the block's title and the section of each tap, so no placeholder
  // word reaches the screen.
  const { title: section = '' } = card;
  return (
    <Block title={section}>
      <Strip className={styles.strip}>
        {card.list?.map((item, column) => {
          const { image, section_heading: heading, section_sub_heading: line } = item;
          const tap = { column, section };
          // The picture measures 192 by 240 and is aligned to its top. A missing heading or line
          // draws no element.
          return (
            <EntryTarget key={column} {...place} className={styles.item} item={item} tap={tap}>
              <span className={styles.picture}>
                <CustomImage url={image} width={192} ratio={192 / 240} alignment="top" />
              </span>
              {heading && <span className={styles.heading}>{heading}</span>}
              {line && <span className={styles.line}>{line}</span>}
            </EntryTarget>
          );
        })}
      </Strip>
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}
