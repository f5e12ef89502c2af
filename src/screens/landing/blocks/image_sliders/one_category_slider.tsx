/*
 * Shows the first entry of a card as a large banner and the others in a strip below it. With
 * `autoData` the banner has no words and the strip is made of `SigleBlockUnderData` tiles;
 * otherwise it is made of the local `Tile`, which has its own styles. The card's button section
 * closes the block in both cases.
 */
import { BRAND } from '@/shop/config/brand';
import type { CardLayout } from '@/shop/landing/landing_model';
import { CustomImage } from '@/screens/frame/custom_image';
import type { Place } from '../../open_block';
import { AllButtonSection } from '../all_button_section';
import { BannerCardsDesign } from '../banner/banner_cards_design';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import { Strip } from '../strip';
import styles from './one_category_slider.module.css';
import { SigleBlockUnderData } from './sigle_block_under_data';

interface OneCategorySliderProps extends BlockProps {
  /** The shop has chosen the entries by itself; the first picture then has no words. */
  autoData?: boolean;
}

/** A banner over a row with more of the same category. */
export function OneCategorySlider({ card, autoData, ...place }: OneCategorySliderProps) {
  // A missing or empty list leaves `lead` undefined: there is no banner then, and the strip has no
  // tiles.
  const [lead, ...others] = card.list ?? [];
  // The strip's minimum height: 240 with `autoData`, 245 if the lead's sub heading is an empty
  // string, 268 otherwise. The comparison is strict, so a sub heading that is missing altogether
  // also gives 268.
  const minHeight = autoData ? 240 : lead?.section_sub_heading === '' ? 245 : 268;
  // For taps the lead is column 0, and the `autoData` tiles go on from there: the first of the
  // others is column 1. A card without a title passes the brand's name to the lead as its section.
  return (
    <Block title={card.title}>
      {lead && (
        <BannerCardsDesign
          {...place}
          item={lead}
          itemIndex={0}
          sectionTitle={card.title ?? BRAND}
          ratio={666 / 595}
          hideText={autoData}
        />
      )}
      <Strip className={styles.strip} style={{ minHeight }}>
        {others.map((item, index) =>
          autoData ? (
            <div key={index} className={styles.item}>
              <SigleBlockUnderData
                {...place}
                item={item}
                itemIndex={index + 1}
                sectionTitle={card.title}
                line={item.section_description}
                action={item.action_text}
                shape="category"
                width={213}
                upperCase
                centred
              />
            </div>
          ) : (
            <Tile key={index} {...place} item={item} index={index} section={card.title ?? ''} />
          ),
        )}
      </Strip>
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}

interface TileProps extends Place {
  item: CardLayout;
  index: number;
  section: string;
}

/**
 * Picture and words are both inside the tap target, so a tap on either opens the link.
 */
function Tile({ item, index, section, ...place }: TileProps) {
  // A sub heading or action text that is missing or empty draws no element, so it leaves no gap
  // between the words.
  const { image, section_heading, section_sub_heading: line, action_text } = item;
  // Leaves out label and link, which `EntryTarget` then fills from the entry's heading and url.
  const tap = { column: index, section };
  return (
    <EntryTarget {...place} className={styles.item} item={item} tap={tap}>
      <CustomImage url={image} width={213} ratio={213 / 193} />
      <span className={styles.words}>
        <span className={styles.heading}>{section_heading}</span>
        {line && <span className={styles.line}>{line}</span>}
        {action_text && <span className={styles.action}>{action_text}</span>}
      </span>
    </EntryTarget>
  );
}
