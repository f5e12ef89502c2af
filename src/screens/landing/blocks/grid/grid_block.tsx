/*
 * Lays out a card's entries as a grid in one of two looks: words over the picture, or words below
 * it. `GridBlock` picks the tile component once for the whole grid and hands the look options on
 * to each tile. `tileShape` turns the same options into a `data-tiles` value for the stylesheet.
 */
import type { CardLayout } from '@/shop/landing/landing_model';
import { screenWidth } from '@/screens/frame/custom_image';
import { AllButtonSection } from '../all_button_section';
import { BannerTitle, Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import { SigleBlockUnderData } from '../image_sliders/sigle_block_under_data';
import { FiveBlocktems } from './five_blocktems';
import styles from './grid_block.module.css';

interface GridLook {
  /** Where the words lie over the picture: shows only the heading. */
  noSubHeading?: boolean;
  /** Puts the words below the picture; the three options below only apply then. */
  textUnderImage?: boolean;
  centreText?: boolean;
  /**
   * Counts as true when left out; only an explicit false keeps the heading as written.
   */
  headUpperCase?: boolean;
  /**
   * Gives the picture the ratio 666 / 439 instead of a square.
   */
  rectSize?: boolean;
}

/** Pictures with a few words, two in a row. */
export function GridBlock({ card, blockIndex, pageName, ...look }: BlockProps & GridLook) {
  // Put together again because the rest of the props holds the look, which `AllButtonSection`
  // shouldn't get.
  const place = { blockIndex, pageName };
  const Tile = look.textUnderImage ? TileWithTextUnder : OverlayTile;
  return (
    <Block space={10}>
      <div className={styles.inset}>
        <BannerTitle title={card.title} />
        <div className={styles.grid} data-tiles={tileShape(look)}>
          {card.list?.map((item, index) => (
            <Tile key={index} {...place} {...look} card={card} item={item} index={index} />
          ))}
        </div>
        <AllButtonSection {...place} card={card} />
      </div>
    </Block>
  );
}

/**
 * Words over the picture give 'square', whatever `rectSize` says. Words below give 'tall' with a
 * square picture, as they add to its height, and 'wide' with a rectangular one.
 */
function tileShape({ textUnderImage, rectSize }: GridLook) {
  if (!textUnderImage) return 'square';
  return rectSize ? 'wide' : 'tall';
}

interface TileProps extends BlockProps, GridLook {
  item: CardLayout;
  index: number;
}

/**
 * With `noSubHeading` the subline is an empty string, and `FiveBlocktems` then draws the headline
 * alone in its strip.
 */
function OverlayTile({ card, item, index, noSubHeading, blockIndex, pageName }: TileProps) {
  return (
    <EntryTarget
      blockIndex={blockIndex}
      pageName={pageName}
      item={item}
      tap={{ column: index, section: card.title ?? '' }}
    >
      <FiveBlocktems
        imageUrl={item.image}
        headline={item.section_heading}
        subline={noSubHeading ? '' : item.section_sub_heading}
        ratio={1}
        width={screenWidth(1 / 2)}
      />
    </EntryTarget>
  );
}

/**
 * Translates the grid's options into those of `SigleBlockUnderData`. The default for `upperCase`
 * uses `??` and not `||`, which would turn an explicit false into true. No width is passed, so a
 * tile takes half of the screen.
 */
function TileWithTextUnder({ card, item, index, blockIndex, pageName, ...look }: TileProps) {
  return (
    <SigleBlockUnderData
      blockIndex={blockIndex}
      pageName={pageName}
      item={item}
      itemIndex={index}
      sectionTitle={card.title}
      line={item.section_sub_heading}
      action={item.action_text}
      shape={look.rectSize ? 'rectangle' : 'square'}
      upperCase={look.headUpperCase ?? true}
      centred={look.centreText}
    />
  );
}
