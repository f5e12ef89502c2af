import { ModelList } from '@/shop/product/model_list';
import type { CustomizeProps } from '@/shop/navigation/pages';
import { BagCount } from '@/shop/shopper/bag_count';
import { WishlistCartActionProv } from '@/shop/bag/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import type { CustomizeViewModel } from './customize_view_model';

/** The size that the piece has in the bag; undefined if it isn't there and is added as new. */
export function sizeInBag(
  { product, mode }: CustomizeProps,
  { originalSizeId, selectedSize }: CustomizeViewModel,
): number | undefined {
  const sizes = mode === 'cart' ? [originalSizeId, selectedSize?.id] : [selectedSize?.id];
  return sizes.find((sizeId) => BagCount.checkInBagProdSize(product.id, sizeId));
}

/** Sends the form. Only if the shop agrees are the answers saved and reported; returns whether. */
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
      ? appModel(WishlistCartActionProv).addRemoveProdToCart(true, line, {
          fromCustomizationPage: true,
        })
      : appModel(ShoppingBagProv).upadteProductInCart(line, sizeId);
  const known = sizeInBag(opened, form);
  let isDone = await send(known);
  // A refusal can show that the piece is in the bag after all, or no longer. Then the other request
  // is the right one.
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
