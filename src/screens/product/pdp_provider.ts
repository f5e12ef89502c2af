import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import { FAILURE_TEXT, type Answer } from '@/core/state/failure_texts';
import { ProductDetailProvider } from '@/shop/product/product_detail_provider';
import { ScreenLoad } from '@/core/state/screen_load';
import { afterFrame } from '@/core/utils/after_frame';
import type { PDPPromo } from './offers/pdp_promo';

export const REMOVED = 'Unfortunately,\nthe item you are seeking is\ncurrently unavailable';

/** The shop's error code for a product that doesn't exist; trying again is of no use. */
export const GONE = 1701;

/** The product of a page. Until it has loaded, the page shows what the tapped card knows. */
export class PDPProvider extends ScreenLoad<ProductItemDetailModel> {
  constructor(
    url: string,
    attachQueryId: boolean,
    /** The product's coupons, which load together with the product. */
    promo: PDPPromo,
    /** What the tapped card knows of the product. */
    readonly preModel?: ProductItemDetailModel,
  ) {
    super(() => {
      void promo.getPromoData();
      return loadProduct(url, attachQueryId);
    });
  }

  get productDetail(): ProductItemDetailModel | undefined {
    return this.answer ?? this.preModel;
  }
}

async function loadProduct(
  url: string,
  attachQueryId: boolean,
): Promise<ProductItemDetailModel & Answer> {
  // The page is drawn first; preparing the requests would delay that.
  await afterFrame();
  const detail = await ProductDetailProvider.getPDPDetails(attachQueryId, url);
  return { ...detail, errorState: undefined, ...problemOf(detail) };
}

/** What the shopper reads instead of the product; technical messages aren't shown to her. */
function problemOf({ data, error, errorState, code }: ProductItemDetailModel & Answer): Answer {
  if (data?.isDeleted) return { error: REMOVED };
  if (code === GONE) return { error: "Product Doesn't Exists or is Inactive" };
  if (errorState === 'offline') return { error, errorState };
  return { error: error === undefined && data ? undefined : FAILURE_TEXT };
}
