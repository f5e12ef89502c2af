/*
 * Chooses the buttons for a product from its size selection and connects them to tracking, the bag
 * and the price request. It is shown both in the bar of the page and in the size popup, and works
 * on the same models in both.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { usePdp } from '../pdp_models';
import { addProductCart } from './add_product_cart';
import { BagButton, BuyButtons, PriceOnRequestButton, WishlistButton } from './buy_buttons';
import { priceOnReqCall } from './price_on_request';

/** The buttons of the product page: WISHLIST, and ADD TO BAG or PRICE ON REQUEST. */
export function AddToBagButton() {
  const context = usePageContext();
  const models = usePdp();
  const { provider, sizeSelection, page, productId } = models;
  // Called for the subscription alone: the values are read from the model below, on each render.
  useModel(sizeSelection);
  const { quickPrices, isSoldOut, selectedSize } = sizeSelection;
  // Until the prices are there both are undefined, which leads to the bag button unless the
  // product is sold out. A price on request with an empty list of sizes gets no button.
  const { priceOnRequest, sizes } = quickPrices?.data ?? {};
  const wished = (added: boolean) => {
    const origin = { querrYReq: page.attachQueryId };
    const { productDetail } = provider;
    PdpTracking.productAddedRemovedToWishlist(productDetail, selectedSize, added, origin);
  };
  const buy = (isInBag: boolean) => void addProductCart(context, models, isInBag);
  return (
    <BuyButtons>
      <WishlistButton productId={productId} onChanged={wished} />
      {priceOnRequest
        ? sizes?.length !== 0 && <PriceOnRequestButton onTap={() => priceOnReqCall(models)} />
        : !isSoldOut && <BagButton productId={productId} sizeId={selectedSize?.id} onTap={buy} />}
    </BuyButtons>
  );
}
