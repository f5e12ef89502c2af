import { Component, memo, Suspense, type ComponentType, type ReactNode } from 'react';
import type { SoacialData } from '@/core/models/landing_model';
import { crashlytics } from '@/platform/crashlytics';
import { BannerCards } from './blocks/banner/banner_cards';
import { BannerCarouselPage } from './blocks/banner/banner_carousel_page';
import { DesignerBannerPage } from './blocks/banner/designer_banner_page';
import { MultiVanillaBanner, VanillaBannerPage } from './blocks/banner/vanilla_banner_page';
import type { BlockProps } from './blocks/block';
import { family } from './blocks/family';
import styles from './layouts.module.css';

// Banners open most pages; everything else arrives while the page's data is on its way.
const grid = family(() => import('./blocks/grid'));
const composite = family(() => import('./blocks/composite'));
const sliders = family(() => import('./blocks/sliders'));
const imageSliders = family(() => import('./blocks/image_sliders'));
const forms = family(() => import('./blocks/forms'));
const magazine = family(() => import('./blocks/magazine'));
const reviews = family(() => import('./blocks/reviews/trustpilot_review'));
const timer = family(() => import('./blocks/timer/sale_boxes'));
const social = family(() => import('./blocks/social/social_plp_layout'));

/** Takes the place of all blocks where the server answers with styles. */
export const SocialPage = social<{ data: SoacialData; pageName: string }>(
  ({ SocialPLpLyout }, props) => <SocialPLpLyout {...props} blockIndex={0} />,
);

/** The end of the home page. */
export const StoreEvent = forms<object>(({ StoreEventForm }) => <StoreEventForm />);
export const Newsletter = forms<{ rowIndex: number }>(({ InsiderLowerWidget }, props) => (
  <InsiderLowerWidget {...props} />
));

/** The block for each layout key of the server. */
const layouts = new Map<string, ComponentType<BlockProps>>([
  ['banner_carousel', BannerCarouselPage],
  ['banner_cards', BannerCards],
  ['designer_banner', DesignerBannerPage],
  ['vanilla_banner', (props) => <VanillaBannerPage {...props} columnIndex={1} />],
  ['multi_vanilla_banner', MultiVanillaBanner],
  [
    'plp_social_block',
    social(({ SocialPLpLyout }, { pageName }) => (
      <SocialPLpLyout blockIndex={0} pageName={pageName} />
    )),
  ],
  ['2x_blocks', grid(({ GridBlock }, props) => <GridBlock {...props} />)],
  ['2x_blocks_bg', grid(({ GridBlock }, props) => <GridBlock {...props} noSubHeading />)],
  ['2x_blocks_bar', grid(({ GridBlock }, props) => <GridBlock {...props} textUnderImage />)],
  [
    '2x_blocks_centre',
    grid(({ GridBlock }, props) => <GridBlock {...props} textUnderImage centreText />),
  ],
  [
    '2x_blocks_rect',
    grid(({ GridBlock }, props) => <GridBlock {...props} textUnderImage centreText rectSize />),
  ],
  ['blocks_with_banner_enclosure', grid(({ BlockBanner }, props) => <BlockBanner {...props} />)],
  ['1xbanner_x2blocks', grid(({ BlockBanner }, props) => <BlockBanner {...props} />)],
  ['4x_squares', grid(({ FourSquareBlock }, props) => <FourSquareBlock {...props} />)],
  ['3x2_bullet_blocks', grid(({ BulletBlocks }, props) => <BulletBlocks {...props} />)],
  ['2_2x2_blocks', composite(({ Two2x2Block }, props) => <Two2x2Block {...props} />)],
  ['five_blocks', composite(({ FiveBlocksPage }, props) => <FiveBlocksPage {...props} />)],
  ['two_blocks', composite(({ TwoBlocksPage }, props) => <TwoBlocksPage {...props} />)],
  ['block_slider', sliders(({ BlockSlider }, props) => <BlockSlider {...props} />)],
  [
    'block_slider_bg',
    sliders(({ BlockSlider }, props) => <BlockSlider {...props} withBackground />),
  ],
  ['trends', sliders(({ TrendsListing }, props) => <TrendsListing {...props} />)],
  ['trends_bg', sliders(({ TrendsListing }, props) => <TrendsListing {...props} withBackground />)],
  ['decor_block', sliders(({ TrendsListing }, props) => <TrendsListing {...props} decorStyle />)],
  [
    'social_data',
    sliders(({ TrendsListing }, props) => <TrendsListing {...props} withBackground socialText />),
  ],
  ['celebrity_block', sliders(({ CelebBlock }, props) => <CelebBlock {...props} />)],
  [
    'celebrity_block_bg',
    sliders(({ CelebBlock }, props) => <CelebBlock {...props} withBackground />),
  ],
  ['entity_showcase', imageSliders(({ SliderPage }, props) => <SliderPage {...props} />)],
  ['1fix_slider', imageSliders(({ OneCategorySlider }, props) => <OneCategorySlider {...props} />)],
  [
    '1fix_slider_autoData',
    imageSliders(({ OneCategorySlider }, props) => <OneCategorySlider {...props} autoData />),
  ],
  [
    '2x_slider_arrow',
    imageSliders(({ TwoXSliderArrow }, props) => <TwoXSliderArrow {...props} arrows />),
  ],
  ['2x_slider_dot', imageSliders(({ TwoXSliderArrow }, props) => <TwoXSliderArrow {...props} />)],
  [
    'plain_image_centre',
    imageSliders(({ PlainImageCenter }, props) => <PlainImageCenter {...props} />),
  ],
  ['html_api', forms(({ HTMLLayout }, props) => <HTMLLayout {...props} />)],
  ['wedding_inquiry', forms(({ FormBlockPage }, props) => <FormBlockPage {...props} />)],
  ['magazine_slider', magazine(({ MagzineWidget }, props) => <MagzineWidget {...props} />)],
  ['blog_slider', magazine(({ BlogLayout }, props) => <BlogLayout {...props} />)],
  ['feed_scroll_no', magazine(({ FeedScrollLayout }, props) => <FeedScrollLayout {...props} />)],
  [
    'trustpilot_review_slider',
    reviews(({ TrustpilotReviewWidget }, { card, blockIndex }) => (
      <TrustpilotReviewWidget rowNumber={blockIndex} title={card.banner_title} />
    )),
  ],
  ['timer_v1', timer(({ LuxurySale }, { card }) => <LuxurySale card={card} />)],
  ['timer_v2', timer(({ FestivalSale }, { card }) => <FestivalSale card={card} />)],
]);

/** One block of a page. A key that this version doesn't know takes no room. */
export const LayoutWidget = memo(function LayoutWidget(props: BlockProps) {
  const Layout = layouts.get(props.card.layout ?? '');
  if (!Layout) return null;
  return (
    <Guarded>
      <Layout {...props} />
    </Guarded>
  );
});

/** What fails inside draws nothing and leaves the rest of the page alone. */
export function Guarded({ children }: { children: ReactNode }) {
  return (
    <BlockGuard>
      <div className={styles.place}>
        <Suspense fallback={<div className={styles.waiting} />}>{children}</Suspense>
      </div>
    </BlockGuard>
  );
}

class BlockGuard extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown): void {
    crashlytics.recordError(error);
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
