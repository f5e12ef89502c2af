/*
 * Holds the coupons of one product and notifies its listeners when they arrive. PDPProvider starts
 * getPromoData with each load of the product; the banner and the price chips listen.
 */
import type { PromoCollection } from '@/shop/product/product_side_records';
import { ProductDetailProvider } from '@/shop/product/product_detail_provider';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { afterFrame } from '@/core/utils/after_frame';

/** The coupons that can be used for a product. */
export class PDPPromo extends ChangeNotifier {
  coupons: readonly PromoCollection[] = [];

  constructor(private readonly productId: number | undefined) {
    super();
  }

  async getPromoData(): Promise<void> {
    if (this.productId === undefined) return;
    await afterFrame();
    const answer = await ProductDetailProvider.getPDPCoupons(this.productId);
    // An answer without a collection counts as no coupons. Those lacking a code or message are
    // dropped here because their card would stay blank: three coupons, one without a code, are
    // counted as two.
    const offers = answer.data?.promoCollection ?? [];
    this.coupons = offers.filter(({ code, message }) => code && message);
    this.notifyListeners();
  }
}
