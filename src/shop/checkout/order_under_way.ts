import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { prefs } from '@/core/state/preferences';
import { bool, int, object, orElse, record, text, type Of } from '@/core/utils/json_record';
import { quietly } from '@/core/utils/quietly';
import { within } from '@/core/utils/within';
import { connection } from '@/platform/connection';
import { lifecycle } from '@/platform/lifecycle';
import { shopperForgotten } from '@/shop/account/forget_shopper';
import { LoginProvider } from '@/shop/account/login_provider';
import { REQUEST_LIMIT } from '@/shop/backend/metered_request';
import { PATIENCE } from '@/shop/backend/owner';
import type { OrderConfirmationProps } from '@/shop/navigation/pages';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { BAG_EMPTY, OrderNotes } from './checkout_provider';
import type { OrderConfModel } from './order_conf_model';
import { OrderTracking } from './order_tracking';
import { PaymentProvider } from './payment_provider';

/** In milliseconds. Each pause between two questions is twice the one before, up to the longest. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 30_000;
const ONE_DAY = 24 * 60 * 60 * 1000;

const KEY = 'order-under-way';

const Order = record({
  customerId: text('customer_id'),
  /** Tells orders apart, too. */
  begunAt: orElse(int('begun_at'), 0),
  /** The payment mode, as the purchase event names it. */
  mode: orElse(text('mode'), 'NA'),
  isCod: bool('is_cod'),
  /** Paid on the pages of a bank. The app sends all other orders itself. */
  isAtBank: bool('is_at_bank'),
  notes: object('notes', OrderNotes),
  /** The highest number among her orders before this one, 0 if she had none. */
  latestBefore: int('latest_before'),
  /** The order's number, if the bank's page has told it. */
  reference: text('reference'),
  /** She expects news: she has placed the order, or came back from the bank, or was promised it. */
  isAwaited: bool('is_awaited'),
  /** The request with which the app has sent the order is over. */
  wasSent: bool('was_sent'),
  /** The shop is asked until it knows. Not so while she is at the bank, or the order on its way. */
  isInDoubt: bool('is_in_doubt'),
  /** The shop has said that there is no such order. It is asked once more before the next one. */
  isRefused: bool('is_refused'),
});
type Order = Of<typeof Order>;
type NewOrder = Pick<Order, 'mode' | 'isCod' | 'isAtBank' | 'notes'>;

/** What became of an order. If it wasn't placed, its `model` has an error. */
export interface Outcome extends OrderConfirmationProps {
  isAwaited: boolean;
  /** How much is in the bag now; undefined if the shop doesn't say so within ten seconds. */
  leftInBag: Promise<number | undefined>;
}

type Listener = (outcome: Outcome) => void;

const UNKNOWN: OrderConfModel = { error: FAILURE_TEXT, unheard: true };
const NOT_PLACED: OrderConfModel = { error: FAILURE_TEXT };

/**
 * Knows the order that the shopper is paying for or has sent, and alone asks the shop what became
 * of it. Pages show what it knows.
 *
 * An order begins when the bank's page has opened, or when the app sends it. Nothing is asked until
 * she has left the bank, or until the answer to the app's own request is lost. From then on the shop
 * is asked until it knows, whichever page is open. The order is stored, so that the asking goes on
 * after a restart.
 */
class OrderUnderWay {
  /** The number of her latest order when the payment page opened. */
  private latestOrder: number | undefined;
  private following: Promise<void> | undefined;
  private endPause: (() => void) | undefined;
  private listeners: Listener[] = [];

  constructor() {
    // What she has typed doesn't stay on the phone, but the order is still hers when she is back.
    shopperForgotten.addListener(() => this.note({ notes: undefined }));
  }

  /** Undefined if there is none, or if it is another shopper's. */
  get order(): Order | undefined {
    const { stored } = this;
    return stored?.customerId === currentShopper.holder ? stored : undefined;
  }

  private get stored(): Order | undefined {
    const stored = prefs().getString(KEY);
    const order = stored === undefined ? undefined : Order.fromJson(JSON.parse(stored));
    return order && Date.now() - order.begunAt < ONE_DAY ? order : undefined;
  }

  /** Call when the payment page loads: an order with a higher number is the next one. */
  async noteLatestOrder(): Promise<void> {
    this.latestOrder = undefined;
    this.latestOrder = await MyOrderProvider.latestOrder();
  }

  /** Call when the bank's page has opened. The order takes the place of an earlier one. */
  begin(order: NewOrder): Order {
    const begun = {
      ...order,
      customerId: currentShopper.holder,
      begunAt: Date.now(),
      latestBefore: this.latestOrder,
      isAwaited: !order.isAtBank,
    };
    keep(begun);
    return begun;
  }

  note(more: Partial<Order>): void {
    const { stored } = this;
    if (stored) keep({ ...stored, ...more });
  }

  /** Places an order without a bank, and resolves when it is known what became of it. */
  async send(order: NewOrder, place: () => Promise<OrderConfModel>): Promise<void> {
    const sent = this.begin(order);
    const answer = await place();
    if (!isSame(sent, this.stored)) return;
    this.note({ wasSent: true });
    // A request may arrive twice. The second one is then told that the bag is empty.
    const mayBeSecond = answer.code === BAG_EMPTY && (await newOrder(sent.latestBefore)) !== 0;
    if (!answer.unheard && !mayBeSecond) return this.learned(sent, answer, false);
    const known = this.follow();
    // Nobody waits if her session has ended. She is told when she is back.
    if (this.order) await known;
  }

  /** Asks at once, and again and again, until the shop has said what became of the order. */
  follow(): Promise<void> {
    this.note({ isInDoubt: !this.stored?.isRefused });
    this.endPause?.();
    this.following ??= this.keepAsking().finally(() => (this.following = undefined));
    return this.following;
  }

  async ask(): Promise<void> {
    const { order } = this;
    if (order) this.learned(order, await (order.isAtBank ? paid(order) : placed(order)), true);
  }

  /** The newest listener alone hears what became of an order, until it stops listening. */
  listen(listener: Listener): () => void {
    this.listeners.push(listener);
    return () => {
      this.listeners = this.listeners.filter((other) => other !== listener);
    };
  }

  /**
   * For a page on which she waits while `work` finds out. Gives undefined if there is no news within
   * `patience`.
   */
  async hear(work: () => Promise<void>, patience = PATIENCE): Promise<Outcome | undefined> {
    let stop = () => {};
    const news = new Promise<Outcome>((resolve) => (stop = this.listen(resolve)));
    const outcome = await within(patience, Promise.race([news, work().then(() => undefined)]));
    stop();
    return outcome;
  }

  private async keepAsking(): Promise<void> {
    let length = FIRST_PAUSE;
    while (this.stored?.isInDoubt) {
      const wasCutShort = await this.pause(this.ask(), length);
      length = wasCutShort ? FIRST_PAUSE : Math.min(2 * length, LONGEST_PAUSE);
    }
  }

  /**
   * Waits for the answer, and then so many milliseconds more. Gives true at once if the connection,
   * the app or the shopper is back: an old question may hang for long.
   */
  private async pause(answer: Promise<void>, length: number): Promise<boolean> {
    const end = new Promise<true>((resolve) => (this.endPause = () => resolve(true)));
    const stops = [
      connection.onChange((type) => type !== 'none' && this.endPause?.()),
      lifecycle.onChange((state) => state === 'resumed' && this.endPause?.()),
      currentShopper.addListener(() => this.endPause?.()),
    ];
    const isEarly = await Promise.race([end, answer.then(() => within(length, end))]);
    for (const stop of stops) stop();
    return isEarly === true;
  }

  private learned(asked: Order, model: OrderConfModel, isOnline: boolean): void {
    const { order } = this;
    // Another answer may have come first, or a new order has taken the place of this one.
    if (model.unheard || !order || !isSame(asked, order)) return;
    const isPlaced = model.error === undefined;
    if (!isPlaced && order.isRefused) return;
    if (isPlaced) {
      prefs().remove(KEY);
      void quietly(() => OrderTracking.orderSuccess(model, order.mode));
    } else this.note({ isRefused: true, isInDoubt: false });
    // Whoever follows the order needn't wait for the next question.
    this.endPause?.();
    const count = LoginProvider.getBagCount().then(({ data }) => data?.cartCount);
    const { isCod = false, isAwaited = false } = order;
    const leftInBag = within(PATIENCE, count);
    this.listeners.at(-1)?.({ model, isOnline, isCod, isAwaited, leftInBag });
  }
}

export const orderUnderWay = new OrderUnderWay();

const keep = (order: Order): void => prefs().set(KEY, JSON.stringify(Order.toJson(order)));

const isSame = (one: Order, other: Order | undefined): boolean => one.begunAt === other?.begunAt;

/** Whether an order was paid: the acknowledgement decides. */
async function paid({ reference, latestBefore }: Order): Promise<OrderConfModel> {
  const number = reference ?? (await newOrder(latestBefore));
  if (number === undefined) return UNKNOWN;
  if (number !== 0) return PaymentProvider.getPaymentStatus(String(number));
  // The order may not be on her list yet. But without a number, the shop may name an earlier one.
  const answer = await PaymentProvider.getPaymentStatus('NA');
  const isEarlier = (answer.data?.orderId ?? 0) <= latestBefore!;
  return answer.error === undefined && isEarlier ? NOT_PLACED : answer;
}

/** Whether an order was placed whose answer got lost: her list of orders decides. */
async function placed({ latestBefore, wasSent, begunAt }: Order): Promise<OrderConfModel> {
  const number = await newOrder(latestBefore);
  if (number === undefined) return UNKNOWN;
  if (number !== 0) {
    const answer = await PaymentProvider.getPaymentStatus(String(number));
    return answer.error === undefined ? answer : { data: { orderId: number, isGift: false } };
  }
  const isOnItsWay = !wasSent && Date.now() - begunAt < REQUEST_LIMIT;
  if (isOnItsWay) return UNKNOWN;
  const { data } = await LoginProvider.getBagCount();
  return data?.cartCount ? NOT_PLACED : UNKNOWN;
}

/** The number of an order that is newer than `latestBefore`, or 0; undefined if nobody knows. */
async function newOrder(latestBefore: number | undefined): Promise<number | undefined> {
  if (latestBefore === undefined) return undefined;
  const latest = await MyOrderProvider.latestOrder();
  return latest !== undefined && latest <= latestBefore ? 0 : latest;
}
