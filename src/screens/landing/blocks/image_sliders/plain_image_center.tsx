/*
 * Stacks a card's entries as wide tiles, each with its heading and action text over the picture
 * and its own link.
 */
import { CustomImage, screenWidth } from '@/screens/frame/custom_image';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import styles from './plain_image_center.module.css';

/** Wide, low pictures one below the other, each with its words in the middle. */
export function PlainImageCenter({ card, ...place }: BlockProps) {
  // Here the card's title is the tap's label, and the entry's banner title is its section.
  const { title: label = 'NA' } = card;
  return (
    <Block title={card.title}>
      {card.list?.map((item, column) => {
        // The banner title has a second use as the title of the page that opens, in place of the
        // entry's heading.
        const { image, section_heading, banner_title: section = '', action_text } = item;
        // An entry without a picture still shows its words and can be tapped. The picture is 50
        // pixels narrower than the screen.
        return (
          <EntryTarget
            key={column}
            {...place}
            className={styles.tile}
            item={item}
            tap={{ column, label, section }}
            title={section}
          >
            {image && <CustomImage url={image} width={screenWidth() - 50} ratio={355 / 137} />}
            <span className={styles.words}>
              <span className={styles.heading}>{section_heading}</span>
              <span>{action_text}</span>
            </span>
          </EntryTarget>
        );
      })}
    </Block>
  );
}
