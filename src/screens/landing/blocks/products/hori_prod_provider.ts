import type { ModelList } from '@/shop/product/model_list';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { track } from '@/shop/tracking/track';
import { getPopularStylesList, type PopularStyleConstModel } from '@/shop/landing/popular_styles';
import { crashlytics } from '@/platform/services/crashlytics';

const ALL = 0;
export const isAll = ({ id }: PopularStyleConstModel): boolean => id === ALL;

/** The chips above a row of products, and the products of the selected one. */
export class HoriProductsLandingProv extends ChangeNotifier {
  readonly chips = getPopularStylesList();
  selected = this.chips.find(isAll);
  /** The products of the selected chip; until they load, the row shows those of its block. */
  products: readonly ModelList[] | undefined;
  loading = false;

  async changeChipProducts(chip: PopularStyleConstModel): Promise<void> {
    // No products may mean that the call has failed, so a second tap asks again.
    const isEmpty = !this.loading && this.products?.length === 0;
    if (chip === this.selected && !isEmpty) return;
    const { name = '', id = ALL } = chip;
    track('Filter Clicked', 'Landing Page', `category-${name.toLowerCase()}`);
    this.selected = chip;
    if (isAll(chip)) {
      this.show(undefined);
      return;
    }
    this.loading = true;
    this.notifyListeners();
    const products = await popularStylesOf(id);
    if (chip === this.selected) this.show(products);
  }

  private show(products: readonly ModelList[] | undefined): void {
    this.products = products;
    this.loading = false;
    this.notifyListeners();
  }
}

/** The code for listings is only loaded when a chip is first tapped. */
async function popularStylesOf(category: number): Promise<ModelList[]> {
  try {
    const { ListingProvider } = await import('@/shop/listing/listing_provider');
    return await ListingProvider.homePagePopularStylesApiCall(category);
  } catch (error) {
    crashlytics.recordError(error);
    return [];
  }
}
