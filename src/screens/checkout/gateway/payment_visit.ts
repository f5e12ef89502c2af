import { appModel } from '@/core/state/app_models';
import { ChangeNotifier, type ValueNotifier } from '@/core/state/change_notifier';
import { ConnectivityStatus } from '@/core/state/connectivity';
import type { WebPageListener } from '@/platform/web_page';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { PATIENCE } from '@/shop/backend/owner';
import { orderUnderWay, type Outcome } from '@/shop/checkout/order_under_way';
import { orderNumberIn, paymentEnd, type Payment } from './payment_end';

/** How a payment can end. Exactly one of these is called, once. */
interface PaymentEnd {
  confirmed(order: Outcome): void;
  failed(reason?: string): void;
  /** The shopper has gone back without paying. */
  left(): void;
  /** The shopper has left before the shop knew whether she has paid. */
  postponed(to: 'home' | 'orders'): void;
}

/**
 * A payment on the pages of a bank. Whatever they say, only the shop knows whether it has worked.
 */
export class PaymentVisit extends ChangeNotifier implements Required<WebPageListener> {
  isLoading = true;
  /** The bank's page couldn't be loaded. */
  hasFailed = false;
  /** She waits until the shop has said whether the order was placed. */
  isChecking = false;
  isOffline = false;
  /** Counts how often the bank's page has been opened. */
  round = 0;

  private isOver = false;
  private isLate = false;
  /** A page of the bank has loaded, so the shopper may have paid. */
  private hasOpened = false;
  private stopWaiting = () => {};
  private readonly stopListening: () => void;

  constructor(
    private readonly payment: Payment,
    private readonly end: PaymentEnd,
    connectivity: ValueNotifier<ConnectivityStatus>,
  ) {
    super();
    const listen = () => this.connectionChanged(connectivity.value === ConnectivityStatus.Offline);
    this.stopListening = connectivity.addListener(listen);
    listen();
  }

  /** The shopper has waited for some time, and can go on. */
  get isSlow(): boolean {
    return this.isChecking && (this.isOffline || this.isLate);
  }

  get isPayPal(): boolean {
    return this.payment.mode === 'paypal';
  }

  started(url: string): void {
    if (this.isPayPal) this.arrived(url);
  }

  finished(url: string): void {
    if (!this.isPayPal) this.arrived(url);
  }

  failed(url: string): void {
    this.hasFailed = true;
    this.arrived(url);
  }

  /** The bank's page sends the number of its order. */
  posted(message: string): void {
    const reference = this.isPayPal ? undefined : orderNumberIn(message);
    if (reference === undefined) return;
    if (!this.hasOpened) this.begin();
    orderUnderWay.note({ reference });
  }

  /** The shopper may already have paid, even if the bank hasn't sent her back yet. */
  back(): void {
    const leave = () => this.finish(() => this.end.left());
    if (this.isSlow) this.postpone('home');
    else if (this.hasOpened) this.check(leave);
    else leave();
  }

  readonly viewOrders = (): void => this.postpone('orders');

  /** Opens the bank's page again, unless the order has been paid in the meantime. */
  readonly openAgain = (): void => {
    if (this.hasOpened) this.check(() => this.open());
    else this.open();
  };

  override dispose(): void {
    // A link from outside may have taken the place of this page.
    this.finish(() => {
      if (this.hasOpened) void orderUnderWay.follow();
    });
    this.stopListening();
    super.dispose();
  }

  /** From now on, the order of this payment is the one under way. */
  private begin(): void {
    this.hasOpened = true;
    const { mode = 'NA' } = this.payment;
    orderUnderWay.begin({ mode, isAtBank: true, notes: appModel(ShoppingBagProv).notes });
  }

  private arrived(url: string): void {
    const end = paymentEnd(this.payment, url);
    if (!this.hasOpened && (end || !this.hasFailed)) this.begin();
    if (end) {
      const { hasPaid, reference } = end;
      orderUnderWay.note({ isAwaited: hasPaid, ...(reference && { reference }) });
      const fail = ({ model }: Outcome) => this.end.failed(hasPaid ? model.error : undefined);
      this.check((outcome) => this.finish(() => fail(outcome)));
    }
    this.isLoading = false;
    this.notifyListeners();
  }

  private open(): void {
    this.round += 1;
    // She may still agree to what the last page has asked for, as in her bank's app.
    if (this.hasOpened) this.begin();
    this.isLoading = true;
    this.hasFailed = false;
    this.notifyListeners();
  }

  private connectionChanged(isOffline: boolean): void {
    const hasReturned = this.isOffline && !isOffline && !this.isOver;
    this.isOffline = isOffline;
    this.notifyListeners();
    if (hasReturned && !this.isChecking) this.openAgain();
  }

  /** `otherwise` runs if the shop says that there is no order. */
  private check(otherwise: (outcome: Outcome) => void): void {
    if (this.isChecking || this.isOver) return;
    this.isChecking = true;
    const late = setTimeout(() => {
      this.isLate = true;
      this.notifyListeners();
    }, PATIENCE);
    const stopListening = orderUnderWay.listen((outcome) => {
      this.stopWaiting();
      if (outcome.model.error === undefined) this.finish(() => this.end.confirmed(outcome));
      else otherwise(outcome);
    });
    this.stopWaiting = () => {
      clearTimeout(late);
      stopListening();
      this.isChecking = this.isLate = false;
    };
    this.notifyListeners();
    void orderUnderWay.follow();
  }

  private postpone(to: 'home' | 'orders'): void {
    // The page has promised to tell her.
    orderUnderWay.note({ isAwaited: true });
    void orderUnderWay.follow();
    this.finish(() => this.end.postponed(to));
  }

  private finish(tell: () => void): void {
    if (this.isOver) return;
    this.isOver = true;
    this.stopWaiting();
    tell();
  }
}
