/*
 * Arranges the entries of a card as banner, tiles, banner, and drops the parts that the list
 * cannot fill. Banners and tiles alike report their position in the list as their column.
 */
import { BRAND } from '@/shop/config/brand';
import { AllButtonSection } from '../all_button_section';
import { BannerCardsDesign } from '../banner/banner_cards_design';
import { Block, type BlockProps } from '../block';
import { SigleBlockUnderData } from '../image_sliders/sigle_block_under_data';
import styles from './two_2x2_block.module.css';

/** Two rows of two tiles between two banners. Parts without enough entries are left out. */
export function Two2x2Block({ card, ...place }: BlockProps) {
  const children = card.list ?? [];
  const whole = children.length >= 6;
  // Two entries give only the first banner. Five give that banner and the tiles 1 and 2, because a
  // second row needs a sixth entry. Seven give tiles 1 to 4 and the closing banner 5, and the last
  // entry is not drawn.
  const tiles = children.length < 3 ? [] : children.slice(1, whole ? 5 : 3);

  // The index must lie within the list; both calls below check the length first.
  const banner = (index: number) => (
    <BannerCardsDesign
      {...place}
      item={children[index]!}
      itemIndex={index}
      sectionTitle={card.title}
      ratio={213 / 190}
    />
  );
  return (
    <Block title={card.title}>
      {children.length > 0 && banner(0)}
      {tiles.length > 0 && (
        <div className={styles.tiles}>
          {tiles.map((item, index) => (
            <SigleBlockUnderData
              key={index}
              {...place}
              item={item}
              itemIndex={index + 1}
              sectionTitle={card.title}
              line={item.section_sub_heading}
              upperCase
            />
          ))}
        </div>
      )}
      {whole && banner(5)}
      <AllButtonSection {...place} card={card} sectionTitle={card.screen_title ?? BRAND} />
    </Block>
  );
}
