import type { ModelList } from '@/shop/product/model_list';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { track } from '@/shop/tracking/track';
import { getPopularStylesList, type PopularStyleConstModel } from '@/shop/landing/popular_styles';
import { crashlytics } from '@/platform/services/crashlytics';

const ALL = 0;
export const isAll = ({ id }: PopularStyleConstModel): boolean => id === ALL;

/** Which chip of a row of products was tapped last, and what it shows. */
export class HoriProductsLandingProv extends ChangeNotifier {
  readonly chips = getPopularStylesList();
  selected = this.chips.find(isAll);
  /** Of the selected chip; without them the row shows the products of its block. */
  products: readonly ModelList[] | undefined;
  loading = false;

  async changeChipProducts(chip: PopularStyleConstModel): Promise<void> {
    if (chip === this.selected) return;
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

/** The code of the listings comes when it is first needed. */
async function popularStylesOf(category: number): Promise<ModelList[]> {
  try {
    const { ListingProvider } = await import('@/shop/listing/listing_provider');
    return await ListingProvider.homePagePopularStylesApiCall(category);
  } catch (error) {
    crashlytics.recordError(error);
    return [];
  }
}
