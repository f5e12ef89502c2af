/*
 * Draws a block's products as a row and, depending on the look, adds chips and a VIEW ALL link. A
 * model owned by this component holds the selected chip and its products; a chip tap goes to the
 * model, whose change redraws the row, with placeholders while it loads. The selection also steers
 * VIEW ALL, which follows the chosen chip before the block's own link.
 */
import type { LandingAllButton } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { HorizontalProductPlp } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { useModel, useOwnModel } from '@/core/state/use_model';
import type { PopularStyleConstModel } from '@/shop/landing/popular_styles';
import { namedAfterBlock, openLink, trackTap } from '../../open_block';
import { AllButtonSection } from '../all_button_section';
import { BannerTitle, Block, type BlockProps } from '../block';
import { SliderHeader } from '../sliders/slider_area';
import { ChipRow } from './chip_row';
import { HoriProductsLandingProv, isAll } from './hori_prod_provider';
import styles from './hori_product_listing.module.css';
import { ProductRow, ProductRowSkeleton } from './product_row';

interface Look {
  /** Shows the title in serif letters, with VIEW ALL beside it. */
  headerWithViewAll?: boolean;
  /** Like `headerWithViewAll`, on a peach ground. */
  tinted?: boolean;
  /** Chips above the products change what the row shows. */
  withChips?: boolean;
}

/** A row of products. */
export function HoriProductListing({
  card,
  headerWithViewAll,
  tinted,
  withChips,
  ...place
}: BlockProps & Look) {
  const context = usePageContext();
  const model = useOwnModel(() => new HoriProductsLandingProv());
  // The block's products fill in while the model has undefined, as with the All chip. An empty
  // list from a chip is kept and shows as an empty row. ProductRow is keyed by the chip id, so
  // another chip starts a fresh row.
  const { chips, selected, products = card.products ?? [], loading } = useModel(model);
  const { title, view_all: viewAll } = card;

  const viewAllPressed = (button: LandingAllButton) => {
    // All counts as no choice, which leaves the link to the block's button.
    const chip = selected && !isAll(selected) ? selected : undefined;
    const link = chip ? linkOf(chip) : namedAfterBlock(button, title);
    const { url = '' } = link;
    // Popular styles get a list page of their own, titled after the block. A chosen chip skips
    // this branch, even if its address contains the same path.
    if (!chip && url.includes('/popular-styles')) {
      void routePushTo(context, HorizontalProductPlp({ title: title ?? '', url }));
    } else openLink(context, link);
    // The address reported is the one opened, so with a chip chosen it is the chip's and not the
    // block's.
    trackTap(place, { column: 0, label: 'View All', section: title ?? '', link: url });
  };
  return (
    <Block>
      <div className={styles.area} data-peach={tinted}>
        {headerWithViewAll || tinted ? (
          <SliderHeader
            title={title}
            height={withChips ? 40 : undefined}
            onViewAll={viewAll && (() => viewAllPressed(viewAll))}
          />
        ) : (
          <BannerTitle title={title} />
        )}
        {withChips && (
          <ChipRow
            chips={chips}
            selected={selected}
            onTap={(chip) => void model.changeChipProducts(chip)}
          />
        )}
        {loading ? (
          <ProductRowSkeleton />
        ) : (
          <ProductRow key={selected?.id} {...place} products={products} section={title} />
        )}
        {!withChips && <AllButtonSection {...place} card={card} alreadyViewAll />}
      </div>
    </Block>
  );
}

/**
 * Gives a chip the shape of a block's button, so both can go through openLink.
 */
const linkOf = ({ name, url, urlTag }: PopularStyleConstModel): LandingAllButton => ({
  title: name,
  url,
  url_tag: urlTag,
});
