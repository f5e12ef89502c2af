/*
 * Turns what a shopper does on the product page into analytics events. Events with a GA4 form or a
 * size guide origin go through productEvent, which builds Segment's properties first and derives
 * Firebase's parameters from them; simpler ones go through commonProductCall. Both end in send,
 * which hands over to EngagementService without waiting. Taps on product cards are passed on to
 * the card tracking, and events without a product go straight to track.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import { visenzeEventsImageSearch } from '@/shop/tracking/visenze_events';
import type { Properties } from '@/shop/tracking/visitor';
import { searchIds } from '@/shop/tracking/search_ids';
import type { ModelList } from './model_list';
import { productParameters } from './product_events';
import { ProductItemDetailModel } from './product_item_detail_model';
import { ProductSize } from './sizes/product_size';
import { productAddedRemovedToWishlist, productClickedQuickView } from './card_tracking';
import type { EventWith, Product } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';

/**
 * Undefined if no product has loaded. Most methods then send nothing, but productSizeClicked still
 * reports the size, without product details.
 */
type Model = ProductItemDetailModel | undefined;

interface Origin {
  /** True if the shopper tapped the button in the size guide. */
  fromSizeGuide?: boolean;
  /** False if the shopper didn't come from her last search. */
  querrYReq?: boolean;
}

interface SizeOrigin {
  /**
   * Counts only if the tap wasn't in the size chart, which takes precedence.
   */
  fromCustomize?: boolean;
  /** The size chart, once it has loaded. */
  sizeGuideData?: { list?: { sizeId?: number }[] };
}

/** The events of the product page and of the rows of products on it. */
export const PdpTracking = {
  productViewed(model: Model, querrYReq: boolean): void {
    productEvent('Product Viewed', model, { querrYReq, eventType: 'view', ga4: 'view_item' });
  },

  // Reports to Segment and Firebase through productEvent, and then to the image search. The check
  // for a missing product is needed here too: productEvent has its own, but the image search event
  // would still go out, with an empty pid.
  productAddedToCart(model: Model, size: ProductSize | undefined, origin?: Origin): void {
    if (!model) return;
    // The size is passed twice: `size` sets the name and prices in Segment's properties,
    // `itemSize` those of the Firebase item.
    const conversion = { eventType: 'conversion', ga4: 'add_to_cart', itemSize: size };
    productEvent('Product Added', model, { ...origin, ...conversion, size });
    visenzeEventsImageSearch.sendEvent('add_to_cart', {
      queryId: searchIds.globalVisualSearchReqId,
      pid: String(model.data?.id ?? ''),
    });
  },

  productAddedRemovedToWishlist(
    model: Model,
    size: ProductSize | undefined,
    added: boolean,
    origin?: Origin,
  ): void {
    // Used for adding only. A removal has neither an event type nor a GA4 name, so Firebase gets
    // it as Product_Removed_from_Wishlist.
    const conversion = { eventType: 'conversion', ga4: 'add_to_wishlist' };
    if (added) productEvent('Product Added to Wishlist', model, { ...origin, ...conversion, size });
    else productEvent('Product Removed from Wishlist', model, { ...origin, size });
  },

  productPriceOnRequest(model: Model, size: ProductSize | undefined, origin?: Origin): void {
    productEvent('Price On Request Clicked', model, { ...origin, eventType: 'conversion', size });
  },

  productSizeClicked(
    model: Model,
    size: ProductSize,
    fromSizeChart: boolean,
    { fromCustomize = false, sizeGuideData }: SizeOrigin = {},
  ): void {
    const onPage = fromCustomize ? 'Customize Size' : 'Product Page';
    // The size chart wins over the customize form: with both flags true the place is 'Size Chart',
    // with only `fromCustomize` it is 'Customize Size', and with neither 'Product Page'.
    const place = fromSizeChart ? 'Size Chart' : onPage;
    // A size counts as having information if its id is in the chart's list. Until the chart has
    // loaded, or if it has no list, the answer is false.
    send('Product Size Clicked', {
      size_information_available:
        sizeGuideData?.list?.some(({ sizeId }) => sizeId === size.id) ?? false,
      ...ProductSize.toSegment(size, place, size.name, model?.data),
    });
  },

  // If the designer's name is missing, undefined is passed on, so the default label of
  // commonProductCall applies: the product's second title. The category and colour events below
  // fall back in the same way.
  productDesignerClicked(model: Model): void {
    PdpTracking.commonProductCall(model, 'Designer Clicked', model?.data?.designerName);
  },

  productCategoryClicked(model: Model): void {
    PdpTracking.commonProductCall(model, 'Product Category Clicked', model?.data?.categoryName);
  },

  productColorClicked(model: Model): void {
    PdpTracking.commonProductCall(model, 'Product Color Clicked', model?.data?.colorName);
  },

  /** Reports a tap on a collection of the shop's stylists. `position` is counted from 0. */
  curatesViewedClicked(model: Model, position: number, label: string): void {
    if (!model) return;
    const about = { eventCat: 'PDP - Curated by Vemra', eventType: 'click' };
    const properties = ProductItemDetailModel.toSegment(model, label, false, about);
    // The position comes after the spread so that it replaces one among the properties. The first
    // collection, at index 0, is reported as 1.
    send('Curates Clicked', { ...properties, position: position + 1 });
  },

  couponCopy(code: string): void {
    track('Coupon Copy', 'Product Page', code);
  },

  measuringUnitChanged(unit: string): void {
    track('Measuring Unit Changed', 'Size Chart', unit);
  },

  productExtrasViewedClicked(
    card: ModelList,
    category: string,
    position: number,
    extra: Properties,
    firebaseExtra?: Properties,
  ): void {
    // Extras are reported with `querryReq` false in every case, whereas prodRecViewAddRem2Wishlist
    // leaves that choice to its caller.
    const more = { querryReq: false, extra, firebaseExtra };
    productClickedQuickView(card, category, position, more);
  },

  prodRecViewAddRem2Wishlist(
    card: ModelList,
    added: boolean,
    category: string,
    querryReq: boolean,
  ): void {
    productAddedRemovedToWishlist(card, added, category, 0, { querryReq });
  },

  /**
   * Reports any other event of the product page. The label is the product's second title, unless
   * another is given. Of `extraParams`, Firebase gets only `section_name`, and the product's own
   * properties replace those of the same name.
   */
  commonProductCall(
    model: Model,
    event: EventWith<Product>,
    label = model?.data?.secondaryName,
    extraParams?: Properties,
  ): void {
    if (!model) return;
    send(event, ProductItemDetailModel.toSegment(model, label, false, { extraParams }));
  },
};

interface ProductEvent extends Origin {
  eventType?: string;
  /**
   * The event's GA4 name. Without it, Firebase gets the event's own name and only a few properties.
   */
  ga4?: string;
  /**
   * The size whose name and prices replace the product's own in Segment's properties. Without it
   * the size is 'default'.
   */
  size?: ProductSize;
  /**
   * The size that the Firebase item describes. It is separate from `size` because an event can
   * name a size to Segment and still send the plain product as its item.
   */
  itemSize?: ProductSize;
}

/**
 * Sends one event in both forms. An origin that leaves out `querrYReq` counts as coming from the
 * last search, so a caller must pass false to prevent that.
 */
function productEvent(
  event: EventWith<Product>,
  model: Model,
  { fromSizeGuide = false, querrYReq = true, eventType, ga4, size, itemSize }: ProductEvent,
): void {
  if (!model) return;
  const label = model.data?.secondaryName;
  const properties = ProductItemDetailModel.toSegment(model, label, querrYReq, {
    eventCat: fromSizeGuide ? 'Size Chart' : 'Product Page',
    eventType,
    selectedSizeName: size,
  });
  // Only a view carries `event_isVideo`; for other events the spread of false below adds no key.
  const isView = event === 'Product Viewed';
  // Firebase's value, category and label are taken from Segment's properties, so they agree: XL
  // added to the cart at 19,800 gives a price and a value of 19,800.
  send(event, properties, {
    fbaseAnalyEveName: ga4,
    parameters: {
      ...productParameters(properties, ProductItemDetailModel.toFirebase(model, itemSize)),
      ...(isView && { event_isVideo: properties.isVideo }),
    },
  });
}

function send(
  event: EventWith<Product>,
  properties: Properties & Product,
  options?: Parameters<typeof EngagementService.trackEvent>[2],
): void {
  // Not awaited, so the page never waits for analytics, and callers learn nothing of the outcome.
  void EngagementService.trackEvent(event, properties, options);
}
