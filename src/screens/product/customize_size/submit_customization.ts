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
  const sizes = mode === 'cart' ? [originalSizeId, selectedSize?.id] : [selectedSize?.id];
  return sizes.find((sizeId) => BagCount.checkInBagProdSize(product.id, sizeId));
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
  const send = (sizeId: number | undefined) =>
    sizeId === undefined
      ? appModel(WishlistCartActionProv).addRemoveProdToCart(true, line, true, {
          fromCustomizationPage: true,
        })
      : appModel(ShoppingBagProv).upadteProductInCart(line, sizeId);
  const known = sizeInBag(opened, form);
  let isDone = await send(known);
  // The shop has said that it is in the bag after all, or no longer: then the other way is right.
  const found = sizeInBag(opened, form);
  if (!isDone && found !== known) isDone = await send(found);
  if (!isDone) return false;
  form.saveLocally({ clearOtherSizes: mode === 'cart' });
  report(opened, form);
  return true;
}

function report({ product, mode }: CustomizeProps, form: CustomizeViewModel): void {
  const count = String(form.customizationCount);
  const event = 'Customize Size Submitted';
  if (mode === 'cart') CartTracking.commonCartTrack(event, count);
  else PdpTracking.commonProductCall({ data: product }, event, count);
  PdpTracking.productAddedToCart({ data: product }, form.selectedSize, { fromSizeGuide: true });
}
