import { expect, test, vi } from 'vitest';
import { crashlytics } from './crashlytics';
import { firebaseAnalytics } from './firebase_analytics';
import { firebaseMessaging } from './firebase_messaging';
import { HttpMetric } from './firebase_performance';
import { startServices } from './late_client';
import { RemoteConfig } from './remote_config';

type Answer = (asked: { key?: string }) => unknown;
type Call = [method: string, asked: Record<string, unknown>];

const phone = vi.hoisted(() => ({ calls: [] as Call[], answers: {} as Record<string, Answer> }));

/** Like the phone's own plugins, these take any name for a method. */
vi.mock('@capacitor/core', () => ({
  Capacitor: { isNativePlatform: () => true, isPluginAvailable: () => true },
  registerPlugin: () =>
    new Proxy(
      {},
      {
        get: (_, method: string) => async (asked: Record<string, unknown>) => {
          phone.calls.push([method, asked]);
          return phone.answers[method]?.(asked);
        },
      },
    ),
}));

const argsOf = (method: string) =>
  phone.calls.filter(([name]) => name === method).map(([, asked]) => asked);

test("calls to Firebase wait until the services may load, and until then the last run's push token is used", async () => {
  phone.answers.getToken = () => ({ token: 'today' });
  expect(await firebaseMessaging.getToken()).toBeUndefined();
  const login = { method: 'email', event_label: null, items: [{ item_id: '7', discount: null }] };
  await firebaseAnalytics.logEvent('login', login);
  Object.assign(login, { anonymousId: 'added later' });
  const error = new TypeError('x is undefined');
  error.stack = `TypeError: x is undefined
    at Bag.add (https://localhost/assets/start-a1.js:9:4120)
    at async Promise.all (index 0)
    at https://localhost/assets/pdp-b2.js:1:77`;
  crashlytics.recordError(error, { fatal: true });
  expect(phone.calls).toEqual([]);

  startServices();
  await vi.waitFor(async () => expect(await firebaseMessaging.getToken()).toBe('today'));
  expect(argsOf('logEvent')).toEqual([
    { name: 'login', params: { method: 'email', items: [{ item_id: '7' }] } },
  ]);
  expect(argsOf('recordException')).toEqual([
    {
      message: 'TypeError: x is undefined',
      stacktrace: [
        { functionName: 'Bag.add', fileName: 'start-a1.js:9', lineNumber: 4120 },
        { functionName: '(anonymous)', fileName: 'pdp-b2.js:1', lineNumber: 77 },
      ],
      keysAndValues: [{ key: 'fatal', value: true, type: 'boolean' }],
    },
  ]);
});

test('requests are measured under an address without ids and search words, one at a time for each address', async () => {
  const first = new HttpMetric('https://shop.in/korvex/v1/users/12/wallet/summary?page=2', 'GET');
  const second = new HttpMetric('https://shop.in/korvex/v1/users/13/wallet/summary', 'GET');
  const search = new HttpMetric('https://shop.in/user/orders/search/red%20saree', 'GET');
  for (const metric of [first, second, search]) await metric.start();
  await second.stop();
  Object.assign(first, { httpResponseCode: 200, responsePayloadSize: 512 });
  await first.stop();
  await second.start();

  const traceName = 'GET /korvex/v1/users/*/wallet/summary';
  const searchName = 'GET /user/orders/search/*';
  const calls = phone.calls.slice(phone.calls.findIndex(([method]) => method === 'startTrace'));
  expect(calls).toEqual([
    ['startTrace', { traceName }],
    ['startTrace', { traceName: searchName }],
    ['putAttribute', { traceName, attribute: 'status', value: '200' }],
    ['putMetric', { traceName, metricName: 'payload_size', num: 512 }],
    ['stopTrace', { traceName }],
    ['startTrace', { traceName }],
  ]);
});

test("values from Firebase's console replace the defaults, and stay when Firebase can't be reached", async () => {
  const console = { hitsperpage: '24', listing_cache: 'true' } as Record<string, string>;
  phone.answers.getString = ({ key = '' }) =>
    key in console ? { value: console[key], source: 2 } : { value: '', source: 0 };
  const config = new RemoteConfig(async () => ['hitsperpage', 'listing_cache', 'offer'] as const);
  await config.setConfigSettings({ fetchTimeout: 1000, minimumFetchInterval: 10_000 });
  await config.fetchAndActivate();
  config.setDefaults({ offer: '15% off', hitsperpage: 40 });
  const read = () => [
    config.getInt('hitsperpage'),
    config.getBool('listing_cache'),
    config.getString('offer'),
  ];
  expect(read()).toEqual([24, true, '15% off']);
  expect(argsOf('setSettings')).toEqual([
    { fetchTimeoutInSeconds: 1, minimumFetchIntervalInSeconds: 10 },
  ]);

  phone.answers.fetchAndActivate = () => Promise.reject(new Error('offline'));
  await expect(config.fetchAndActivate()).rejects.toThrow('offline');
  expect(read()).toEqual([24, true, '15% off']);
});
