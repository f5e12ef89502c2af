/*
 * Buys a product while the analytics service is failing and then compares what the app recorded
 * with what arrived at the sandbox. `watchKeys` listens to the requests from the start, while
 * `arrived` is asked again and again until the events have come through. The two meet at the end,
 * where the keys that were seen are looked for in everything that went elsewhere.
 */
import { expect, test, type Shop } from './shop';

interface Arrival {
  client: string;
  call: string;
  args: { messageId: string; userId?: string; properties: Record<string, unknown> };
}

async function arrived({ page }: Shop): Promise<Arrival[]> {
  const arrivals: Arrival[] = await (await page.request.get('/sandbox/arrivals')).json();
  return arrivals.filter(({ client }) => client === 'Segment');
}

/** Collects the session keys that the shop is sent, and all that goes to others without one. */
function watchKeys({ page }: Shop) {
  const keys = new Set<string>();
  const toOthers: string[] = [];
  // A request with the `x-trail-id` header gives up its key, and its other contents aren't kept.
  // From a request without it, the address, the body and all header values are kept for the search
  // at the end.
  page.on('request', (request) => {
    const { 'x-trail-id': key, ...headers } = request.headers();
    if (key) keys.add(key);
    else toOthers.push(request.url(), request.postData() ?? '', ...Object.values(headers));
  });
  return { keys, toOthers };
}

/**
 * Order and repeats are kept, so an event that arrives twice or too early makes the comparison
 * with the funnel fail.
 */
const named = (arrivals: Arrival[], names: readonly string[]) =>
  arrivals.map(({ call }) => call).filter((call) => names.includes(call));

test('the analytics get each event of a purchase once and in order, but never the session key', async ({
  shop,
  page,
}) => {
  // Triples the time limit of the test, since the poll below alone may take up to 60 seconds.
  test.slow();
  const funnel = ['Product Viewed', 'Product Added', 'Checkout Started', 'Order Completed'];
  const { top } = shop;
  const { keys, toOthers } = watchKeys(shop);
  const button = (name: string | RegExp) => top.getByRole('button', { name });
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/designer/piece/100701');
  await top.getByRole('radio', { name: 'M' }).tap();
  await button('ADD TO BAG').tap();
  await button(/^Bag\b/).tap();
  // While the analytics service fails, the app keeps the events and sends them later.
  await shop.steer({ fail: { status: 503, path: '/collector' } });
  await shop.proceedToPayment();
  await top.getByRole('radio', { name: 'Cash on Delivery' }).tap();
  await button('PLACE ORDER').tap();
  await expect(top).toContainText(/ORDER ID: \d{5}/);
  await expect(shop.toast).not.toContainText(/went wrong/i);
  await shop.steer({ fail: null });

  await expect
    .poll(async () => named(await arrived(shop), funnel), { timeout: 60_000 })
    .toEqual(funnel);
  const all = await arrived(shop);
  // A set drops equal ids, so the sizes differ as soon as one message has arrived twice, for
  // instance because it was sent again after a failure.
  expect(new Set(all.map(({ args }) => args.messageId)).size).toBe(all.length);
  const { orders } = await (await page.request.get('/sandbox/switches')).json();
  expect(all.find(({ call }) => call === 'Order Completed')!.args).toMatchObject({
    userId: '41027',
    properties: { order_id: orders[0].id, value: orders[0].payable },
  });
  const sent = (await shop.recorded('Segment', 'track')).map(({ event }) => event);
  // Application events and `identify` calls have no counterpart among the recorded `track` events,
  // so they are left out before the two lists are compared.
  const calls = all.map(({ call }) => call).filter((call) => !call.startsWith('Application '));
  expect(calls.filter((call) => call !== 'identify')).toEqual(sent);

  const seen = [...toOthers, JSON.stringify([all, await shop.recorded()])].join('\n');
  expect([...keys], 'otherwise nothing was looked at').not.toEqual([]);
  // Shows that the gathered text has real content, as a search for the keys in an empty text would
  // find nothing either.
  expect(seen).toContain('trail_id');
  for (const key of keys) expect(seen).not.toContain(key);
});
