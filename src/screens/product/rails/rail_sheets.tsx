/*
 * Opens sheets that each show a single rail of products, for three buttons of the product page.
 * Each opener reports the click and passes on a title and a function that finds the products; the
 * sheet calls that function when it loads, then shows the rail or a message. The searches go
 * through the page's own rails model, so results that it keeps are used again.
 */
import type { ModelList } from '@/shop/product/model_list';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { ScreenLoad } from '@/core/state/screen_load';
import { useOwnModel } from '@/core/state/use_model';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { track } from '@/shop/tracking/track';
import { toCapitalized } from '@/core/utils/texts';
import { useScreenLoad } from '@/screens/frame/screen_body';
import { VemraBannerTitle } from './vemra_banner_title';
import { Loader } from '@/core/widgets/loader';
import { SheetFrame } from '@/core/popups/sheet_frame';
import { productRail, type ProductRail } from './pdp_rails';
import { shipsIn24Hours } from './ships_in_24_hours';
import type { PdpModels } from '../pdp_models';
import styles from './rail_sheets.module.css';
import { VemraYouMayLikeList } from './vemra_you_may_like_list';

export function similarbuttonClicked(context: PageContext, { rails }: PdpModels): void {
  track('View Similar Button Clicked', 'Product Page', '');
  // The title has to match that of the rail on the page: both can hold the same product objects,
  // and `productRail` writes the title into them. It also selects the tracker of the cards.
  open(context, {
    title: 'Similar Products',
    // Products that the page's rail has already found come without a new request. An empty result
    // is not kept, so opening the sheet again searches again.
    find: () => rails.products.getSimilarProducts(),
    none: 'No Items Found',
  });
}

export function shopTheLookBottomSheet(context: PageContext, { rails, provider }: PdpModels): void {
  const { id } = provider.productDetail?.data ?? {};
  track('Shop The Look Button Clicked', 'Product Page', String(id));
  open(context, { title: 'Shop The Look', find: () => rails.products.shopTheLookProducts() });
}

const IN_24_HOURS = 'Ships in 24 Hours';

export function shipin24Hours(context: PageContext, models: PdpModels, label?: string): void {
  const { provider, rails } = models;
  const { productDetail } = provider;
  const { categoryId = 0 } = productDetail?.data ?? {};
  const place = { section_name: 'Drawer' };
  const event = 'Ships in 24 Hours Intervention Clicked';
  PdpTracking.commonProductCall(productDetail, event, label, place);
  open(context, {
    title: IN_24_HOURS,
    find: () => rails.products.getShippingin24Hours(),
    viewAll() {
      PdpTracking.commonProductCall(productDetail, 'View All Clicked', IN_24_HOURS, place);
      // The search behind the sheet builds its address with the same function and the same
      // fallback to category 0, so both ask for the same category.
      const url = shipsIn24Hours(categoryId);
      void routePushTo(context, PLPDesignView({ name: IN_24_HOURS, url }));
    },
  });
}

interface RailSheetProps {
  title: string;
  find: () => Promise<ModelList[]>;
  /** The message if there are no products. */
  none?: string;
  /**
   * Called after the sheet has closed. Without it the sheet has no VIEW ALL button.
   */
  viewAll?: () => void;
}

function open(context: PageContext, props: RailSheetProps): void {
  context.navigator.showPopup(() => <RailSheet {...props} />, props.title);
}

interface Answer {
  rail?: ProductRail;
  error?: string;
}

/** A sheet with a single rail. */
function RailSheet({ title, find, none, viewAll }: RailSheetProps) {
  // This is the context of the sheet itself, needed to close it; `viewAll` navigates with the one
  // its opener was given.
  const sheet = usePageContext();
  const load = useOwnModel(
    () =>
      new ScreenLoad<Answer>(async () => {
        const products = await find();
        // The sheet gets a rail object of its own, whose `slid` starts at 0, so scrolling here
        // leaves the position of the page's rail alone.
        if (products.length > 0) return { rail: productRail(title, products) };
        // Finding nothing is an ordinary answer that carries a text, not an exception.
        return { error: none ?? `${toCapitalized(title)} is not available for this product.` };
      }),
  );
  const { answer, error } = useScreenLoad(load);
  const leave = () => {
    sheet.close();
    viewAll?.();
  };
  // The loader stays until there is a rail or an error. A message given as `none` stands alone,
  // while the default one has the title above it.
  return (
    <SheetFrame label={title} closeOutside closeByDrag>
      <div className={styles.sheet}>
        {answer?.rail ? (
          <VemraYouMayLikeList
            rail={answer.rail}
            fromBottomSheet
            action={
              viewAll && (
                <button type="button" className={styles.all} onClick={leave}>
                  VIEW ALL
                </button>
              )
            }
          />
        ) : (
          <>
            {error && !none && <VemraBannerTitle title={title} />}
            <p className={styles.waiting}>{error ?? <Loader />}</p>
          </>
        )}
      </div>
    </SheetFrame>
  );
}
