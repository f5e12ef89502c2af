import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import type { SizeGuideProps } from '@/shop/navigation/pages';
import { DataState } from '@/core/state/data_state';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { QuickPrices } from '@/shop/product/sizes/quick_prices';
import { isSizeSoldOut, sizeNamed } from '@/shop/product/sizes/sizes';
import { SizeChart } from '../size_guide/size_chart';
import type { PDPProvider } from '../pdp_provider';

const SHAKE_TIME = 500;

/** The live prices and stock of a product, and the size that the shopper has chosen. */
export class PDPSizeSelection extends QuickPrices {
  /** The sizes are asked for in a sheet above the page. */
  popupOpen = false;
  isShaking = false;
  readonly sizeChart = new SizeChart(() => this.provider.productDetail?.data);
  /** How often a size was chosen that takes long to make. */
  fasterDeliveryHits = 0;
  private chosen: number | undefined;
  private rest: ReturnType<typeof setTimeout> | undefined;

  constructor(
    productId: number | undefined,
    private readonly provider: PDPProvider,
  ) {
    super(productId);
  }

  /** Where the newest prices can't be had, the product's own stand in. */
  get quickPrices(): ProductItemDetailModel | undefined {
    return this.answer ?? this.provider.productDetail;
  }

  get quickPricesLoading(): boolean {
    return this.state === DataState.uninitialized || this.state === DataState.initialFetching;
  }

  /** Some products are sold no more, or not where the shopper is. */
  get isOffered(): boolean {
    const { isActive, isCurrentCountryProduct } = this.quickPrices?.data ?? {};
    return isActive !== false && isCurrentCountryProduct !== false;
  }

  get isSoldOut(): boolean {
    const { sizes, inStock } = this.quickPrices?.data ?? {};
    return inStock === false || (sizes !== undefined && sizes.every(isSizeSoldOut));
  }

  get sizes(): readonly ProductSize[] {
    return this.quickPrices?.data?.sizes ?? [];
  }

  /** Found anew among the newest sizes: it has its own price of today, or is no longer there. */
  get selectedSize(): ProductSize | undefined {
    const { sizes, chosen } = this;
    const size = sizes.length === 1 ? sizes[0] : sizes.find(({ id }) => id === chosen);
    return size && !isSizeSoldOut(size) ? size : undefined;
  }

  /** What the size guide shows by now: the newest sizes know what is left and what they cost. */
  get sizeGuide(): SizeGuideProps {
    return {
      product: { ...this.provider.productDetail!.data!, sizes: [...this.sizes] },
      prices: this,
      chart: this.sizeChart.answer?.data,
      sizeId: this.selectedSize?.id,
    };
  }

  /** Another page has brought the choice along. */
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

  /** Takes the id or the name of a size; one that isn't offered changes nothing. */
  selectSizeViaSizeFinder(found: number | string): void {
    const { sizes } = this;
    const size =
      typeof found === 'string' ? sizeNamed(sizes, found) : sizes.find(({ id }) => id === found);
    if (size) this.choose(size);
  }

  /** Asks for a size where the shopper sees them, and always comes to rest. */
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

  private choose(size: ProductSize): void {
    this.chosen = size.id;
    if (size.needFasterDeliveryStylesFlag) this.fasterDeliveryHits += 1;
    this.notifyListeners();
  }

  private shake(isOn: boolean): void {
    this.isShaking = isOn;
    this.notifyListeners();
  }
}
