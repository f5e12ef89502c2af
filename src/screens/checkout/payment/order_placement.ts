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

/** A way to pay on the page of a gateway. */
interface OnlineWay {
  url?: string;
  callbackUrl?: string;
  mode?: string;
}

/** How an order is paid for that no gateway has to do with, and how its purchase is told of. */
interface OwnWay {
  mode: string;
  isCod: boolean;
  send(): Promise<OrderConfModel>;
}

/** Turns the bag into an order, once. */
export class OrderPlacement {
  /** From the tap until the shop has answered, or the payment's page has closed. */
  isUnderWay = false;
  private latestOrder: number | undefined;

  /** An order that stands already can't be taken for the one that comes next. */
  async noteLatestOrder(): Promise<void> {
    this.latestOrder = await PaymentProvider.latestOrder();
  }

  onDelivery(context: PageContext): Promise<void> {
    const mode = 'Cash On Delivery';
    const send = () => PaymentProvider.codPayment();
    return this.once(context, mode, () => this.order(context, { mode, isCod: true, send }));
  }

  /** For a bag with nothing left to pay. */
  byPoints(context: PageContext): Promise<void> {
    const send = () => PaymentProvider.vemraPointsPaymentMode();
    return this.once(context, 'Vemra Points', () =>
      this.order(context, { mode: 'points', isCod: false, send }),
    );
  }

  /** The payment's page sees to the rest. A payment that fails is tried again in the same way. */
  online(context: PageContext, way: OnlineWay): Promise<void> {
    const { url = '', callbackUrl, mode = 'NA' } = way;
    const onRetry = () => void this.online(context, way);
    const payment = { url, callbackUrl, mode: way.mode, openerContext: context, onRetry };
    return this.once(context, mode, () => {
      orderAttempt.begin({ mode, isCod: false, before: this.latestOrder });
      return routePushTo(context, PaymentWebView(payment));
    });
  }

  /** Whoever taps again before `place` is done has tapped once. */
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
      // A browser may have sent it twice: then it hears that the bag is empty.
      const isInDoubt = answer.unheard || answer.code === BAG_EMPTY;
      return { answer, found: isInDoubt ? await findOrder() : answer };
    });
    if (found.error === undefined) {
      confirm(context, { model: found, isOnline: found !== answer, isCod });
    } else if (found.unheard) customSnackBar(ORDER_UNKNOWN);
    else {
      // One that was only slow may come through yet: the shop is asked again before the next.
      if (!answer.unheard) orderAttempt.end();
      refused(context, answer);
    }
  }

  /** Finds out what became of an order on its way. Tells whether there is still one to be placed. */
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

/** Where the bag is the reason, it is what the shopper sees next. */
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
