import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import { FAILURE_TEXT, type Answer } from '@/core/state/failure_texts';
import { ProductDetailProvider } from '@/shop/product/product_detail_provider';
import { ScreenLoad } from '@/core/state/screen_load';
import { afterFrame } from '@/core/utils/after_frame';
import type { PDPPromo } from './offers/pdp_promo';

export const REMOVED = 'Unfortunately,\nthe item you are seeking is\ncurrently unavailable';

/** The shop's number for a product that it doesn't have: another try would find no more. */
export const GONE = 1701;

/** The product of a page. Until it is there, the page shows what the tapped card knows. */
export class PDPProvider extends ScreenLoad<ProductItemDetailModel> {
  constructor(
    url: string,
    attachQueryId: boolean,
    /** What the shopper may save, asked for along with the product. */
    promo: PDPPromo,
    private readonly preModel?: ProductItemDetailModel,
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
  // The first look at the page doesn't wait until the requests are made up.
  await afterFrame();
  const detail = await ProductDetailProvider.getPDPDetails(attachQueryId, url);
  return { ...detail, errorState: undefined, ...problemOf(detail) };
}

/** What the shopper reads in place of the product; what the services say of a fault is not for her. */
function problemOf({ data, error, errorState, code }: ProductItemDetailModel & Answer): Answer {
  if (data?.isDeleted) return { error: REMOVED };
  if (code === GONE) return { error: "Product Doesn't Exists or is Inactive" };
  if (errorState === 'offline') return { error, errorState };
  return { error: error === undefined && data ? undefined : FAILURE_TEXT };
}
