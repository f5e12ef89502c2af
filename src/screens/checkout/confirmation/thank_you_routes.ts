/*
 * Except for going home alone, each exported route reports the shopper's tap to tracking and then
 * navigates. Pushes and screen reports are started but not awaited, so a slow one can't hold up
 * the caller. An order without an id has no details to show, so that route hands over to the list
 * of all orders.
 */
import { ExtraItemPayModel } from '@/shop/checkout/extra_item_pay_model';
import type { OrderConfModel } from '@/shop/checkout/order_conf_model';
import { ModelList } from '@/shop/product/model_list';
import { HOME_TAB } from '@/shop/navigation/home_provider';
import type { PageContext } from '@/core/navigation/page_context';
import { OrderDetailsPage, OrderPage, PDPPage } from '@/shop/navigation/pages';
import { routePushTo, routeToTab } from '@/shop/navigation/router';
import { ThankyouPageTracking } from '@/shop/checkout/thankyou_page_tracking';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';

/** The pages that the confirmation opens: a product, the order, all orders, or home. */

export function orderedProductRoute(
  context: PageContext,
  line: ModelList | ExtraItemPayModel,
): void {
  const { name, url, product, item } = detailsOf(line);
  // Reported before the address is checked, so a tap on a product without a page is counted as
  // well.
  ThankyouPageTracking.productClicked(name ?? 'NA', product, item);
  if (url) void routePushTo(context, PDPPage({ url }));
  else noPDPCrash();
}

/**
 * Reduces both kinds of line to the same four fields. The test is `instanceof`, so a plain object
 * that merely has the fields of a ModelList takes the second branch.
 */
function detailsOf(line: ModelList | ExtraItemPayModel) {
  if (line instanceof ModelList) {
    const { name, url } = line;
    const product = line.toSingleSegItemBTAndCart('payment');
    return { name, url, product, item: line.toFirebase() };
  }
  const { productName: name, productUrl: url } = line;
  const product = ExtraItemPayModel.toSegment(line);
  return { name, url, product, item: ExtraItemPayModel.toFirebase(line) };
}

export function orderDetailRoute(context: PageContext, { data }: OrderConfModel): void {
  const { orderId } = data ?? {};
  // Returns before any tracking, so the tap is reported once, as "My Orders Clicked".
  if (!orderId) return myOrdersRoute(context);
  ThankyouPageTracking.commonTrack('Track Your Order Clicked', 'Track Your Order');
  void UserTrackingDetails.trackScreen('Order Detail', { id: orderId });
  // Stands for the order's first item, and is 0 if there are no items or the first has no id.
  const productId = data?.items?.[0]?.id ?? 0;
  void routePushTo(context, OrderDetailsPage({ orderId, productId }));
}

export function myOrdersRoute(context: PageContext): void {
  ThankyouPageTracking.commonTrack('My Orders Clicked', 'My Orders');
  void UserTrackingDetails.trackScreen('Order List');
  void routePushTo(context, OrderPage());
}

export function shopMoreRoute(context: PageContext): void {
  ThankyouPageTracking.commonTrack('Shop More Clicked', 'Shop More');
  goHome(context);
}

/** Opens the home tab and closes everything else, so that back can't return to the payment. */
export const goHome = (context: PageContext): void => routeToTab(context, HOME_TAB);
