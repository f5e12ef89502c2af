/*
 * Draws a card's entries as a row of large pictures with words below, inside a `SliderArea` that
 * adds the title. The flags for the look are collected in one object: the block reads two of them
 * for spacing, ground and picture height, and passes them all on to `Words`, which decides what
 * text appears.
 */
import type { CardLayout } from '@/shop/landing/landing_model';
import { CustomImage } from '@/screens/frame/custom_image';
import { AllButtonSection } from '../all_button_section';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import { SliderArea } from './slider_area';
import { Strip } from '../strip';
import styles from './trends_listing.module.css';

interface Look {
  withBackground?: boolean;
  /** Also shows what shoppers say, below the heading. */
  socialText?: boolean;
  /** Low pictures with centred words. */
  decorStyle?: boolean;
}

/** Large pictures in a row. */
export function TrendsListing({ card, blockIndex, pageName, ...look }: BlockProps & Look) {
  const { withBackground, decorStyle } = look;
  // The title serves both as the heading and as the section in tracking; without one, both are
  // empty text.
  const { title: section = '' } = card;
  const place = { blockIndex, pageName };
  // The decor style halves the space from 24 to 12 and lowers the pictures from 250 to 160.
  return (
    <Block space={decorStyle ? 12 : 24}>
      <SliderArea {...place} card={card} title={section} peach={withBackground}>
        {card.list && (
          <Strip className={styles.strip}>
            {card.list.map((item, column) => (
              <EntryTarget
                key={column}
                {...place}
                className={styles.item}
                item={item}
                tap={{ column, section }}
              >
                <CustomImage url={item.image} width={210} height={decorStyle ? 160 : 250} />
                <Words {...look} item={item} />
              </EntryTarget>
            ))}
          </Strip>
        )}
      </SliderArea>
      <AllButtonSection {...place} card={card} alreadyViewAll />
    </Block>
  );
}

/**
 * `line` is falsy unless `socialText` is set and the entry has a sub-heading. The action text
 * depends on it: with `socialText` but no sub-heading, only the heading appears. In the decor
 * style the line is shown, but never the action text.
 */
function Words({ item, socialText, decorStyle }: Look & { item: CardLayout }) {
  const line = socialText && item.section_sub_heading;
  return (
    <span className={styles.words} data-centred={decorStyle}>
      <span className={styles.heading}>{item.section_heading}</span>
      {line && <span className={styles.line}>{line}</span>}
      {line && !decorStyle && <span className={styles.action}>{item.action_text}</span>}
    </span>
  );
}
