import type { OrderConfModel } from '@/shop/checkout/order_conf_model';
import { ConnectivityStatus } from '@/core/state/connectivity';
import { PaymentProvider } from '@/shop/checkout/payment_provider';
import { ChangeNotifier, type ValueNotifier } from '@/core/state/change_notifier';
import type { WebPageListener } from '@/platform/web_page';

interface Payment {
  mode?: string;
  callbackUrl?: string;
}

/** What becomes of a payment; one of these happens, once. */
interface PaymentEnd {
  confirmed(order: OrderConfModel): void;
  failed(reason?: string): void;
  /** She has gone back without having paid. */
  left(): void;
  /** She has gone before the shop could be asked. */
  postponed(): void;
}

/** How often the shop is asked in vain while there is a connection. */
const MOST_TRIES = 4;
/** In milliseconds; each pause is as much longer than the one before. */
const PAUSE = 2000;

const PAYPAL = 'paypal';
const PAYPAL_STATUS = '/checkout/paypal/app/status?transId=';
const PAYPAL_ERROR = '/checkout/paypal/app/error';
const failedPaths = ['checkout/status', 'checkout/cancel-transaction'];

/**
 * A payment on the pages of a gateway. Only the shop knows whether it has worked: it is asked until
 * it has been heard, and meanwhile nothing can be paid a second time.
 */
export class PaymentVisit extends ChangeNotifier implements Required<WebPageListener> {
  isLoading = true;
  /** The gateway's page is out of reach. */
  hasFailed = false;
  /** The shop is asked whether the order stands. */
  isChecking = false;
  isOffline = false;
  /** Counts how often the gateway has been opened. */
  round = 0;

  private isOver = false;
  private orderId: string | undefined;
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

  get isPayPal(): boolean {
    return this.payment.mode === PAYPAL;
  }

  started(url: string): void {
    if (!this.isPayPal) return;
    if (url.includes(PAYPAL_STATUS)) {
      this.orderId = new URL(url).searchParams.get('transId') ?? undefined;
      this.returned();
    } else if (url.includes(PAYPAL_ERROR)) this.finish(() => this.end.failed());
    this.loaded();
  }

  finished(url: string): void {
    if (this.isPayPal) return;
    const { callbackUrl } = this.payment;
    if (callbackUrl && url.includes(callbackUrl)) this.returned();
    else if (failedPaths.some((path) => url.includes(path))) this.finish(() => this.end.failed());
    this.loaded();
  }

  failed(url: string): void {
    this.finished(url);
    this.hasFailed = true;
    this.notifyListeners();
  }

  /** The gateway names its order. */
  posted(message: string): void {
    if (this.isPayPal) return;
    const id = orderIdIn(message);
    if (id !== undefined) this.orderId = id;
  }

  back(): void {
    if (this.isChecking) {
      if (this.isOffline) this.finish(() => this.end.postponed());
    } else if (this.orderId === undefined) this.finish(() => this.end.left());
    else void this.check(() => this.finish(() => this.end.left()));
  }

  /** Opens the gateway anew, unless what was begun there has been paid by now. */
  readonly openAgain = (): void => {
    if (this.orderId === undefined) this.open();
    else void this.check(() => this.open());
  };

  override dispose(): void {
    this.isOver = true;
    this.unfollow();
    this.endPause?.();
    super.dispose();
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

  /** The gateway has handed her back. */
  private returned(): void {
    void this.check(({ error }) => this.finish(() => this.end.failed(error)));
  }

  /** `otherwise` is what it means that there is no order. */
  private async check(otherwise: (answer: OrderConfModel) => void): Promise<void> {
    if (this.isChecking || this.isOver) return;
    this.isChecking = true;
    this.notifyListeners();
    const order = await this.ask();
    if (this.isOver) return;
    if (order.message === 'Success') this.finish(() => this.end.confirmed(order));
    else if (order.unheard) this.finish(() => this.end.failed(order.error));
    else {
      this.isChecking = false;
      otherwise(order);
    }
  }

  private async ask(): Promise<OrderConfModel> {
    const { mode = 'NA' } = this.payment;
    for (this.tries = 1; ; this.tries += 1) {
      const order = await new PaymentProvider().getPaymentStatus(mode, this.orderId ?? 'NA');
      const isLast = this.tries >= MOST_TRIES && !this.isOffline;
      if (!order.unheard || isLast || this.isOver) return order;
      await this.pause();
    }
  }

  /** Lasts until the connection is back, if there is none. */
  private pause(): Promise<void> {
    return new Promise((resolve) => {
      this.endPause = resolve;
      if (!this.isOffline) setTimeout(resolve, PAUSE * this.tries);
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
