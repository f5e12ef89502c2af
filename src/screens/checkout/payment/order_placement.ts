import type { OrderConfModel } from '@/shop/checkout/order_conf_model';
import type { PageContext } from '@/core/navigation/page_context';
import {
  OrderConfirmation,
  PaymentWebView,
  type OrderConfirmationProps,
} from '@/shop/navigation/pages';
import { routePushTo, routePushUntill, routeToBag } from '@/shop/navigation/router';
import { whileBusy } from '@/core/state/loader';
import { BAG_CHANGED, BAG_EMPTY } from '@/shop/checkout/checkout_provider';
import { findOrder } from '@/shop/checkout/find_order';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { PaymentProvider } from '@/shop/checkout/payment_provider';
import { appModel } from '@/core/state/app_models';
import { OrderTracking } from '@/shop/checkout/order_tracking';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { customSnackBar } from '@/core/popups/toast';
import { CustomPopup } from '@/core/popups/custom_popup';
import { ShoppingBagProv } from '@/screens/bag/shopping_bag_provider';

/** A way to pay on a gateway's page. */
interface OnlineWay {
  url?: string;
  callbackUrl?: string;
  mode?: string;
}

/** A way to pay without a gateway, and how the purchase is reported. */
interface OwnWay {
  mode: string;
  isCod: boolean;
  send(): Promise<OrderConfModel>;
}

/** Places the order for the bag, and makes sure that it is placed only once. */
export class OrderPlacement {
  /** True from the tap until the shop has answered or the payment page has closed. */
  isUnderWay = false;
  private latestOrder: number | undefined;

  /** Remembers the latest order, so that it isn't mistaken for the one that is placed next. */
  async noteLatestOrder(): Promise<void> {
    this.latestOrder = undefined;
    this.latestOrder = await PaymentProvider.latestOrder();
  }

  onDelivery(context: PageContext): Promise<void> {
    const mode = 'Cash On Delivery';
    const send = () => PaymentProvider.codPayment();
    return this.once(context, mode, () => this.order(context, { mode, isCod: true, send }));
  }

  /** For a bag whose whole amount is already covered. */
  byPoints(context: PageContext): Promise<void> {
    const send = () => PaymentProvider.vemraPointsPaymentMode();
    return this.once(context, 'Vemra Points', () =>
      this.order(context, { mode: 'points', isCod: false, send }),
    );
  }

  /** Opens the gateway's page, which handles the rest. After a failure it can be opened again. */
  online(context: PageContext, way: OnlineWay): Promise<void> {
    const { url = '', callbackUrl, mode = 'NA' } = way;
    const onRetry = () => void this.online(context, way);
    const payment = { url, callbackUrl, mode: way.mode, openerContext: context, onRetry };
    return this.once(context, mode, () => {
      orderAttempt.begin({ mode, isCod: false, before: this.latestOrder });
      return routePushTo(context, PaymentWebView(payment));
    });
  }

  /** Ignores further taps until `place` is done. */
  private async once(context: PageContext, way: string, place: () => Promise<unknown>) {
    if (this.isUnderWay) return;
    this.isUnderWay = true;
    try {
      if (!(await this.findOut(context))) return;
      OrderTracking.orderInitiated(appModel(ShoppingBagProv).answer ?? {}, way);
      await place();
    } finally {
      this.isUnderWay = false;
    }
  }

  private async order(context: PageContext, { mode, isCod, send }: OwnWay): Promise<void> {
    orderAttempt.begin({ mode, isCod, before: this.latestOrder, isAwaited: true });
    const { answer, found } = await whileBusy(async () => {
      const answer = await send();
      // A browser may send the request twice. The second one is then told that the bag is empty.
      const isInDoubt = answer.unheard || answer.code === BAG_EMPTY;
      return { answer, found: isInDoubt ? await findOrder() : answer };
    });
    if (found.error === undefined) {
      confirm(context, { model: found, isOnline: found !== answer, isCod });
    } else if (found.unheard) customSnackBar(ORDER_UNKNOWN);
    else {
      // An unanswered order may still be placed later, so the shop is asked again before the next
      // one.
      if (!answer.unheard) orderAttempt.end();
      refused(context, answer);
    }
  }

  /** Finds out what became of an unfinished order. Returns whether a new order may be placed. */
  async settle(context: PageContext): Promise<boolean> {
    return !this.isUnderWay && this.findOut(context);
  }

  private async findOut(context: PageContext): Promise<boolean> {
    const { current } = orderAttempt;
    if (!current) return true;
    const model = await whileBusy(() => findOrder());
    if (model.error === undefined) {
      confirm(context, { model, isOnline: true, isCod: current.isCod === true });
      return false;
    }
    if (model.unheard) customSnackBar(ORDER_UNKNOWN);
    else orderAttempt.end();
    return !model.unheard;
  }
}

function confirm(context: PageContext, order: OrderConfirmationProps): void {
  orderAttempt.end();
  void routePushUntill(context, OrderConfirmation(order));
}

const ORDER_UNKNOWN = "We don't know yet whether your order was placed.";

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
    await whileBusy(() => appModel(ShoppingBagProv).reprice());
    routeToBag(context);
  };
  tell('Prompt Viewed');
  CustomPopup.popup1Button(context, 'Note', [error ?? ''], 60, () => void showBag());
}
