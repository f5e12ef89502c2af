import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import type { ProductData } from '@/shop/product/product_data';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import type { SizeGuideProps } from '@/shop/navigation/pages';
import { DataState } from '@/core/state/data_state';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { QuickPrices } from '@/shop/product/sizes/quick_prices';
import { isSoldOut, sizeNamed } from '@/shop/product/sizes/sizes';
import { SizeChart } from '../size_guide/size_chart';
import type { PDPProvider } from '../pdp_provider';

const SHAKE_TIME = 500;

type Price = Partial<Pick<ProductData, 'displayYouPay' | 'displayMrp' | 'discountPercentage'>>;

/** The live prices of a product, and the size that the shopper has chosen. */
export class PDPSizeSelection extends QuickPrices {
  /** The sizes are also shown in a sheet above the page. */
  popupOpen = false;
  isShaking = false;
  readonly sizeChart = new SizeChart(() => this.provider.productDetail?.data);
  /** How often the shopper has chosen a size that takes long to make. */
  fasterDeliveryHits = 0;
  private chosen: number | undefined;
  private rest: ReturnType<typeof setTimeout> | undefined;

  constructor(
    productId: number | undefined,
    private readonly provider: PDPProvider,
  ) {
    super(productId);
    // If the latest prices can't be loaded, the product's own take their place once they are there.
    provider.addListener(() => this.notifyListeners());
  }

  /** If the latest prices can't be loaded, those that came with the product are used. */
  get quickPrices(): ProductItemDetailModel | undefined {
    return this.answer ?? this.provider.productDetail;
  }

  /** True until there are prices: the latest, or else those that came with the product. */
  get quickPricesLoading(): boolean {
    const { state, quickPrices } = this;
    return !quickPrices || state === DataState.uninitialized || state === DataState.initialFetching;
  }

  /** False for products that are no longer sold, or not in the shopper's country. */
  get isOffered(): boolean {
    const { isActive, isCurrentCountryProduct } = this.quickPrices?.data ?? {};
    return isActive !== false && isCurrentCountryProduct !== false;
  }

  get isSoldOut(): boolean {
    return isSoldOut(this.quickPrices?.data ?? {});
  }

  get sizes(): readonly ProductSize[] {
    return this.quickPrices?.data?.sizes ?? [];
  }

  /** Looked up in the latest sizes: its price may have changed, or the size may be gone. */
  get selectedSize(): ProductSize | undefined {
    const { sizes, chosen } = this;
    return sizes.length === 1 ? sizes[0] : sizes.find(({ id }) => id === chosen);
  }

  /** What the chosen size costs, or else the product. The tapped card fills in what is missing. */
  get price(): Price {
    const { selectedSize, answer, provider } = this;
    const sources = [selectedSize, answer?.data, provider.preModel?.data, provider.answer?.data];
    const known = <K extends keyof Price>(key: K): Price[K] =>
      sources.find((source) => source?.[key] !== undefined)?.[key];
    return {
      displayYouPay: known('displayYouPay'),
      displayMrp: known('displayMrp'),
      discountPercentage: known('discountPercentage'),
    };
  }

  /** The props for the size guide, with the latest sizes and prices. */
  get sizeGuide(): SizeGuideProps {
    return {
      product: { ...this.provider.productDetail!.data!, sizes: [...this.sizes] },
      prices: this,
      chart: this.sizeChart.answer?.data,
      sizeId: this.selectedSize?.id,
    };
  }

  /** Selects the size that was chosen on another page. */
  selectById(sizeId: number | undefined): void {
    const size = this.sizes.find(({ id }) => id === sizeId);
    if (size) this.selectSizes(size, true);
  }

  selectSizes(size: ProductSize, fromSizeChart = false): void {
    const { productDetail } = this.provider;
    const sizeGuideData = this.sizeChart.answer?.data;
    PdpTracking.productSizeClicked(productDetail, size, fromSizeChart, { sizeGuideData });
    this.choose(size);
  }

  /** Selects a size by its id or name; does nothing if it isn't on offer. */
  selectSizeViaSizeFinder(found: number | string): void {
    const { sizes } = this;
    const size =
      typeof found === 'string' ? sizeNamed(sizes, found) : sizes.find(({ id }) => id === found);
    if (size) this.choose(size);
  }

  /** Shakes the sizes where the shopper sees them, and stops after a while in any case. */
  shakeSizes(): void {
    clearTimeout(this.rest);
    this.shake(true);
    this.rest = setTimeout(() => this.shake(false), SHAKE_TIME);
  }

  setPopupOpen(isOpen: boolean): void {
    this.popupOpen = isOpen;
    this.notifyListeners();
  }

  override dispose(): void {
    clearTimeout(this.rest);
    this.sizeChart.dispose();
    super.dispose();
  }

  protected override adopt(answer: ProductItemDetailModel): void {
    super.adopt(answer);
    const [only, ...others] = this.sizes;
    if (only && others.length === 0 && only.id !== this.chosen) this.choose(only);
    this.retrySizeChart();
  }

  private choose(size: ProductSize): void {
    this.chosen = size.id;
    if (size.needFasterDeliveryStylesFlag) this.fasterDeliveryHits += 1;
    this.retrySizeChart();
    this.notifyListeners();
  }

  /** If the shop has refused the chart, there is none. */
  private retrySizeChart(): void {
    const { state, errorState, load } = this.sizeChart;
    if (state === DataState.error && errorState !== 'refused') void load();
  }

  private shake(isOn: boolean): void {
    this.isShaking = isOn;
    this.notifyListeners();
  }
}
