import { newPageFreshDesignerApi, plpBannerApi, popularStyleApi } from '@/shop/backend/api_urls';
import { newPageDesignerLogicsBody } from './index/index_bodies';
import { currentPlace } from '@/shop/shopper/current_place';
import { AppConfig } from '@/shop/config/app_config';
import { asList, dataOf, textForm } from '@/core/utils/json_record';
import { ListingViewModel, ListModelData } from './listing_view_model';
import { PlpCardsModel } from './plp_cards_model';
import { ModelList } from '@/shop/product/model_list';
import { backendCall, dataMessage, errorOf, topMessage } from '@/shop/backend/backend_call';
import { indexCall } from './index/index_call';
import { cachePagesGlobal } from '@/shop/backend/cache_pages';
import type { ListingRequest } from './index/algolia_search_request';
import { AlgoliaSearchResponse } from './index/algolia_search_response';
import { countryKeyCheck } from './index/index_names';
import { productToChildListingWrapper } from './index/index_products';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { afterFrame } from '@/core/utils/after_frame';
import { readEach } from '@/core/utils/read_each';
import { parseWhole } from '@/shop/country/prices';

/** The calls behind the listings: products from the hosted search index, the rest from the shop. */
export const ListingProvider = {
  /**
   * Gives the first page from the cache while it is fresh. It is loaded all the same, for the next
   * time.
   */
  async listingCacheWrapper(request: ListingRequest, url: string): Promise<ListingViewModel> {
    const fetched = ListingProvider.getListingProducts(request, url);
    return (await cachedListing(request, url)) ?? fetched;
  },

  getListingProducts(request: ListingRequest, url: string): Promise<ListingViewModel> {
    return indexCall<ListingViewModel>({
      body: request.body,
      hostKey: 'algolia_cache_url',
      read(answer) {
        const converted = AlgoliaSearchResponse.convertToVelquor(answer, request, url, {
          categoriesFirst: url.includes('designer'),
        });
        const listing = ListingViewModel.fromJson(converted);
        if (isFirstPage(request)) {
          cachePagesGlobal.cacheListingPage(storedAs(request, url), JSON.stringify(converted));
        }
        return listing;
      },
      fail: (failure) => failure,
    });
  },

  /** One page of the latest products for each designer, in the order of the ids. */
  newPageDesignerLogics(designerIds: number[], page: number): Promise<ListModelData[]> {
    return indexCall<ListModelData[]>({
      body: newPageDesignerLogicsBody(designerIds, page),
      hostKey: 'algolia_new_logics_url',
      read: ({ results }) =>
        designerIds.map((_, index) =>
          ListModelData.fromJson(productToChildListingWrapper(results[index]!)),
        ),
      fail: () => [],
    });
  },

  /** The ids of the designers with the latest products. */
  freshNewDesigns(): Promise<number[]> {
    return backendCall<number[]>({
      label: 'new-page-designers: ',
      url: newPageFreshDesignerApi(),
      recordTimeout: false,
      quiet: true,
      read: (envelope) => asList(dataOf(envelope).list).map((id) => parseWhole(textForm(id))),
      fail: () => [],
    });
  },

  popuplarStylesCall(path: string): Promise<ListingViewModel> {
    return backendCall<ListingViewModel>({
      label: 'popularStyle Api :: ',
      url: AppConfig.staticBaseUrl + path,
      answerText: (envelope, status) => (status === 200 ? dataMessage : topMessage)(envelope),
      recordTimeout: false,
      quiet: true,
      read(envelope) {
        const data = { ...dataOf(envelope), filters: null, sort: null, seo: null };
        return ListingViewModel.fromJson({ ...envelope, data });
      },
      fail: errorOf,
    });
  },

  /** The banners that stand above the listing of this path. */
  getPLPBanners(path: string): Promise<PlpCardsModel> {
    return backendCall<PlpCardsModel>({
      label: 'PLP banners check path : ',
      url: plpBannerApi(path),
      recordTimeout: false,
      quiet: true,
      read: (envelope) => PlpCardsModel.fromJson(envelope),
      fail: () => ({}),
    });
  },

  homePagePopularStylesApiCall(categoryId: number | string): Promise<ModelList[]> {
    return backendCall<ModelList[]>({
      label: 'homepage-popularStyle Api :: ',
      url: popularStyleApi(categoryId),
      recordTimeout: false,
      quiet: true,
      read: ({ data }) => readEach(asList(data, 'data'), (product) => ModelList.fromJson(product)),
      fail: () => [],
    });
  },
};

const isFirstPage = ({ body }: ListingRequest) => !body.requests[0]?.page;

/**
 * The key of a cached page. It includes what the request doesn't say: the region and the exchange
 * rate, for the page's prices, and the address, which marks the chips.
 */
const storedAs = (request: ListingRequest, url: string) =>
  JSON.stringify([countryKeyCheck('filterPrice'), currentPlace.globalCurrencyRate, url, request]);

/** The cached first page; undefined if there is none or it can't be read. */
async function cachedListing(
  request: ListingRequest,
  url: string,
): Promise<ListingViewModel | undefined> {
  if (!isFirstPage(request) || !remoteConfigGlobal.getBool('listing_cache')) return undefined;
  try {
    const stored = cachePagesGlobal.checkListingPageCache(storedAs(request, url));
    // Reading the page takes several frames on a slow phone, so the response to the tap is drawn
    // first.
    if (stored) await afterFrame();
    return stored ? ListingViewModel.fromJson(JSON.parse(stored)) : undefined;
  } catch {
    return undefined;
  }
}
