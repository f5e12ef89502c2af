import type { PageContext } from '@/core/navigation/page_context';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { customSnackBar } from '@/core/popups/toast';
import { appModel } from '@/core/state/app_models';
import { InternetConnection } from '@/core/state/connectivity';
import { OFFLINE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import { quietly } from '@/core/utils/quietly';
import { within } from '@/core/utils/within';
import { forgetCookies } from '@/platform/cookies';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { PATIENCE } from '@/shop/backend/owner';
import { BAG_CHANGED, BAG_EMPTY } from '@/shop/checkout/checkout_provider';
import type { OrderConfModel } from '@/shop/checkout/order_conf_model';
import { OrderTracking } from '@/shop/checkout/order_tracking';
import { orderUnderWay } from '@/shop/checkout/order_under_way';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { CASH_ON_DELIVERY, PaymentProvider, VEMRA_POINTS } from '@/shop/checkout/payment_provider';
import { PaymentWebView } from '@/shop/navigation/pages';
import { routePushTo, routeToBag } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { askWhetherToOrderAgain, confirmOrder, tellLater, tellOutcome } from '../order_news';

/** A way to pay on a bank's pages. */
interface OnlineWay {
  url?: string;
  callbackUrl?: string;
  mode?: string;
}

/** Places the order for the bag, and first finds out about an earlier one that is in doubt. */
export class OrderPlacement {
  /** Set from the tap until the order is placed or refused, or the bank's page has closed. */
  underWay: Promise<void> | undefined;

  onDelivery(context: PageContext): void {
    const way = { mode: CASH_ON_DELIVERY, isCod: true };
    this.once(context, way.mode, () => send(context, way, () => PaymentProvider.codPayment()));
  }

  /** For a bag whose whole amount is already covered. */
  byPoints(context: PageContext): void {
    const way = { mode: 'points' };
    const place = () => PaymentProvider.vemraPointsPaymentMode();
    this.once(context, VEMRA_POINTS, () => send(context, way, place));
  }

  /** Opens the bank's page, which handles the rest. After a failure it can be opened again. */
  online(context: PageContext, way: OnlineWay): void {
    const { url = '', callbackUrl, mode = 'NA' } = way;
    const onRetry = () => this.online(context, way);
    const payment = { url, callbackUrl, mode: way.mode, openerContext: context, onRetry };
    this.once(context, mode, async () => {
      const bag = appModel(ShoppingBagProv);
      // She didn't pay the last time. If the price has changed since, the bank refuses until the bag has
      // been priced anew.
      if (orderUnderWay.order) await whileBusy(() => within(A_MOMENT, bag.reload()));
      // She has tapped a notification meanwhile, and reads something else.
      if (!context.mounted || bag.isEmpty) return;
      // Whoever paid last may still be signed in there.
      await quietly(forgetCookies);
      await routePushTo(context, PaymentWebView(payment));
    });
  }

  /** Ignores further taps until `place` is done. */
  private once(context: PageContext, way: string, place: () => Promise<void>): void {
    const order = async () => {
      if (!(await mayOrder(context))) return;
      await whileBusy(() => orderUnderWay.awaitLatestOrder());
      // Her session has ended meanwhile.
      if (currentShopper.isGuest) return;
      OrderTracking.orderInitiated(appModel(ShoppingBagProv).answer ?? {}, way);
      await place();
    };
    this.underWay ??= order().finally(() => (this.underWay = undefined));
  }
}

/** In milliseconds. She waits no longer for an answer that will hardly change anything. */
const A_MOMENT = 3000;

/** Asks about an earlier order that is in doubt. Returns whether the new one may be placed. */
async function mayOrder(context: PageContext): Promise<boolean> {
  const { order: earlier } = orderUnderWay;
  if (!earlier) return true;
  if (!(await InternetConnection.checkInternet())) {
    customSnackBar(OFFLINE_TEXT);
    return false;
  }
  // It may be on her list by now.
  void orderUnderWay.noteLatestOrder();
  const wasRefused = earlier.stage === 'refused';
  const patience = wasRefused ? A_MOMENT : PATIENCE;
  const outcome = await whileBusy(() => orderUnderWay.hear(() => orderUnderWay.ask(), patience));
  if (!outcome) {
    // Her session has ended.
    if (!orderUnderWay.order) return false;
    return wasRefused || askWhetherToOrderAgain(context);
  }
  // There may be another one behind it.
  if (outcome.model.error !== undefined) {
    return orderUnderWay.order?.stage !== 'inDoubt' || mayOrder(context);
  }
  const leftInBag = within(A_MOMENT, outcome.leftInBag);
  await whileBusy(() => tellOutcome(context.navigator, { ...outcome, leftInBag }));
  return false;
}

async function send(
  context: PageContext,
  way: { mode: string; isCod?: boolean },
  place: () => Promise<OrderConfModel>,
): Promise<void> {
  const { notes } = appModel(ShoppingBagProv);
  const outcome = await whileBusy(() =>
    orderUnderWay.hear(() => orderUnderWay.send({ ...way, notes }, place)),
  );
  if (!outcome) {
    if (orderUnderWay.order) void tellLater(context);
  } else if (outcome.model.error === undefined) confirmOrder(context.navigator, outcome);
  else refused(context, outcome.model);
}

/** Shows why the shop has refused the order. If the bag is the reason, leads back to it. */
function refused(context: PageContext, { code, error }: OrderConfModel): void {
  if (code !== BAG_CHANGED && code !== BAG_EMPTY) {
    customSnackBar(error);
    return;
  }
  const tell = (label: string) => {
    if (code === BAG_CHANGED) PaymentPageTracking.commonTrack('Cart Change Prompt', label);
  };
  const showBag = async () => {
    tell('View Cart Clicked');
    await whileBusy(() => within(PATIENCE, appModel(ShoppingBagProv).reprice()));
    routeToBag(context);
  };
  tell('Prompt Viewed');
  CustomPopup.popup1Button(context, 'Note', [error ?? ''], 60, () => void showBag());
}
