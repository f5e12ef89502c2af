import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import type { QuickPrices } from '@/shop/product/sizes/quick_prices';
import { BagCount } from '@/shop/shopper/bag_count';
import { WishlistCartActionProv } from '@/shop/bag/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { PdpTracking } from '@/shop/product/pdp_tracking';

type Origin = Parameters<typeof PdpTracking.productAddedToCart>[2];

/**
 * Adds a size to the bag and returns whether it is in there now. Only a size that the shop has
 * really added is reported. If it wasn't added it may be sold out, so `prices` are loaded again.
 */
export async function addSizeToBag(
  product: ProductItemDetailModel,
  size: ProductSize,
  prices: QuickPrices,
  origin: Origin,
): Promise<boolean> {
  const piece = { id: product.data?.id, sizeId: size.id };
  const isAdded = await appModel(WishlistCartActionProv).addRemoveProdToCart(true, piece);
  if (isAdded) PdpTracking.productAddedToCart(product, size, origin);
  const isInBag = BagCount.checkInBagProdSize(piece.id, piece.sizeId);
  if (!isInBag) void prices.load();
  return isInBag;
}
