/*
 * Checks how the app finds out what became of an order when the shop's answer is late, lost or
 * contradictory. A small model of the shop, which each test changes as it goes, answers the
 * requests, and fake time moves the repeated questions along. Tests compare what the shop was
 * asked with the outcomes that the listener was told. The order of steps matters: the number of
 * the latest order must be noted before a new one begins, or the two can't be told apart.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { connection, type ConnectionType } from '@/platform/connection';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import { noNotes } from './checkout_provider';
import { orderUnderWay, type Outcome } from './order_under_way';
import { PaymentProvider } from './payment_provider';

const backend = testBackend();

const stands = (id: number) => Response.json({ message: 'Success', data: { order_id: id } });
/**
 * The shop refuses with status 202 and a code, unlike `busy`, which says nothing about the order.
 */
const refusal = (code: number) =>
  Response.json({ message: 'Blocker', data: { code, message: 'No' } }, { status: 202 });
const busy = () => Response.json({ message: 'Busy' }, { status: 503 });
/**
 * Typed as returning a response, though it only throws, so that it can take the place of
 * `shop.order`.
 */
const lost = (): Response => {
  throw new TypeError('Failed to fetch');
};

/** How the shop answers now. */
let shop: {
  orders: number[] | undefined;
  /** Undefined while the shop doesn't answer. */
  inBag: number | undefined;
  order: () => Response;
  acknowledge: (reference: string) => Response | Promise<Response>;
};
/**
 * The questions about orders in the order they were asked: 'list' for the list of her orders,
 * otherwise the reference that was asked about.
 */
let asked: string[];
let outcomes: Outcome[];
/** What waits for the connection: the order, and at some time the client of an outside service. */
let waiting: Set<(type: ConnectionType) => void>;
let stopListening: () => void;

const listen = () => {
  stopListening = orderUnderWay.listen((outcome) => outcomes.push(outcome));
};

// By default 1206 is her latest order, the bag holds one item, a new order becomes 1207, and the
// shop won't say what became of it.
beforeEach(() => {
  shop = { orders: [1206, 1204], inBag: 1, order: () => stands(1207), acknowledge: busy };
  asked = [];
  outcomes = [];
  waiting = new Set();
  backend.sent.mockImplementation(async (address) => {
    const url = String(address);
    // The last part of the path is the reference, so '/order-acknowledgement/1207' gives '1207'.
    const question = url.split('/').at(-1)!;
    if (url.includes('/order-acknowledgement/')) {
      asked.push(question);
      return shop.acknowledge(question);
    }
    if (url.includes('/insights')) {
      // Never settles, so whoever asks about the bag is left hanging instead of getting an error.
      if (shop.inBag === undefined) return new Promise(() => {});
      return Response.json({ message: 'Success', data: { cart_count: shop.inBag } });
    }
    // Whatever is neither a question about an order, the bag nor the list counts as placing the
    // order, so this check must come last.
    if (!url.includes('/user/orders')) return shop.order();
    asked.push('list');
    return shop.orders
      ? Response.json({ message: 'success', data: shop.orders.map((id) => ({ order_id: id })) })
      : busy();
  });
  // Keeps the listeners, so that a test can announce a connection itself.
  vi.spyOn(connection, 'onChange').mockImplementation((listener) => {
    waiting.add(listener);
    return () => void waiting.delete(listener);
  });
  currentShopper.signedIn({ customer_id: '7' });
  listen();
  // Vitest runs the returned function after the test. It looks up `stopListening` only then, so it
  // also stops a listener that the test has started anew.
  return () => stopListening();
});

const passing = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
/**
 * An outcome without an order number shows as 'none', so an empty list means that nothing has been
 * told yet.
 */
const ends = () => outcomes.map(({ model }) => model.data?.orderId ?? 'none');

async function payAtBank(reference?: string): Promise<void> {
  await orderUnderWay.noteLatestOrder();
  // Forgets the question for the list that noting the latest order has just caused, so tests see
  // only what is asked afterwards.
  asked = [];
  orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes: noNotes() });
  orderUnderWay.note({ reference });
}

async function orderOnDelivery(): Promise<void> {
  await orderUnderWay.noteLatestOrder();
  const way = { mode: 'Cash On Delivery', isCod: true, notes: noNotes() };
  // Not awaited, because in some tests the answer is held back or lost. Moving the clock by 0 lets
  // the work that is already due run.
  void orderUnderWay.send(way, () => PaymentProvider.codPayment());
  await passing(0);
}

/**
 * Knows one order, which it returns for its own number and for 'NA', the question without a
 * number. Any other number is refused.
 */
const latestIs = (id: number) => (reference: string) =>
  reference === 'NA' || reference === String(id) ? stands(id) : refusal(1904);
const unpaid = () => refusal(1904);

// Each row gives the bank's number, her list, the shop's answer, the expected questions and the
// expected outcomes. Without a number, the list decides: 1207 on top is newer than the noted 1206,
// so it is asked about by number. If 1206 is still on top, the app asks with 'NA', and an answer
// of 1206 is the older order, so hers was not placed.
test.each([
  ['that the bank has named', '1207', [1206], latestIs(1207), ['1207'], [1207]],
  ['that was not paid', '1207', [1206], unpaid, ['1207'], ['none']],
  ['that was not paid, unlike a later one', '1207', [1208], latestIs(1208), ['1207'], ['none']],
  ['without a number', undefined, [1207, 1206], latestIs(1207), ['list', '1207'], [1207]],
  ['that is not in her list yet', undefined, [1206], latestIs(1207), ['list', 'NA'], [1207]],
  [
    'in whose place an older one is named',
    undefined,
    [1206],
    latestIs(1206),
    ['list', 'NA'],
    ['none'],
  ],
  ['about which nobody knows', undefined, undefined, latestIs(1207), ['list'], []],
])('an order %s is told rightly', async (_, reference, orders, acknowledge, questions, result) => {
  // Must come before the row's answers apply, so that 1206 is noted as the order before this one.
  await payAtBank(reference);
  Object.assign(shop, { orders, acknowledge });
  await orderUnderWay.ask();
  expect([asked, ends()]).toEqual([questions, result]);
});

test('news that comes before anybody listens stays stored, and is told to the first who does', async () => {
  await payAtBank('1207');
  shop.acknowledge = latestIs(1207);
  stopListening();
  void orderUnderWay.ask();
  await passing(1);
  // Although the shop has said yes by now, the order must not be forgotten before somebody was
  // told.
  expect(orderUnderWay.order?.reference).toBe('1207');
  listen();
  await passing(0);
  expect([orderUnderWay.order, ends()]).toEqual([undefined, [1207]]);
});

// Each row gives her list after sending, the items in the bag, the seconds that pass and the
// outcomes. With items left in the bag, nothing is said after 45 seconds, but after 65 the order
// counts as not placed. An empty bag speaks for the order, so at 65 seconds it is still open and
// only by 340 is it given up.
test.each([
  ['was placed', [1207, 1206], 0, 0, [1207]],
  ['is still with the shop', [1206], 2, 45, []],
  ['was not placed', [1206], 2, 65, ['none']],
  ['has emptied the bag, but is not in her list yet', [1206], 0, 65, []],
  ['is not in her list after five minutes, though her bag is empty', [1206], 0, 340, ['none']],
  ['can’t be found out', undefined, 2, 65, []],
])('an order whose answer got lost %s', async (_, orders, inBag, seconds, result) => {
  const purchases = vi.spyOn(EngagementService, 'trackEvent').mockResolvedValue();
  Object.assign(shop, { order: lost, inBag });
  const place = shop.order;
  // Changes the list only when the order is sent. Changed earlier, 1207 would be noted as the
  // order before this one and could not be recognized as new.
  shop.order = () => {
    shop.orders = orders;
    return place();
  };
  await orderOnDelivery();
  await passing(seconds);
  expect(ends()).toEqual(result);
  const reported = purchases.mock.calls.filter(([name]) => name === 'Order Completed');
  // However the order was found, its purchase is reported exactly once, and one that wasn't found
  // is not reported.
  expect(reported).toHaveLength(result[0] === 1207 ? 1 : 0);
});

// The shop refuses both orders alike, and only the list differs: 1207 on it, newer than the noted
// 1206, outweighs the refusal.
test.each([
  ['', [1206], { error: 'Changed', code: 1933 }],
  [', but was taken', [1207, 1206], { data: { orderId: 1207, isGift: false } }],
])('an order that the shop seems not to take%s is told at once', async (_, orders, model) => {
  const data = { message: 'Changed', code: 1933 };
  shop.order = () => {
    shop.orders = orders;
    return Response.json({ message: 'Sorry', data }, { status: 202 });
  };
  await orderOnDelivery();
  // No time has passed since sending, so the outcome can't have come from a later question.
  expect(outcomes).toMatchObject([{ model }]);
});

test('an emptied bag speaks for a paid order until it is listed, whatever she puts in next', async () => {
  await payAtBank();
  Object.assign(shop, { acknowledge: unpaid, inBag: 0 });
  void orderUnderWay.follow();
  await passing(0);
  // If only the present count mattered, this item would look like one that the order had left
  // behind. That the bag was once empty must be remembered.
  shop.inBag = 1;
  await passing(60);
  expect(ends()).toEqual([]);
  Object.assign(shop, { orders: [1207], acknowledge: latestIs(1207) });
  await passing(30);
  expect(ends()).toEqual([1207]);
});

test('an order that was found stays stored until she can be told', async () => {
  await payAtBank('1207');
  // The shop knows the order, but the question about the bag hangs. The news is held back for it,
  // though only until ten seconds are over.
  Object.assign(shop, { acknowledge: latestIs(1207), inBag: undefined });
  void orderUnderWay.follow();
  await passing(9);
  expect([orderUnderWay.order?.reference, ends()]).toEqual(['1207', []]);
  await passing(1);
  expect([orderUnderWay.order, ends()]).toEqual([undefined, [1207]]);
});

test('once she goes on, the next bag doesn’t get her notes, though the shop won’t speak of the order', async () => {
  await payAtBank('1207');
  expect(orderUnderWay.order?.notes).toEqual(noNotes());
  // The empty bag alone is enough to drop the notes, since the acknowledgement still answers that
  // it is busy.
  shop.inBag = 0;
  void orderUnderWay.follow();
  await passing(0);
  expect(orderUnderWay.order?.notes).toBeUndefined();
});

test('an order is stored before it is sent, in case the app is closed in that moment', async () => {
  // Replaced on the next line, because a promise runs its function at once. Calling it later
  // completes the storing.
  let store = () => {};
  vi.spyOn(prefs(), 'flush').mockReturnValue(new Promise((resolve) => (store = resolve)));
  const sent = vi.spyOn(PaymentProvider, 'codPayment');
  await orderOnDelivery();
  // Everything that was due has run, so only the unfinished storing can be holding the order back.
  expect(sent).not.toHaveBeenCalled();
  store();
  await passing(0);
  expect(ends()).toEqual([1207]);
});

// First the list fails, and waiting must still bring the number 1206. Then no request is ever
// answered, and the wait ends after 9 + 1 seconds, so that she can pay nevertheless.
test('an order waits for the number of the one before it, but for ten seconds at most', async () => {
  shop.orders = undefined;
  await orderUnderWay.noteLatestOrder();
  shop.orders = [1206];
  await orderUnderWay.awaitLatestOrder();
  expect(orderUnderWay.begin({ mode: 'upi', notes: noNotes() }).latestBefore).toBe(1206);

  backend.sent.mockReturnValue(new Promise(() => {}));
  void orderUnderWay.noteLatestOrder();
  const ready = vi.fn();
  void orderUnderWay.awaitLatestOrder().then(ready);
  await passing(9);
  expect(ready).not.toHaveBeenCalled();
  await passing(1);
  expect(ready).toHaveBeenCalled();
});

// Two orders are open: 1207, about which the shop is silent, and 1208, which it refuses. The
// refusal must be told without closing 1207, which is found within the next ten seconds.
test('an order in doubt is followed again if the one that she placed after it was not paid', async () => {
  await payAtBank('1207');
  void orderUnderWay.follow();
  await passing(0);
  await payAtBank('1208');
  shop.acknowledge = (reference) => (reference === '1208' ? unpaid() : busy());
  void orderUnderWay.follow();
  await passing(0);
  expect(ends()).toEqual(['none']);
  shop.acknowledge = latestIs(1207);
  await passing(10);
  expect(ends()).toEqual(['none', 1207]);
});

test('the shop is asked until it knows, at once when the connection returns, and told once', async () => {
  await payAtBank('1207');
  void orderUnderWay.follow();
  await passing(100);
  // Fixes the pace of asking at seven questions in the first 100 seconds.
  expect(asked).toHaveLength(7);
  shop.acknowledge = latestIs(1207);
  // Calls whoever waits for the connection, which brings the eighth question without any time
  // passing on the clock.
  for (const connected of waiting) connected('wifi');
  await vi.waitFor(() => expect([asked.length, ends()]).toEqual([8, [1207]]));
  await passing(100);
  // After a yes the questions must stop, so another 100 seconds add none.
  expect(asked).toHaveLength(8);
});

test('whoever is offline isn’t told so again and again while the app asks', async () => {
  await payAtBank('1207');
  vi.spyOn(connection, 'current').mockResolvedValue('none');
  void orderUnderWay.follow();
  expect(await backend.toast()).toBeUndefined();
});

test('nobody else hears of her order, and she does when she is back', async () => {
  await payAtBank('1207');
  void orderUnderWay.follow();
  await passing(0);
  shop.acknowledge = latestIs(1207);
  currentShopper.signedOut();
  await passing(100);
  currentShopper.signedIn({ customer_id: '8' });
  await passing(100);
  // For the second shopper there is no order, and the single question dates from before the first
  // one signed out.
  expect([orderUnderWay.order, asked, outcomes]).toEqual([undefined, ['1207'], []]);
  currentShopper.signedIn({ customer_id: '7' });
  await passing(0);
  expect(ends()).toEqual([1207]);
});

test('if her session ends with the order, she hears of it when she is back', async () => {
  // The session ends while the request is on its way, so the answer is lost with nobody signed in
  // to be told.
  shop.order = () => {
    currentShopper.signedOut();
    return lost();
  };
  await orderOnDelivery();
  await passing(60);
  expect(outcomes).toEqual([]);
  currentShopper.signedIn({ customer_id: '7' });
  await passing(0);
  // The 60 seconds also count while she is away, so the outcome is there as soon as she is back.
  expect(ends()).toEqual(['none']);
});

test('a refusal is told once, and the shop may still change its mind', async () => {
  await payAtBank('1207');
  shop.acknowledge = unpaid;
  await orderUnderWay.ask();
  // The second no brings no second outcome, as the check below shows with a single 'none'.
  await orderUnderWay.ask();
  // As when the app starts again.
  shop.acknowledge = busy;
  void orderUnderWay.follow();
  await passing(0);
  // The order stays stored with its stage, which is how a later yes can still be told.
  expect([orderUnderWay.order?.stage, ends()]).toEqual(['refused', ['none']]);
  shop.acknowledge = latestIs(1207);
  await orderUnderWay.follow();
  expect(ends()).toEqual(['none', 1207]);
});

test('an order that isn’t on her list yet doesn’t pass for the next one', async () => {
  await orderOnDelivery();
  // As when the app starts again.
  Object.assign(orderUnderWay, { latestOrder: undefined });
  // 1207 was placed, but her list still begins with 1206, so 1206 is also noted as the order
  // before this second one.
  shop.order = lost;
  await orderOnDelivery();
  shop.orders = [1207, 1206];
  await passing(65);
  // The 1207 that now shows up in the list was already told as the first order, so the second,
  // which was lost, counts as not placed.
  expect(ends()).toEqual([1207, 'none']);
});

test('she may pay what an earlier page of the bank has asked for, even after the first no', async () => {
  await payAtBank('1207');
  orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes: noNotes() });
  // The new attempt gets its own number, but 1207 stays a candidate, because the earlier page can
  // still be paid.
  orderUnderWay.note({ reference: '1208' });
  shop.acknowledge = unpaid;
  await orderUnderWay.ask();
  shop.acknowledge = latestIs(1207);
  await orderUnderWay.follow();
  // Each round asks about the newest number first and then the earlier one. Two refusals make one
  // 'none', and the later yes for 1207 is told after it.
  expect([asked, ends()]).toEqual([
    ['1208', '1207', '1208', '1207'],
    ['none', 1207],
  ]);
});

test('the first yes counts, though the bank’s page has told another number since', async () => {
  await payAtBank('1207');
  orderUnderWay.note({ reference: '1208' });
  // The question about 1208 never returns, so the yes for 1207 must count without waiting for it.
  shop.acknowledge = (one) => (one === '1207' ? stands(1207) : new Promise(() => {}));
  void orderUnderWay.follow();
  await passing(0);
  expect(ends()).toEqual([1207]);
});

test('a page that waits hears of it first, but for ten seconds at most', async () => {
  await payAtBank('1207');
  // Not awaited yet, since the wait can only end once the clock is moved.
  const waited = orderUnderWay.hear(() => orderUnderWay.follow());
  await passing(10);
  expect(await waited).toBeUndefined();
  shop.acknowledge = unpaid;
  const heard = orderUnderWay.hear(() => orderUnderWay.follow());
  await passing(0);
  // The outcome goes to the page that waits, and the general listener doesn't get it as well.
  expect([(await heard)?.model.error, outcomes]).toEqual(['No', []]);
});

test('an order is given up after a day', async () => {
  await payAtBank('1207');
  // Stops the date 25 hours ahead, which is 25 × 3,600,000 = 90,000,000 ms, while the timers can
  // still be moved on.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 25 * 3_600_000);
  void orderUnderWay.follow();
  await passing(100);
  // The order is dropped for its age alone, before the shop is asked even once.
  expect([orderUnderWay.order, asked]).toEqual([undefined, []]);
});
