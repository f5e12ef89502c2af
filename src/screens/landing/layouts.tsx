/*
 * Decides which component draws a card, from the layout name that the shop sends. The components
 * in the map either come straight from the banner modules or are made by blocks and forms, which
 * pick a component out of a chunk that is imported dynamically. LayoutWidget draws from this map
 * and hasLayout asks the same map, so LandingProv's check for a blank page can't disagree with
 * what is drawn. A new layout therefore needs just one entry here. Guarded is the shell that keeps
 * the parts of a page independent of each other.
 */
import { memo, Suspense, type ComponentType, type ReactNode } from 'react';
import { ErrorGuard } from '@/core/widgets/error_guard';
import { crashlytics } from '@/platform/services/crashlytics';
import type { CardLayout, SoacialData } from '@/shop/landing/landing_model';
import { BannerCards } from './blocks/banner/banner_cards';
import { BannerCarouselPage } from './blocks/banner/banner_carousel_page';
import { DesignerBannerPage } from './blocks/banner/designer_banner_page';
import { MultiVanillaBanner, VanillaBannerPage } from './blocks/banner/vanilla_banner_page';
import type { BlockProps } from './blocks/block';
import { family } from './blocks/family';
import styles from './layouts.module.css';

// Banners open most pages, so their code loads at once. The code of all other blocks loads together
// with the page's data.
const blocks = family(() => import('./blocks/block_chunk'));
/**
 * Serves the two closing forms of the home page as well as the html_api and wedding_inquiry
 * layouts. Importing form_chunk statically from a module that loads at the start would pull its
 * code in there and undo the split. Like blocks, this constant must stand above the map, whose
 * entries call it while the module is being evaluated.
 */
const forms = family(() => import('./blocks/forms/form_chunk'), { rare: true });

/** Replaces all blocks if the shop answers with styles that shoppers wore. */
export const SocialPage = blocks<{ data: SoacialData; pageName: string }>(
  ({ SocialPLpLyout }, props) => <SocialPLpLyout {...props} blockIndex={0} />,
);

/** The last blocks of the home page. */
export const StoreEvent = forms<object>(({ StoreEventForm }) => <StoreEventForm />);
/**
 * Made once at module level, as are the components in the map. If it were made during a render,
 * React would take it for a new component type each time and mount the form again, losing what was
 * typed. The home page passes the shop's total_cards as rowIndex, or 2 if there is none.
 */
export const Newsletter = forms<{ rowIndex: number }>(({ InsiderLowerWidget }, props) => (
  <InsiderLowerWidget {...props} />
));

/** The component for each layout name that the shop sends. */
const layouts = new Map<string, ComponentType<BlockProps>>([
  ['banner_carousel', BannerCarouselPage],
  ['banner_cards', BannerCards],
  ['designer_banner', DesignerBannerPage],
  ['vanilla_banner', (props) => <VanillaBannerPage {...props} columnIndex={1} />],
  ['multi_vanilla_banner', MultiVanillaBanner],
  [
    'plp_social_block',
    blocks(({ SocialPLpLyout }, { pageName }) => (
      <SocialPLpLyout blockIndex={0} pageName={pageName} />
    )),
  ],
  ['2x_blocks', blocks(({ GridBlock }, props) => <GridBlock {...props} />)],
  ['2x_blocks_bg', blocks(({ GridBlock }, props) => <GridBlock {...props} noSubHeading />)],
  ['2x_blocks_bar', blocks(({ GridBlock }, props) => <GridBlock {...props} textUnderImage />)],
  [
    '2x_blocks_centre',
    blocks(({ GridBlock }, props) => <GridBlock {...props} textUnderImage centreText />),
  ],
  [
    '2x_blocks_rect',
    blocks(({ GridBlock }, props) => <GridBlock {...props} textUnderImage centreText rectSize />),
  ],
  ['blocks_with_banner_enclosure', blocks(({ BlockBanner }, props) => <BlockBanner {...props} />)],
  ['1xbanner_x2blocks', blocks(({ BlockBanner }, props) => <BlockBanner {...props} />)],
  ['4x_squares', blocks(({ FourSquareBlock }, props) => <FourSquareBlock {...props} />)],
  ['3x2_bullet_blocks', blocks(({ BulletBlocks }, props) => <BulletBlocks {...props} />)],
  ['2_2x2_blocks', blocks(({ Two2x2Block }, props) => <Two2x2Block {...props} />)],
  ['five_blocks', blocks(({ FiveBlocksPage }, props) => <FiveBlocksPage {...props} />)],
  ['two_blocks', blocks(({ TwoBlocksPage }, props) => <TwoBlocksPage {...props} />)],
  ['block_slider', blocks(({ BlockSlider }, props) => <BlockSlider {...props} />)],
  [
    'block_slider_bg',
    blocks(({ BlockSlider }, props) => <BlockSlider {...props} withBackground />),
  ],
  ['trends', blocks(({ TrendsListing }, props) => <TrendsListing {...props} />)],
  ['trends_bg', blocks(({ TrendsListing }, props) => <TrendsListing {...props} withBackground />)],
  ['decor_block', blocks(({ TrendsListing }, props) => <TrendsListing {...props} decorStyle />)],
  [
    'social_data',
    blocks(({ TrendsListing }, props) => <TrendsListing {...props} withBackground socialText />),
  ],
  ['celebrity_block', blocks(({ CelebBlock }, props) => <CelebBlock {...props} />)],
  [
    'celebrity_block_bg',
    blocks(({ CelebBlock }, props) => <CelebBlock {...props} withBackground />),
  ],
  ['entity_showcase', blocks(({ SliderPage }, props) => <SliderPage {...props} />)],
  ['1fix_slider', blocks(({ OneCategorySlider }, props) => <OneCategorySlider {...props} />)],
  [
    '1fix_slider_autoData',
    blocks(({ OneCategorySlider }, props) => <OneCategorySlider {...props} autoData />),
  ],
  [
    '2x_slider_arrow',
    blocks(({ TwoXSliderArrow }, props) => <TwoXSliderArrow {...props} arrows />),
  ],
  ['2x_slider_dot', blocks(({ TwoXSliderArrow }, props) => <TwoXSliderArrow {...props} />)],
  ['plain_image_centre', blocks(({ PlainImageCenter }, props) => <PlainImageCenter {...props} />)],
  [
    'latest_products_slider_bg',
    blocks(({ HoriProductListing }, props) => <HoriProductListing {...props} headerWithViewAll />),
  ],
  [
    'popular_products_slider_bg',
    blocks(({ HoriProductListing }, props) => (
      <HoriProductListing {...props} headerWithViewAll withChips />
    )),
  ],
  [
    'products_slider_bg',
    blocks(({ HoriProductListing }, props) => <HoriProductListing {...props} tinted />),
  ],
  ['products_slider', blocks(({ HoriProductListing }, props) => <HoriProductListing {...props} />)],
  ['html_api', forms(({ HTMLLayout }, props) => <HTMLLayout {...props} />)],
  ['wedding_inquiry', forms(({ FormBlockPage }, props) => <FormBlockPage {...props} />)],
  ['magazine_slider', blocks(({ MagzineWidget }, props) => <MagzineWidget {...props} />)],
  ['blog_slider', blocks(({ BlogLayout }, props) => <BlogLayout {...props} />)],
  ['feed_scroll_no', blocks(({ FeedScrollLayout }, props) => <FeedScrollLayout {...props} />)],
  [
    'trustpilot_review_slider',
    blocks(({ TrustpilotReviewWidget }, { card, blockIndex }) => (
      <TrustpilotReviewWidget rowNumber={blockIndex} title={card.banner_title} />
    )),
  ],
  ['timer_v1', blocks(({ LuxurySale }, { card }) => <LuxurySale card={card} />)],
  ['timer_v2', blocks(({ FestivalSale }, { card }) => <FestivalSale card={card} />)],
]);

/**
 * The name must match a key exactly, including case: "trends" is found, "Trends" is not. One match
 * among the cards is enough for LandingProv to treat the page as filled.
 */
export const hasLayout = ({ layout = '' }: CardLayout): boolean => layouts.has(layout);

/** One block of a page. Draws nothing for a layout that this version of the app doesn't know. */
export const LayoutWidget = memo(function LayoutWidget(props: BlockProps) {
  // The map is built once, so the same layout name gives the same component on each render, and
  // the block keeps its state.
  const Layout = layouts.get(props.card.layout ?? '');
  // This comes before Guarded, so an unknown layout leaves no empty place on the page. The rows
  // were numbered earlier, though, so it still uses up a number: in the rows A, unknown, B the
  // last one has blockIndex 2.
  if (!Layout) return null;
  return (
    <Guarded>
      <Layout {...props} />
    </Guarded>
  );
});

/** If something inside fails, it is left out and the rest of the page still shows. */
export function Guarded({ children }: { children: ReactNode }) {
  // The order of the layers matters. Suspense is innermost, so while the code of one block is
  // loading, only that block shows the waiting box and its neighbours stay visible. ErrorGuard is
  // outermost, so it also covers code that fails to load, and the place around the block goes
  // together with the block. The error is still recorded, as the shopper sees no sign of it.
  return (
    <ErrorGuard onError={(error) => crashlytics.recordError(error)}>
      <div className={styles.place}>
        <Suspense fallback={<div className={styles.waiting} />}>{children}</Suspense>
      </div>
    </ErrorGuard>
  );
}
