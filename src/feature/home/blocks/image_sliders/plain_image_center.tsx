import { CustomImage, screenWidth } from '@/core/widgets/custom_image';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import styles from './plain_image_center.module.css';

/** Low pictures one below the other, with their words in the middle. */
export function PlainImageCenter({ card, blockIndex, pageName }: BlockProps) {
  const { title: label = 'NA' } = card;
  return (
    <Block title={card.title}>
      {card.list?.map((item, column) => {
        const { image, section_heading, banner_title: section = '', action_text } = item;
        const tap = { column, label, section, link: item.url ?? '' };
        return (
          <EntryTarget
            key={column}
            blockIndex={blockIndex}
            pageName={pageName}
            className={styles.tile}
            item={item}
            tap={tap}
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
