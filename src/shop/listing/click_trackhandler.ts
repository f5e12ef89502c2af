/*
 * Turns what a shopper does in a listing into analytics events. The address of the listing is
 * first mapped to a page type, which becomes the event's category, and the properties are then
 * built and handed to `EngagementService`, `track` or the product card's own tracking. Page views
 * share one set of Segment properties, and filter events build theirs on the spot. Sending is not
 * awaited, so callers get no result and cannot tell when an event has gone out.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import type { Properties } from '@/shop/tracking/visitor';
import { searchIds } from '@/shop/tracking/search_ids';
import type { ModelList } from '@/shop/product/model_list';
import { segmentAllCommonDataNoSessionChange } from '@/shop/tracking/common_properties';
import type { Listing } from '@/shop/tracking/events';
import {
  productAddedRemovedToWishlist,
  productClickedQuickView,
} from '@/shop/product/card_tracking';
import { listingPageType, viewedListing, type ListingEvent } from './listing_page_types';
import { track } from '@/shop/tracking/track';

/** Reports that a page of a listing has loaded. */
export function clickTrackHandler(
  url: string,
  name: string,
  page: string,
  products: ModelList[],
  extra: Properties = {},
): void {
  // One lookup gives the page type, the Segment event and the Firebase name together, so that they
  // agree. `ga4` may be undefined and is passed on as it is.
  const { pageType, event, ga4 } = viewedListing(url);
  const items = products.map(listedItem);
  // `extra` is spread last, so a key of the caller replaces a standard one of the same name.
  const properties = {
    ...toSegmentPage(pageType, name, page),
    products: products.map((product) => ({ id: product.id, name: product.name })),
    ...extra,
  };
  // Spreading `false` adds nothing, so an empty listing has no `items` key at all instead of an
  // empty list.
  const details = { ...(items.length > 0 && { items }), ...extra };
  // A search sends neither items nor `extra` to Firebase. Segment still gets both the products and
  // `extra`.
  pageViewed(event, ga4, name, properties, ga4 === 'search' ? {} : details);
}

/**
 * Picks six fields of the product's Firebase form, so whatever else `toFirebase` returns stays out
 * of the event.
 */
function listedItem(product: ModelList) {
  const { item_id, item_brand, item_category, item_variant, price, quantity } =
    product.toFirebase();
  return { item_id, item_brand, item_category, item_variant, price, quantity };
}

/**
 * The common data comes first, so the fields below it win; `eventType: undefined` thereby clears a
 * value it may bring. Without a page the label is the bare name, while page '0' still counts and
 * gives 'Sarees_0'.
 */
function toSegmentPage(pageType: string, name: string, page?: string) {
  return {
    ...segmentAllCommonDataNoSessionChange(),
    eventType: undefined,
    event_category: pageType,
    event_label: page === undefined ? name : `${name}_${page}`,
    filter_name: '',
    filter_value: '',
    filters: [null],
    index: 'Products',
    keyword: name,
    menu: '',
    queryID: searchIds.globalSearchQueryId,
    request: '',
    response: '',
    sub_menu: '',
    category: name,
  };
}

function pageViewed(
  event: ListingEvent,
  ga4: string | undefined,
  keyword: string,
  properties: Properties & Listing,
  extras: Properties,
): void {
  // The category and label are taken from the Segment properties, which keeps both services in
  // step.
  const { event_category, event_label } = properties;
  void EngagementService.trackEvent(event, properties, {
    fbaseAnalyEveName: ga4,
    parameters: { event_category, event_label, keyword, ...extras },
  });
}

/** Reports a tap on a product in a listing. `position` is counted from 0. */
export function clickTrackProductView(position: number, product: ModelList, url: string): void {
  productClickedQuickView(product, listingPageType.tapped(url), position);
}

/** Reports that a product was added to or removed from the wishlist, once the shop has agreed. */
export function clickTrackProductAddToWishlist(
  added: boolean,
  position: number,
  product: ModelList,
  url: string,
): void {
  // The address is mapped with the rules for hearts, which can give another page type than those
  // for taps on the same listing.
  productAddedRemovedToWishlist(product, added, listingPageType.wished(url), position);
}

/**
 * `suffix` goes in front of the label despite its name: 'Quick Suggestion-', 'sizeTitle' and 'M'
 * give 'Quick Suggestion-sizeTitle-M'.
 */
export function filterClicked(
  applied: boolean,
  filterName: string,
  filterValue: string,
  url: string,
  { suffix = '' } = {},
): void {
  // Shared by both services: Firebase gets just these fields as parameters, Segment gets them
  // among others.
  const about = {
    event_category: listingPageType.filtered(url),
    event_label: `${suffix}${filterName}-${filterValue}`,
    filter_name: filterName,
    filter_value: filterValue,
  };
  // Here the common data is spread last, so it wins over a field of the same name above, the
  // reverse of `toSegmentPage`.
  const properties = {
    event_type: 'click',
    action: applied ? 'applied' : 'removed',
    index: 'Products',
    ...about,
    filters: [`${filterName}:${filterValue}`],
    queryID: searchIds.globalSearchQueryId,
    ...segmentAllCommonDataNoSessionChange(),
  };
  void EngagementService.trackEvent('Filter Clicked', properties, {
    fbaseAnalyEveName: 'Filter_Clicked',
    parameters: about,
  });
}

/**
 * The typed text becomes the label. No Firebase name or parameters are given, unlike for a filter
 * that is clicked.
 */
export function filterSearched(filterName: string, text: string, url: string): void {
  void EngagementService.trackEvent('Filter Searched', {
    event_label: text,
    filter_name: filterName,
    event_category: listingPageType.filterSearched(url),
    queryID: searchIds.globalSearchQueryId,
    ...segmentAllCommonDataNoSessionChange(),
  });
}

export function filterReset(url: string): void {
  track('Filter Reset', listingPageType.reset(url), 'All');
}

export function sortByClicked(sortName: string, url: string): void {
  track('Sort By Clicked', listingPageType.sorted(url), sortName);
}

/** Reports a tap in the rows of designers on the page of new arrivals. */
export function commonClickCall(
  label: string,
  event: 'Designer Clicked' | 'View All Clicked',
): void {
  track(event, 'New Page', label);
}

export function wishListPageViewed(): void {
  // No page is given, so the label is 'My Wishlist' without a number.
  const properties = toSegmentPage('Wishlist Page', 'My Wishlist');
  void EngagementService.trackEvent('Wishlist Page Viewed', properties);
}
