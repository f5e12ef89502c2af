/*
 * Draws a card's entries as a sideways row of pictures, each a tap target that carries its own
 * tracking data. The block's place is handed unchanged to the entries and to the button section
 * below them. A card without a list still gets its title and that section.
 */
import { CustomImage } from '@/screens/frame/custom_image';
import { AllButtonSection } from '../all_button_section';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import styles from './block_slider.module.css';
import { Strip } from '../strip';

interface BlockSliderProps extends BlockProps {
  withBackground?: boolean;
}

/** Tall pictures in a row, each with its name and "SHOP NOW". */
export function BlockSlider({ card, withBackground, ...place }: BlockSliderProps) {
  // "NA" is meant for tracking alone; the block gets the title itself, so a missing one is not
  // shown as "NA".
  const label = card.title ?? 'NA';
  return (
    <Block title={card.title} peach={withBackground}>
      {card.list && (
        <Strip className={styles.strip} data-peach={withBackground}>
          {card.list.map((item, column) => {
            // `heading` has no default here, so that a missing heading is left out of the
            // picture's words but reported as "NA".
            const { image, section_heading: heading, url: link = 'NA' } = item;
            const tap = { column, label, section: heading ?? 'NA', link };
            return (
              <EntryTarget key={column} {...place} className={styles.item} item={item} tap={tap}>
                <CustomImage url={image} width={163} ratio={163 / 257} />
                <span className={styles.words}>
                  {heading !== undefined && <span className={styles.heading}>{heading}</span>}
                  <span className={styles.action}>SHOP NOW</span>
                </span>
              </EntryTarget>
            );
          })}
        </Strip>
      )}
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}
