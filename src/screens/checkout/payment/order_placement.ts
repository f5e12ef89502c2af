import type { OrderConfModel } from '@/shop/checkout/order_conf_model';
import type { PageContext } from '@/core/navigation/page_context';
import { OrderConfirmation, OrderPage, PaymentWebView } from '@/shop/navigation/pages';
import { routePushTo, routePushUntill, routeToBag } from '@/shop/navigation/router';
import { whileBusy } from '@/core/state/loader';
import { BAG_CHANGED, BAG_EMPTY, CheckoutProvider } from '@/shop/checkout/checkout_provider';
import { LoginProvider } from '@/shop/account/login_provider';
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

/** Turns the bag into an order, once. */
export class OrderPlacement {
  /** From the tap until the shop has answered, or the payment's page has closed. */
  isUnderWay = false;
  /** The answer to an order got lost. If the order stands, the bag is empty. */
  private isInDoubt = false;

  constructor() {
    // An order that stands has left nothing in the bag that could be changed.
    appModel(ShoppingBagProv).repricesWith(async () => void (this.isInDoubt = false));
  }

  onDelivery(context: PageContext): Promise<void> {
    return this.once(context, 'Cash On Delivery', () =>
      this.order(context, () => new PaymentProvider().codPayment(), true),
    );
  }

  /** For a bag with nothing left to pay. */
  byPoints(context: PageContext): Promise<void> {
    return this.once(context, 'Vemra Points', () =>
      this.order(context, () => new PaymentProvider().vemraPointsPaymentMode(), false),
    );
  }

  /** The payment's page sees to the rest. A payment that fails is tried again in the same way. */
  online(context: PageContext, way: OnlineWay): Promise<void> {
    const { url = '', callbackUrl, mode } = way;
    const onRetry = () => void this.online(context, way);
    const payment = { url, callbackUrl, mode, openerContext: context, onRetry };
    return this.once(context, mode ?? 'NA', () => routePushTo(context, PaymentWebView(payment)));
  }

  /** Whoever taps again before `place` is done has tapped once. */
  private async once(context: PageContext, way: string, place: () => Promise<unknown>) {
    if (this.isUnderWay) return;
    this.isUnderWay = true;
    try {
      if (!(await this.settle(context))) return;
      new OrderTracking().orderInitiated(appModel(ShoppingBagProv).answer ?? {}, way);
      await place();
    } finally {
      this.isUnderWay = false;
    }
  }

  private async order(context: PageContext, send: () => Promise<OrderConfModel>, isCod: boolean) {
    const { order, stands } = await whileBusy(async () => {
      const order = await send();
      this.isInDoubt = order.unheard === true;
      return { order, stands: this.isInDoubt && (await readBag()) === 'empty' };
    });
    if (stands) this.openOrders(context);
    else if (order.error !== undefined) refused(context, order);
    else void routePushUntill(context, OrderConfirmation({ model: order, isOnline: false, isCod }));
  }

  /** Finds out what became of an order in doubt. Tells whether there is still one to be placed. */
  async settle(context: PageContext): Promise<boolean> {
    if (!this.isInDoubt) return true;
    const bag = await whileBusy(readBag);
    if (bag === 'empty') this.openOrders(context);
    if (bag === 'full') this.isInDoubt = false;
    return bag === 'full';
  }

  private openOrders(context: PageContext): void {
    if (!this.isInDoubt) return;
    this.isInDoubt = false;
    appModel(ShoppingBagProv).ordered();
    customSnackBar('Your order has been successfully placed');
    void new LoginProvider().getBagCount();
    void routePushUntill(context, OrderPage({ fromDeepLink: true }));
  }
}

async function readBag(): Promise<'empty' | 'full' | 'unknown'> {
  const { notes } = appModel(ShoppingBagProv);
  const { code, error } = await new CheckoutProvider().getShippingPageList(notes);
  if (code === BAG_EMPTY) return 'empty';
  return error === undefined ? 'full' : 'unknown';
}

/** Where the bag is the reason, it is what the shopper sees next. */
function refused(context: PageContext, { code, error }: OrderConfModel): void {
  if (code !== BAG_CHANGED && code !== BAG_EMPTY) {
    customSnackBar(error);
    return;
  }
  const tell = (label: string) => {
    if (code === BAG_CHANGED) new PaymentPageTracking().commonTrack('Cart Change Prompt', label);
  };
  const showBag = async () => {
    tell('View Cart Clicked');
    await whileBusy(() => appModel(ShoppingBagProv).reprice());
    routeToBag(context);
  };
  tell('Prompt Viewed');
  new CustomPopup().popup1Button(context, 'Note', [error ?? ''], 60, () => void showBag());
}
