/*
 * Puts the bag page together from one summary: promises, free gifts, product lines, gift cards,
 * the rows for wishlist and event date, comments and prices. The summary flows down into these
 * parts, while taps go back up to the shared ShoppingBagProv, which removes lines or moves them to
 * the wishlist. Taps on a product go through the two helpers at the end, which deal with free
 * gifts and guests first.
 */
import { memo } from 'react';
import { currentPlace } from '@/shop/shopper/current_place';
import type { BagSummaryData } from '@/shop/bag/shop_ship_page_model';
import type { ModelList } from '@/shop/product/model_list';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { TrustpilotReviewWidget } from '@/screens/landing/blocks/reviews/trustpilot_review';
import { editGiftCard } from './line/edit_gift_card';
import { openLine } from './line/open_line';
import { GiftCardItem } from './line/gift_card_item';
import { PriceDetailWidget } from './sums/price_detail_widget';
import { ProductItem } from './line/product_item';
import { RouteStrip } from './sums/route_strip';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { AddFromWishlist } from './add_from_wishlist';
import styles from './cart_listing.module.css';
import { ContactUs } from './contact_us';
import { AddEventDateButton } from './line/add_event_date_button';
import { FreeGift } from './line/free_gift';
import { GiftComments } from './line/gift_comments';
import { signInFromBag } from './push_to_ship_page';
import { ShipReturnLoyalty } from './ship_return_loyalty';

interface CartListingProps {
  summary: BagSummaryData;
}

/** The content of the bag page. Memoised, so that typing a comment doesn't draw all of it again. */
export const CartListing = memo(function CartListing({ summary }: CartListingProps) {
  // The memo compares the summary by identity, so a summary changed in place would not by itself
  // draw the page again; a new object has to be passed. The hooks here can still cause a redraw.
  const context = usePageContext();
  const bag = appModel(ShoppingBagProv);
  // Drawing takes the flag through the hook, whereas moveToWishlistCart reads it from
  // currentShopper at the moment of the tap.
  const isGuest = useModel(currentShopper, (shopper) => shopper.isGuest);
  // A missing list counts as empty, so the maps below need no checks. The key of a product joins
  // couponCheck with isFreeGift, which keeps a piece that is both bought and given free apart as
  // two lines.
  const { list: lines = [], giftCard: giftCards = [] } = summary;
  // False just when the bag holds gift cards and no product lines: 0 lines with 2 cards give
  // false, 1 line with 2 cards gives true, and so do 0 lines with 0 cards. Together with isGuest
  // it decides whether the event date row is drawn.
  const hasProducts = lines.length > 0 || giftCards.length === 0;
  return (
    <>
      <RouteStrip step={0} />
      <div className={styles.list}>
        <ShipReturnLoyalty prompts={summary.promoPrompt} />
        <FreeGift
          worth={lines.find((line) => line.isFreeGift)?.displayMrp}
          gifts={summary.freeGiftItems}
        />
        <h2 className={styles.title}>SHOPPING BAG ( {summary.totalItems ?? 0} )</h2>
        {lines.map((line) => (
          <ProductItem
            key={`${line.couponCheck} ${line.isFreeGift}`}
            line={line}
            coupon={summary.couponDetails}
            showCustomization
            onImageTap={() => openFromBag(context, line)}
            removeFromBagCall={() => void bag.removeCartItemApi(line)}
            moveToWishlistCall={() => void moveToWishlistCart(context, line)}
          />
        ))}
        {giftCards.map((card) => (
          <GiftCardItem
            key={card.giftCardId}
            card={card}
            onEdit={() => void editGiftCard(context, { card, page: 'Cart' })}
            onRemove={() => void bag.removeCartItemApi(card)}
          />
        ))}
        <AddFromWishlist />
        {!isGuest && hasProducts && <AddEventDateButton lines={lines} />}
        <GiftComments />
        <PriceDetailWidget summary={summary} />
        {currentPlace.globalIpCountryCode !== 'IN' && (
          <p className={styles.note}>
            Note: Shipping charges may apply on certain remote international postal codes for all
            orders.
          </p>
        )}
      </div>
      <TrustpilotReviewWidget rowNumber={0} title="REVIEWS AND RATINGS" tapsDisabled />
      <ContactUs />
    </>
  );
});

function openFromBag(context: PageContext, line: ModelList): void {
  // A free gift is tracked in addition and then opens like any other line.
  if (line.isFreeGift) {
    CartTracking.commonCartTrack('Free Gift in Cart Clicked ', line.name ?? '');
  }
  openLine(context, line);
}

/** A guest has no wishlist, and is asked to sign in first. */
function moveToWishlistCart(context: PageContext, line: ModelList): Promise<unknown> {
  // Returning here keeps movetoWishlistApi from being called for a guest, so the line stays in the
  // bag.
  if (currentShopper.isGuest) return signInFromBag(context, 'Cart');
  return appModel(ShoppingBagProv).movetoWishlistApi(context, line);
}
