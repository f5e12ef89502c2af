import type { CuratePdpSingle } from '@/shop/product/rails/curates_pdp_model';
import type { ModelList } from '@/shop/product/model_list';
import type { ProductData } from '@/shop/product/product_data';
import { ProductDetailProvider } from '@/shop/product/product_detail_provider';
import { ProductRailsProvider } from '@/shop/product/rails/product_rails_provider';
import {
  similarVEMRAExclusiveProductsAlgolia,
  type SimilarProducts,
} from '@/shop/listing/similar_products';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { track } from '@/shop/tracking/track';
import { parseDecimal } from '@/shop/country/prices';
import { deployment } from '@/platform/deployment';
import type { PDPProvider } from '../pdp_provider';

const FEWEST_SIMILAR = 3;
const FEWEST_RECENT = 4;
const MOST_RECENT = 11;

/** The products for the rails below a product. A request that fails gives an empty list. */
export class PDPBottomProducts {
  private similar: Promise<ModelList[]> | undefined;
  private similarAndFaster: Promise<SimilarProducts> | undefined;
  private inOneDay: ModelList[] = [];

  constructor(private readonly provider: PDPProvider) {}

  /** Whether the visual search has recommendations for products of this category. */
  get getSubcatVisenze(): boolean {
    return this.isListed('visenze_subCat');
  }

  async getBougthTogetherProducts(): Promise<ModelList[]> {
    if (!this.getSubcatVisenze) return ProductRailsProvider.buyTogether(this.productId);
    return this.reported(
      'Best Paired With',
      await ProductRailsProvider.buyTogetherVisenze(this.productId),
    );
  }

  async shopTheLookProducts(): Promise<ModelList[]> {
    return this.reported(
      'Shop The Look',
      await ProductRailsProvider.shopTheLookProducts(this.productId),
    );
  }

  /** Loaded once, because a rail and the button above the pictures show the same products. */
  async getSimilarProducts(): Promise<ModelList[]> {
    this.similar ??= this.findSimilar();
    const similar = await this.similar;
    // An empty list may be due to a failure, so the next call tries again.
    if (similar.length === 0) this.similar = this.similarAndFaster = undefined;
    return similar;
  }

  /** Empty if there are too few similar products. */
  async getFasterDeliveryStyles(): Promise<ModelList[]> {
    const { similar, faster } = await this.getSimilarFasterDeliveryStyles();
    return similar.length < FEWEST_SIMILAR ? [] : faster;
  }

  getCuratesViewed(): Promise<CuratePdpSingle[]> {
    const { categoryId = 0, rootCategoryId = 0, subCategoryId = 0 } = this.product;
    return ProductRailsProvider.curatesViewed(categoryId, rootCategoryId, subCategoryId);
  }

  async getCustomerViewed(): Promise<ModelList[]> {
    const { id } = this.product;
    return id === undefined ? [] : this.others(await ProductRailsProvider.customerViewed(id));
  }

  async getRecentViewed(): Promise<ModelList[]> {
    const { data } = await ProductDetailProvider.recentlyViewed();
    const recent = data?.list?.slice(0, MOST_RECENT) ?? [];
    return recent.length < FEWEST_RECENT ? [] : this.others(recent);
  }

  /** Products of the same category that are sent within a day. Once found, they are kept. */
  async getShippingin24Hours(): Promise<ModelList[]> {
    if (this.inOneDay.length === 0) {
      const { getShippingin24Hours } = await import('./ships_in_24_hours');
      this.inOneDay = this.others(await getShippingin24Hours(this.product.categoryId ?? 0));
    }
    return this.inOneDay;
  }

  private get product(): ProductData {
    return this.provider.productDetail?.data ?? ({} as ProductData);
  }

  private get productId(): number {
    return this.product.id ?? 0;
  }

  /** Some lists contain the product of this page, which is left out. */
  private others(products: ModelList[]): ModelList[] {
    return products.filter(({ id }) => id !== this.productId);
  }

  private isListed(key: 'visenze_subCat' | 'visenze_similar'): boolean {
    if (!deployment.visualSearchRailKey) return false;
    const categories = remoteConfigGlobal.getString(key).replaceAll(' ', '').split(',');
    return categories.includes(String(this.product.categoryId));
  }

  private async findSimilar(): Promise<ModelList[]> {
    if (this.getSubcatVisenze || this.isListed('visenze_similar')) {
      const found = await ProductRailsProvider.similarProducts(this.productId);
      const similar = this.others(this.reported('Similar Products', found));
      if (similar.length > 0) return similar;
    }
    return (await this.getSimilarFasterDeliveryStyles()).similar;
  }

  /** Products of the same category at about the same price. */
  private getSimilarFasterDeliveryStyles(): Promise<SimilarProducts> {
    const { categoryId = 0, inrYouPay = '0.0' } = this.product;
    const price = parseDecimal(inrYouPay);
    const band = (price * 25) / 100;
    this.similarAndFaster ??= similarVEMRAExclusiveProductsAlgolia(
      categoryId,
      band,
      price,
      this.productId,
    );
    return this.similarAndFaster;
  }

  private reported(
    rail: 'Shop The Look' | 'Similar Products' | 'Best Paired With',
    found: ModelList[],
  ): ModelList[] {
    const result = found.length > 0 ? 'Result Loaded' : 'No Results';
    track(`${rail} API Called`, 'Product Page', result, {
      product_id: this.productId,
      subCat: String(this.product.categoryId ?? null),
    });
    return found;
  }
}
