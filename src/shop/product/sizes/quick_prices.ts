import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { ScreenLoad } from '@/core/state/screen_load';
import { afterFrame } from '@/core/utils/after_frame';
import { ProductDetailProvider } from '../product_detail_provider';
import type { ProductItemDetailModel } from '../product_item_detail_model';

/** The sizes in which a product can be had right now, with their prices. */
export class QuickPrices extends ScreenLoad<ProductItemDetailModel> {
  constructor(productId: number | undefined) {
    super(async () => {
      if (productId === undefined) return { error: FAILURE_TEXT };
      await afterFrame();
      const answer = await ProductDetailProvider.getPDPQuickPrices(productId);
      // Without a list of sizes there would be nothing to choose; an empty one means "Sold Out".
      return answer.data?.sizes ? answer : { error: FAILURE_TEXT, ...answer };
    });
  }
}
