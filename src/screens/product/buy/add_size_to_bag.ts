import { ModelList } from '@/shop/product/model_list';
import { ProductData } from '@/shop/product/product_data';
import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import { WishlistCartActionProv } from '@/shop/bag/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { PdpTracking } from '@/shop/product/pdp_tracking';

type Origin = Parameters<PdpTracking['productAddedToCart']>[2];

/** Tells whether the shop has agreed; only then is it reported. */
export async function addSizeToBag(
  product: ProductItemDetailModel,
  size: ProductSize,
  origin: Origin,
): Promise<boolean> {
  const line = ModelList.fromJson(ProductData.toJsonSelectedSize(product.data!, size));
  const isAdded = await appModel(WishlistCartActionProv).addRemoveProdToCart(true, line, true);
  if (isAdded) new PdpTracking().productAddedToCart(product, size, origin);
  return isAdded;
}
