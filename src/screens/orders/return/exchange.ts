import { OTHER_PRODUCT, SAME_PRODUCT, type ExchangeSources } from '@/shop/orders/request_choices';
import { OrderLineItems } from '@/shop/orders/order_line_items';
import { firstPicture } from '@/shop/product/media_gallery';
import { ProductData } from '@/shop/product/product_data';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import { ProductDetailProvider, productIdOf } from '@/shop/product/product_detail_provider';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { customSnackBar } from '@/core/popups/toast';
import type { Problem } from '../request/show_problem';
import { hideKeyBoard } from '@/platform/keyboard';
import { deployment } from '@/platform/deployment';

const WRONG_LINK = 'Provide Correct Product Link';

/** What the shopper wants in exchange for the piece that she returns. */
export class Exchange extends ChangeNotifier {
  exchangeSource: ExchangeSources | undefined;
  /** The product that was found. Choosing another one clears the selected size. */
  product: ProductData | undefined;
  selectedSize: ProductSize | undefined;
  readonly productLink = new ValueNotifier('');

  constructor(private readonly line: OrderLineItems) {
    super();
  }

  /**
   * Chooses what to exchange for. "The same product" is only selected once it has loaded; after a
   * failure another tap loads it again.
   */
  async updateExchnageGroup(source: ExchangeSources): Promise<void> {
    this.clear();
    if (source === OTHER_PRODUCT) this.exchangeSource = source;
    else {
      const { productLink, productId = 0 } = this.line;
      const { error } = await this.find(productLink || `/${productId}`);
      if (this.product) this.exchangeSource = SAME_PRODUCT;
      else customSnackBar(error);
    }
    this.notifyListeners();
  }

  /** Loads the product whose link the shopper has pasted. */
  async submitLink(): Promise<void> {
    const link = this.productLink.value.trim();
    if (!link) return customSnackBar('Provide Product Link');
    const isProduct = link.includes(`${deployment.siteOrigin}/products`);
    if (!isProduct || productIdOf(link) === undefined) return customSnackBar(WRONG_LINK);
    hideKeyBoard();
    const { error, code } = await this.find(link);
    if (!this.product) customSnackBar(code === undefined ? error : WRONG_LINK);
    this.notifyListeners();
  }

  removeLink(): void {
    this.productLink.value = '';
    this.hold(undefined);
    this.notifyListeners();
  }

  selSizeExchnage(size: ProductSize): void {
    this.selectedSize = size;
    this.notifyListeners();
  }

  /** Clears the choice, but keeps the pasted link. */
  clear(): void {
    this.exchangeSource = undefined;
    this.hold(undefined);
    this.notifyListeners();
  }

  /** The first thing that the shopper still has to choose, if any. */
  problem(): Problem | undefined {
    const { exchangeSource, product, selectedSize } = this;
    if (!exchangeSource) return { text: 'Please select a exchange method', section: 'exchange' };
    if (!product) return { text: 'Please provide a product to exchange', section: 'product' };
    return selectedSize ? undefined : { text: 'Please select product size', section: 'size' };
  }

  /** The new product, in the form of an order line. */
  get exchangedLine(): OrderLineItems | undefined {
    const { product, selectedSize = {} } = this;
    return product && OrderLineItems.fromJson(ProductData.toOrderLineData(product, selectedSize));
  }

  private async find(url: string) {
    const answer = await whileBusy(() =>
      ProductDetailProvider.getPDPDetails(false, url, { trackRecOFF: true }),
    );
    this.hold(answer.data);
    return { error: FAILURE_TEXT, ...answer };
  }

  private hold(product: ProductData | undefined): void {
    const thumbnailImage = product?.thumbnailImage ?? firstPicture(product?.mediaGallery);
    this.product = product && { ...product, thumbnailImage };
    this.selectedSize = undefined;
  }
}
