import { ModelList } from '@/shop/product/model_list';
import type { CustomizeProps } from '@/shop/navigation/pages';
import { BagCount } from '@/shop/shopper/bag_count';
import { WishlistCartActionProv } from '@/shop/bag/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { ShoppingBagProv } from '@/screens/bag/shopping_bag_provider';
import type { CustomizeViewModel } from './customize_view_model';

/** The size of the line that is changed; none where the piece comes into the bag as a new one. */
export function sizeInBag(
  { product, mode }: CustomizeProps,
  { originalSizeId, selectedSize }: CustomizeViewModel,
): number | undefined {
  const sizeId = mode === 'cart' ? originalSizeId : selectedSize?.id;
  return BagCount.checkInBagProdSize(product.id, sizeId) ? sizeId : undefined;
}

/** Tells whether the shop has agreed; only then is it kept and reported. */
export async function submitCustomization(
  opened: CustomizeProps,
  form: CustomizeViewModel,
): Promise<boolean> {
  const { product, mode } = opened;
  const line = new ModelList({
    id: product.id,
    sizeId: form.selectedSize?.id,
    quantity: 1,
    parentId: 0,
    customized: form.isCustomized,
    customization: form.getFormData(),
  });
  const sizeId = sizeInBag(opened, form);
  const isDone =
    sizeId === undefined
      ? await appModel(WishlistCartActionProv).addRemoveProdToCart(true, line, true, {
          fromCustomizationPage: true,
        })
      : await appModel(ShoppingBagProv).upadteProductInCart(line, sizeId);
  if (!isDone) return false;
  form.saveLocally({ clearOtherSizes: mode === 'cart' });
  report(opened, form);
  return true;
}

function report({ product, mode }: CustomizeProps, form: CustomizeViewModel): void {
  const tracking = new PdpTracking();
  const count = String(form.customizationCount);
  const event = 'Customize Size Submitted';
  if (mode === 'cart') new CartTracking().commonCartTrack(event, count);
  else tracking.commonProductCall({ data: product }, event, count);
  tracking.productAddedToCart({ data: product }, form.selectedSize, { fromSizeGuide: true });
}
