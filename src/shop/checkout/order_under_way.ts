import { until, ValueNotifier } from '@/core/state/change_notifier';
import { InternetConnection } from '@/core/state/connectivity';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { prefs } from '@/core/state/preferences';
import {
  bool,
  int,
  list,
  object,
  orElse,
  record,
  text,
  texts,
  type Field,
  type Of,
} from '@/core/utils/json_record';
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
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { BAG_EMPTY, OrderNotes } from './checkout_provider';
import type { OrderConfModel } from './order_conf_model';
import { OrderTracking } from './order_tracking';
import { PaymentProvider } from './payment_provider';

/** In milliseconds. An order that can't be stored is placed all the same. */
const STORING_TIME = 1000;

/** In milliseconds. Each pause between two questions is twice the one before, up to the longest. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 30_000;

/** In milliseconds since an order was begun. Its request may have been sent a little later. */
const OVER_AFTER = REQUEST_LIMIT + 10_000;
/** So long after an order was begun or has emptied her bag, it is on her list if it was placed. */
const LISTED_AFTER = 5 * 60 * 1000;
const ONE_DAY = 24 * 60 * 60 * 1000;

const KEY = storedKeys.orderUnderWay;

/**
 * - `begun`: she is at the bank, or the app's own request is on its way. Nothing is asked yet.
 * - `inDoubt`: the shop is asked until it knows.
 * - `refused`: the shop has said that there is no such order. As a bank may still hear from her, it
 *   is asked again when the app starts, when she comes back to it, and before the next order.
 */
type Stage = 'begun' | 'inDoubt' | 'refused';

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
  /** Those told before it: in the bank's app, she may still agree to what they stand for. */
  earlierReferences: orElse(list('earlier_references', texts), []),
  /** She expects news: she has placed the order, or came back from the bank, or was promised it. */
  isAwaited: bool('is_awaited'),
  /** When the shop has first said that her bag is empty since then. */
  emptiedAt: int('emptied_at'),
  stage: orElse(text('stage') as Field<Stage | undefined>, 'begun'),
  /** What the shop has said to the app's own request, if that leaves open what became of it. */
  answer: object('answer', record({ error: text('error'), code: int('code') })),
  /** The order that was in doubt when she ordered again, as it was stored. */
  earlier: text('earlier'),
});
type Order = Of<typeof Order>;
type NewOrder = Pick<Order, 'mode' | 'isCod' | 'isAtBank' | 'notes'>;

/** What became of an order. If it wasn't placed, its `model` has an error. */
export interface Outcome extends OrderConfirmationProps {
  isAwaited: boolean;
  /** How much is in the bag now; undefined if nobody knows. */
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
  /** The highest number among her orders, as far as the app knows. */
  private latestOrder: number | undefined;
  /** Whether her list has arrived. */
  private list: Promise<boolean> | undefined;
  private following: Promise<void> | undefined;
  private endPause: (() => void) | undefined;
  private readonly listeners = new ValueNotifier<readonly Listener[]>([]);

  constructor() {
    shopperForgotten.addListener(() => (this.latestOrder = undefined));
    // What she has typed doesn't stay on the phone, but the order is still hers when she is back.
    shopperForgotten.addListener(() => this.note({ notes: undefined }));
    // The next bag is no part of this order, and has a message of its own.
    BagCount.emptied.addListener(() => {
      const { order } = this;
      if (order) this.note({ notes: undefined, emptiedAt: order.emptiedAt ?? Date.now() });
    });
  }

  /** Undefined if there is none, or if it is another shopper's. */
  get order(): Order | undefined {
    const { stored } = this;
    return stored?.customerId === currentShopper.holder ? stored : undefined;
  }

  private get stored(): Order | undefined {
    const stored = prefs().getString(KEY);
    if (stored === undefined) return undefined;
    const order = read(stored);
    if (Date.now() - order.begunAt < ONE_DAY) return order;
    prefs().remove(KEY);
    return undefined;
  }

  /** Call when the payment page loads: an order with a higher number is the next one. */
  noteLatestOrder(): Promise<boolean> {
    this.list = MyOrderProvider.latestOrder().then((latest) => {
      if (latest === undefined) return false;
      // Her list may lack her last order for some minutes, and an older answer may come last.
      const told = prefs().getInt(storedKeys.toldOrder) ?? 0;
      this.latestOrder = Math.max(latest, told, this.latestOrder ?? 0);
      return true;
    });
    return this.list;
  }

  /**
   * Call before an order is placed. Waits for that number, because without it nobody could find out
   * about a lost order, but for ten seconds at most.
   */
  async awaitLatestOrder(): Promise<void> {
    const know = async () => (await this.list) || this.noteLatestOrder();
    await within(PATIENCE, know());
  }

  /**
   * Call when the bank's page has opened. The order takes the place of an earlier one, which comes
   * back if this one isn't placed.
   */
  begin(order: NewOrder): Order {
    const { order: earlier } = this;
    const isInDoubt = earlier?.stage === 'inDoubt';
    const begun: Order = {
      ...order,
      customerId: currentShopper.holder,
      begunAt: Date.now(),
      latestBefore: this.latestOrder,
      isAwaited: !order.isAtBank,
      stage: 'begun',
      earlierReferences: earlier && !isInDoubt ? referencesOf(earlier) : [],
      earlier: isInDoubt ? write({ ...earlier, notes: undefined }) : undefined,
    };
    prefs().set(KEY, write(begun));
    return begun;
  }

  note(more: Partial<Order>): void {
    const { stored } = this;
    if (!stored) return;
    // The bank's page may tell another number. The one before it still counts.
    const earlierReferences = referencesOf(stored);
    prefs().set(KEY, write({ ...stored, earlierReferences, ...more }));
  }

  /** Places an order without a bank, and resolves when it is known what became of it. */
  async send(order: NewOrder, place: () => Promise<OrderConfModel>): Promise<void> {
    const sent = this.begin(order);
    // First the phone stores the order, so that it is known if the app is closed in this moment.
    await within(STORING_TIME, prefs().flush());
    const answer = await place();
    // A request may arrive twice. The second one is then told that the bag is empty.
    const mayBeSecond = answer.code === BAG_EMPTY && (await newOrder(sent.latestBefore)) !== 0;
    if (!isSame(sent, this.stored)) return;
    if (!answer.unheard && !mayBeSecond) return this.learned(sent, answer, false, countBag());
    if (!answer.isLost) this.note({ answer });
    const known = this.follow();
    // Nobody waits if her session has ended. She is told when she is back.
    if (this.order) await known;
  }

  /**
   * Asks at once, and again and again, until the shop has said what became of the order. A no stays
   * a no, and is only asked about once more.
   */
  follow(): Promise<void> {
    if (this.stored?.stage === 'refused') return this.ask();
    this.note({ stage: 'inDoubt' });
    this.endPause?.();
    // Her next bag must not get the notes of this order, even if the question about it hangs.
    if (this.order) void countBag();
    this.following ??= this.keepAsking().finally(() => (this.following = undefined));
    return this.following;
  }

  /** Asks what became of the order, and then how much is in the bag. */
  async ask(): Promise<void> {
    const { order } = this;
    if (!order) return;
    const model = await (order.isAtBank ? paid(order) : placed(order));
    const inBag = countBag();
    if (model.unheard) return;
    const isMissing = model.error !== undefined && !order.reference;
    if (isMissing && (await this.mayBeListedLater(order, inBag))) return;
    await this.learned(order, model, true, inBag);
  }

  /**
   * The newest listener alone hears what became of an order, until it stops listening. The first one
   * tells her wherever she is; all others are pages on which she waits.
   */
  listen(listener: Listener): () => void {
    const { listeners } = this;
    listeners.value = [...listeners.value, listener];
    return () => {
      listeners.value = listeners.value.filter((other) => other !== listener);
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
    while (this.stored?.stage === 'inDoubt') {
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

  /** An emptied bag speaks for an order that isn't on her list yet, whatever is in the next one. */
  private async mayBeListedLater(
    { begunAt }: Order,
    inBag: Promise<number | undefined>,
  ): Promise<boolean> {
    const isCounted = (await inBag) !== undefined;
    const emptiedAt = this.order?.emptiedAt;
    if (isCounted && emptiedAt === undefined) return false;
    return Date.now() - (emptiedAt ?? begunAt) < LISTED_AFTER;
  }

  private async learned(
    asked: Order,
    model: OrderConfModel,
    isOnline: boolean,
    leftInBag: Promise<number | undefined>,
  ): Promise<void> {
    const { listeners } = this;
    // Right after the start, nobody could tell her yet.
    await until(listeners, () => listeners.value.length > 0);
    const isPageWaiting = listeners.value.length > 1;
    // If none is, she is told once the bag is counted. Until then, the order stays stored.
    if (!isPageWaiting) await leftInBag;
    const { order } = this;
    // Another answer may have come first, or a new order has taken the place of this one.
    if (!order || !isSame(asked, order)) return;
    const isPlaced = model.error === undefined;
    if (!isPlaced && order.stage === 'refused') return;
    if (isPlaced) {
      prefs().remove(KEY);
      this.latestOrder = Math.max(model.data?.orderId ?? 0, this.latestOrder ?? 0);
      prefs().set(storedKeys.toldOrder, this.latestOrder);
      void quietly(() => OrderTracking.orderSuccess(model, order.mode));
    } else if (order.earlier) {
      prefs().set(KEY, write({ ...read(order.earlier), notes: order.notes }));
      void this.follow();
    } else this.note({ stage: 'refused' });
    // Whoever follows the order needn't wait for the next question.
    this.endPause?.();
    const { isCod = false, isAwaited = false } = order;
    listeners.value.at(-1)?.({ model, isOnline, isCod, isAwaited, leftInBag });
  }
}

export const orderUnderWay = new OrderUnderWay();

const read = (stored: string): Order => Order.fromJson(JSON.parse(stored));
const write = (order: Order): string => JSON.stringify(Order.toJson(order));

/** The latest one comes first. A page that has loaded again may tell the same one. */
const referencesOf = ({ reference, earlierReferences }: Order): string[] =>
  Array.from(new Set(reference ? [reference, ...earlierReferences] : earlierReferences));

const isSame = (one: Order, other: Order | undefined): boolean => one.begunAt === other?.begunAt;

/** Whether an order was paid: the acknowledgement decides. */
async function paid(order: Order): Promise<OrderConfModel> {
  const { reference, latestBefore } = order;
  const questions = referencesOf(order).map((one) => PaymentProvider.getPaymentStatus(one));
  // The first yes counts. Nothing was paid only if the shop says a plain no to all of them.
  const hope =
    (await firstYes(questions)) ?? (await Promise.all(questions)).find(({ unheard }) => unheard);
  if (hope || reference) return hope ?? questions[0]!;
  const number = await newOrder(latestBefore);
  if (number === undefined) return UNKNOWN;
  if (number !== 0) return PaymentProvider.getPaymentStatus(String(number));
  // The order may not be on her list yet. But without a number, the shop may name an earlier one.
  const answer = await PaymentProvider.getPaymentStatus('NA');
  const isEarlier = (answer.data?.orderId ?? 0) <= latestBefore!;
  return answer.error === undefined && isEarlier ? NOT_PLACED : answer;
}

/** Comes as soon as the shop has said it, whatever the other questions do; undefined if it never does. */
const firstYes = (questions: Promise<OrderConfModel>[]): Promise<OrderConfModel | undefined> =>
  Promise.any(
    questions.map(async (question) => {
      const answer = await question;
      if (answer.error !== undefined) throw new Error(answer.error);
      return answer;
    }),
  ).catch(() => undefined);

/** Whether an order that the app has sent was placed: her list of orders decides. */
async function placed({ latestBefore, answer, begunAt }: Order): Promise<OrderConfModel> {
  // Without an answer, the shop may still be at work on the order.
  const isOver = answer !== undefined || Date.now() - begunAt >= OVER_AFTER;
  const number = await newOrder(latestBefore);
  if (number === undefined) return UNKNOWN;
  if (number !== 0) {
    const order = await PaymentProvider.getPaymentStatus(String(number));
    return order.error === undefined ? order : { data: { orderId: number, isGift: false } };
  }
  return isOver ? { error: answer?.error ?? FAILURE_TEXT, code: answer?.code } : UNKNOWN;
}

/** How much is in the bag; undefined if the shop doesn't say so within ten seconds. */
async function countBag(): Promise<number | undefined> {
  // Without a connection, the question would tell her so each time.
  if (!(await InternetConnection.checkInternet())) return undefined;
  const insights = await within(PATIENCE, LoginProvider.getBagCount());
  return insights?.data?.cartCount;
}

/** The number of an order that is newer than `latestBefore`, or 0; undefined if nobody knows. */
async function newOrder(latestBefore: number | undefined): Promise<number | undefined> {
  if (latestBefore === undefined) return undefined;
  const latest = await MyOrderProvider.latestOrder();
  return latest !== undefined && latest <= latestBefore ? 0 : latest;
}
