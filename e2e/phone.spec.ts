/*
 * Runs the web app in a browser as if it were inside an Android phone. Capacitor's own bridge
 * script is loaded from the installed package, and `becomePhone` plays the native side: it takes
 * each message, notes it in `window.calls` and replies from `answers`. The first test reads those
 * calls back to check what was asked of the plugins and in which order. The second needs no
 * plugins and only gives the browser the insets of a phone's bars.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Locator } from '@playwright/test';
import { expect, test } from './shop';

type Call = [plugin: string, method: string, options: Record<string, unknown>];

/**
 * An ES module has no `require` of its own. This one finds the package wherever it is installed,
 * and the script is then read from a path next to its `package.json`.
 */
const { resolve } = createRequire(import.meta.url);
const capacitor = resolve('@capacitor/android/package.json').replace('package.json', 'capacitor');
const bridge = readFileSync(`${capacitor}/src/main/assets/native-bridge.js`, 'utf8');

/** What the phone's plugins answer. */
const answers = {
  App: { getInfo: { version: '1.0.0', build: '10000' }, getLaunchUrl: {} },
  AppUpdate: { getAppUpdateInfo: { updateAvailability: 1 } },
  Device: { getInfo: { model: 'Pixel', osVersion: '15' }, getId: { identifier: 'pixel' } },
  FirebaseAnalytics: { logEvent: {}, setEnabled: {} },
  FirebaseCrashlytics: { setEnabled: {} },
  FirebaseMessaging: {
    getToken: { token: 'to this phone' },
    checkPermissions: { receive: 'prompt' },
    requestPermissions: { receive: 'granted' },
  },
  FirebasePerformance: { startTrace: {}, stopTrace: {}, putAttribute: {}, putMetric: {} },
  FirebaseRemoteConfig: {
    setSettings: {},
    fetchAndActivate: {},
    getString: { value: 'Welcome, says the console', source: 2 },
  },
  Keyboard: { hide: {} },
  Network: { getStatus: { connected: true, connectionType: 'wifi' } },
  SecureStorage: { internalGetItem: { data: null } },
};

/** Stands in for the phone's side of Capacitor's bridge. */
function becomePhone(plugins: Record<string, Record<string, unknown>>): void {
  // Playwright sends this function to the page as text, so its body can use only its argument and
  // what the browser has, nothing from the module around it.
  const calls: Call[] = [];
  // The headers tell Capacitor which plugins and methods the phone has. A method missing from
  // `answers` is missing here too, except `addListener`, which each plugin gets.
  const headers = Object.entries(plugins).map(([name, methods]) => ({
    name,
    methods: [
      { name: 'addListener' },
      ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
    ],
  }));
  const phone = window as unknown as { Capacitor: { fromNative(answer: object): void } };
  const postMessage = (text: string) => {
    const { callbackId, pluginId, methodName, options } = JSON.parse(text);
    const data = plugins[pluginId]?.[methodName];
    calls.push([pluginId, methodName, options]);
    // The timer lets `postMessage` return before the answer comes, as it would from a real phone.
    // A call without an entry in `answers`, such as `addListener`, is noted but gets no reply.
    if (data) setTimeout(() => phone.Capacitor.fromNative({ callbackId, success: true, data }));
  };
  Object.assign(window, {
    calls,
    androidBridge: { postMessage },
    Capacitor: { Plugins: {}, PluginHeaders: headers },
  });
}

test('on a phone, texts come from the Firebase console, and home opens before any reports are sent', async ({
  shop,
  page,
}) => {
  // `becomePhone` has to run before the bridge: it puts a whole new `Capacitor` object on the
  // window and would wipe out what the bridge had added, `fromNative` among it.
  await page.addInitScript(becomePhone, answers);
  await page.addInitScript({ content: bridge });
  await shop.open();
  await expect(page.getByRole('heading', { name: 'Welcome, says the console' })).toBeVisible();

  const calls = () => page.evaluate(() => (window as unknown as { calls: Call[] }).calls);
  // Other events are logged as well. Those without a `screen_name` give undefined and are dropped
  // by `filter(Boolean)`.
  const screens = async () =>
    (await calls())
      .filter(([, method]) => method === 'logEvent')
      .map(([, , { params }]) => (params as { screen_name?: string }).screen_name)
      .filter(Boolean);
  await expect.poll(screens, { timeout: 40_000 }).toEqual(['Splash Screen', 'Home Page']);
  const order = (await calls()).map(([plugin, method]) => `${plugin}.${method}`);
  // Finds the first call to a Firebase plugin other than Remote Config, which is needed early for
  // the texts. `FirebaseAnalytics.logEvent` matches, `FirebaseRemoteConfig.getString` doesn't. If
  // no call matches, the result is -1 and the next check fails.
  const late = order.findIndex((call) => /^Firebase(?!RemoteConfig)/.test(call));
  expect(late).toBeGreaterThan(order.indexOf('AppUpdate.getAppUpdateInfo'));
  expect(order).toContain('FirebaseMessaging.requestPermissions');
});

test('the app’s titles and buttons stay clear of the phone’s own bars', async ({ shop, page }) => {
  const insets = { top: 32, bottom: 48 };
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets });
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  await shop.standStill();
  // The strip between the bars. In a window 740 pixels high it reaches from 32 to 692.
  const free = { from: insets.top, to: page.viewportSize()!.height - insets.bottom };
  const isFree = (place: Locator) =>
    place.evaluate((element, { from, to }) => {
      // A range measures the content and not the element's box, because the padding of a title or
      // button may well reach under a bar as long as its text doesn't.
      const content = document.createRange();
      content.selectNodeContents(element);
      const { top, bottom } = content.getBoundingClientRect();
      return top >= from && bottom <= to;
    }, free);
  const button = (name: string) => shop.top.getByRole('button', { name });
  expect(await isFree(shop.top.getByText('Shopping Bag', { exact: true }))).toBe(true);
  expect(await isFree(button('PROCEED TO CHECKOUT'))).toBe(true);
  await button('Back').tap();
  await shop.standStill();
  expect(await isFree(shop.tab('Home'))).toBe(true);
});
