import {
  customizationFormApi,
  getCouponsLIstPdpApi,
  productDetailApi,
  quickProductPricingApi,
  sizeCharrtApi,
} from '@/shop/backend/api_urls';
import { AppConfig } from '@/shop/config/app_config';
import { CustomizeSizeForm } from './sizes/customize_size';
import { asObject, type JsonObject } from '@/core/utils/json_record';
import { firstPicture } from './media_gallery';
import { ModelList } from './model_list';
import type { ProductData } from './product_data';
import { regional } from './product_data_node';
import { ProductItemDetailModel } from './product_item_detail_model';
import { PromoCollectionModel } from './product_side_records';
import { SizeGuideResponse } from './sizes/size_guide';
import {
  backendCall,
  dataMessage,
  errorOf,
  topMessage,
  type BackendCall,
} from '@/shop/backend/backend_call';
import { InternetConnection } from '@/core/state/connectivity';
import { FAILURE_TEXT, OFFLINE_TEXT } from '@/core/state/failure_texts';
import { addToRecentlyProductsList, getRecentlyViewedProducts } from './recently_viewed';
import { PdpTracking } from './pdp_tracking';
import { parseWhole } from '@/shop/country/prices';
import { crashlytics } from '@/platform/services/crashlytics';
import { deployment } from '@/platform/deployment';
import { currentShopper } from '@/shop/shopper/current_shopper';

interface DetailOptions {
  /**
   * True if the shopper isn't looking at the product: it is neither reported nor added to the
   * recently viewed ones.
   */
  trackRecOFF?: boolean;
}

/** Without a connection only the error is set. */
interface RecentlyViewed {
  data?: { list: ModelList[] };
  error?: string;
}

/** The calls for the product page, which shows the failures itself. */
export const ProductDetailProvider = {
  /** `attachQueryId` is true if the shopper came from her last search. */
  async getPDPDetails(
    attachQueryId: boolean,
    url: string,
    { trackRecOFF = false }: DetailOptions = {},
  ): Promise<ProductItemDetailModel> {
    const id = productIdOf(url);
    if (id === undefined) {
      crashlytics.recordError(new Error(`Unable to get pid from p_url :: ${url}`));
      return { error: FAILURE_TEXT };
    }
    const { holder } = currentShopper;
    return backendCall<ProductItemDetailModel>({
      ...quietCall('Getting Product Details : '),
      url: productDetailApi(id),
      read(envelope) {
        const model = ProductItemDetailModel.fromJson(envelope, { fromNode: true });
        if (!trackRecOFF) {
          PdpTracking.productViewed(model, attachQueryId);
          // If she has signed out by now, the list is the next person's.
          if (currentShopper.holder === holder) movingToRecentProduct(envelope, model);
        }
        return model;
      },
      fail: errorOf,
    });
  },

  /** The current price of each size. */
  getPDPQuickPrices(productId: number): Promise<ProductItemDetailModel> {
    return backendCall<ProductItemDetailModel>({
      ...quietCall('Getting Product Quick Prices : '),
      url: AppConfig.staticBaseUrl + quickProductPricingApi(productId),
      read: (envelope) => ProductItemDetailModel.fromJson(envelope),
      fail: errorOf,
    });
  },

  /** The designer's size chart for this kind of product. */
  getSizeGuide(product: ProductData): Promise<SizeGuideResponse> {
    const { categoryId = 0, parentDesignerId = 0, rootCategoryId = 0, subCategoryId = 0 } = product;
    return backendCall<SizeGuideResponse>({
      ...quietCall('Getting Size Guide : '),
      url: sizeCharrtApi(categoryId, parentDesignerId, rootCategoryId, subCategoryId),
      read: (envelope) => SizeGuideResponse.fromJson(envelope),
      fail: errorOf,
    });
  },

  /** The form for the measurements that the designer needs. */
  getCustomizeSize(productId: number): Promise<CustomizeSizeForm> {
    return backendCall<CustomizeSizeForm>({
      ...quietCall('Getting Customization Form : '),
      answerText: dataMessage,
      url: customizationFormApi(productId),
      read: (envelope) => CustomizeSizeForm.fromJson(envelope),
      fail: errorOf,
    });
  },

  /** The offers for a product, or none if the call fails. */
  getPDPCoupons(productId: number): Promise<PromoCollectionModel> {
    return backendCall<PromoCollectionModel>({
      ...quietCall('PDP coupons path : '),
      url: getCouponsLIstPdpApi(productId),
      read: (envelope) => PromoCollectionModel.fromJson(envelope),
      fail: () => ({}),
    });
  },

  /** The recently viewed products that are stored on the device, newest first. */
  async recentlyViewed(): Promise<RecentlyViewed> {
    if (!(await InternetConnection.checkInternet())) return { error: OFFLINE_TEXT };
    try {
      return { data: { list: [...getRecentlyViewedProducts()] } };
    } catch (error) {
      crashlytics.recordError(error);
      return { error: FAILURE_TEXT };
    }
  },
};

const quietCall = (label: string) =>
  ({
    label,
    quiet: true,
    recordTimeout: false,
    answerText: (envelope, status) => (status === 200 ? undefined : topMessage(envelope)),
  }) satisfies Partial<BackendCall<unknown>>;

/** The id of a product, with which its address ends. */
export function productIdOf(url: string): number | undefined {
  try {
    const { pathname } = new URL(url, deployment.siteOrigin || location.origin);
    return parseWhole(pathname.split('/').at(-1) ?? '');
  } catch {
    return undefined;
  }
}

/**
 * Adds a product to the recently viewed ones. A failure is only reported, because the product
 * itself has loaded.
 */
function movingToRecentProduct({ data }: JsonObject, { data: product }: ProductItemDetailModel) {
  try {
    const source = asObject(data);
    const card = ModelList.fromJson(source);
    addToRecentlyProductsList(
      Object.assign(card, {
        image: firstPicture(product?.mediaGallery),
        designerId: product?.designerId,
        parentDesignerId: product?.parentDesignerId,
        mrp: product?.mrp,
        youPay: product?.youPay,
        inrMrp: regional(source, 'product_price'),
        inrYouPay: regional(source, 'filter_price'),
        discountPercentage: String(product?.discountPercentage ?? 0),
      }),
    );
  } catch (error) {
    crashlytics.recordError(error);
  }
}
