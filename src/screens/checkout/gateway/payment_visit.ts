import type { OrderConfModel } from '@/shop/checkout/order_conf_model';
import { ConnectivityStatus } from '@/core/state/connectivity';
import { findOrder } from '@/shop/checkout/find_order';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { ChangeNotifier, type ValueNotifier } from '@/core/state/change_notifier';
import type { WebPageListener } from '@/platform/web_page';

interface Payment {
  mode?: string;
  callbackUrl?: string;
}

/** How a payment can end. Exactly one of these is called, once. */
interface PaymentEnd {
  confirmed(order: OrderConfModel): void;
  failed(reason?: string): void;
  /** The shopper has gone back without paying. */
  left(): void;
  /** The shopper has left before the shop knew whether she has paid; the app goes on asking. */
  postponed(to: 'home' | 'orders'): void;
}

/** After this many failed questions the shopper may leave the page. */
const TRIES_TO_WATCH = 2;
/** In milliseconds. Each pause is this much longer than the one before, up to the longest. */
const PAUSE = 2000;
const LONGEST_PAUSE = 20_000;

const PAYPAL = 'paypal';
const PAYPAL_STATUS = '/checkout/paypal/app/status?transId=';
const PAYPAL_ERROR = '/checkout/paypal/app/error';
const failedPaths = ['checkout/status', 'checkout/cancel-transaction'];

/**
 * A payment on the pages of a gateway. Only the shop knows whether it has worked, so the app asks
 * until it gets an answer. Until then no second payment can be started.
 */
export class PaymentVisit extends ChangeNotifier implements Required<WebPageListener> {
  isLoading = true;
  /** The gateway's page couldn't be loaded. */
  hasFailed = false;
  /** The app is asking the shop whether the order was placed. */
  isChecking = false;
  isOffline = false;
  /** Counts how often the gateway has been opened. */
  round = 0;

  private isOver = false;
  /** A page of the gateway has loaded, so the shopper may have paid. */
  private hasOpened = false;
  private tries = 0;
  private endPause: (() => void) | undefined;
  private readonly unfollow: () => void;

  constructor(
    private readonly payment: Payment,
    private readonly end: PaymentEnd,
    connectivity: ValueNotifier<ConnectivityStatus>,
  ) {
    super();
    const follow = () => this.follow(connectivity.value === ConnectivityStatus.Offline);
    this.unfollow = connectivity.addListener(follow);
    follow();
  }

  /**
   * For a while now, the shop couldn't be reached or didn't know whether the payment has worked.
   */
  get isSlow(): boolean {
    return this.isChecking && (this.isOffline || this.tries > TRIES_TO_WATCH);
  }

  get isPayPal(): boolean {
    return this.payment.mode === PAYPAL;
  }

  started(url: string): void {
    if (!this.isPayPal) return;
    this.hasOpened = true;
    if (url.includes(PAYPAL_STATUS)) {
      orderAttempt.note({ reference: new URL(url).searchParams.get('transId') ?? undefined });
      this.returned();
    } else if (url.includes(PAYPAL_ERROR)) this.finish(() => this.end.failed());
    this.loaded();
  }

  finished(url: string): void {
    this.hasOpened = true;
    this.arrived(url);
  }

  failed(url: string): void {
    this.arrived(url);
    this.hasFailed = true;
    this.notifyListeners();
  }

  /** The gateway's page sends the number of its order. */
  posted(message: string): void {
    if (this.isPayPal) return;
    const id = orderIdIn(message);
    if (id !== undefined) orderAttempt.note({ reference: id });
  }

  /** The shopper may already have paid, even if the gateway hasn't sent her back yet. */
  back(): void {
    const leave = () => this.finish(() => this.end.left());
    if (this.isSlow) this.finish(() => this.end.postponed('home'));
    else if (this.hasOpened) void this.check(leave);
    else leave();
  }

  readonly viewOrders = (): void => this.finish(() => this.end.postponed('orders'));

  /** Opens the gateway again, unless the order has been paid in the meantime. */
  readonly openAgain = (): void => {
    if (this.hasOpened) void this.check(() => this.open());
    else this.open();
  };

  override dispose(): void {
    this.isOver = true;
    this.unfollow();
    this.endPause?.();
    super.dispose();
  }

  private arrived(url: string): void {
    if (this.isPayPal) return;
    const { callbackUrl } = this.payment;
    if (callbackUrl && url.includes(callbackUrl)) this.returned();
    else if (failedPaths.some((path) => url.includes(path))) this.finish(() => this.end.failed());
    this.loaded();
  }

  private open(): void {
    this.round += 1;
    this.isLoading = true;
    this.hasFailed = false;
    this.notifyListeners();
  }

  private loaded(): void {
    this.isLoading = false;
    this.notifyListeners();
  }

  private follow(isOffline: boolean): void {
    const hasReturned = this.isOffline && !isOffline && !this.isOver;
    this.isOffline = isOffline;
    this.notifyListeners();
    if (!hasReturned) return;
    if (this.isChecking) {
      this.tries = 0;
      this.endPause?.();
    } else this.openAgain();
  }

  /** The gateway has sent the shopper back to the app. */
  private returned(): void {
    orderAttempt.note({ isAwaited: true });
    void this.check(({ error }) => this.finish(() => this.end.failed(error)));
  }

  /** `otherwise` runs if the shop says that there is no order. */
  private async check(otherwise: (answer: OrderConfModel) => void): Promise<void> {
    if (this.isChecking || this.isOver) return;
    this.isChecking = true;
    this.notifyListeners();
    const order = await this.ask();
    if (this.isOver) return;
    if (order.error === undefined) this.finish(() => this.end.confirmed(order));
    else {
      this.isChecking = false;
      otherwise(order);
    }
  }

  private async ask(): Promise<OrderConfModel> {
    for (this.tries = 1; ; this.tries += 1) {
      this.notifyListeners();
      const order = await findOrder();
      if (order.unheard && !this.isOver) await this.pause();
      // Once the visit is over, the page that comes next does the asking.
      if (!order.unheard || this.isOver) return order;
    }
  }

  /** Ends after a while; without a connection, when the connection returns. */
  private pause(): Promise<void> {
    return new Promise((resolve) => {
      this.endPause = resolve;
      const pause = Math.min(PAUSE * this.tries, LONGEST_PAUSE);
      if (!this.isOffline) setTimeout(resolve, pause);
    });
  }

  private finish(tell: () => void): void {
    if (this.isOver) return;
    this.isOver = true;
    tell();
  }
}

function orderIdIn(message: string): string | undefined {
  try {
    const { order_id: id } = JSON.parse(message) as { order_id?: unknown };
    return id == null ? undefined : String(id);
  } catch {
    return undefined;
  }
}
