/*
 * Follows links from their arrival to the page they open: the link that started the app, later
 * ones, those of the attribution service and those of in-app messages. Each test starts on the
 * splash with a new navigator and emptied preferences, and looks at the page on top to see what
 * was opened. Tables of examples cover the unwrapping and the masking of links. Tracking calls are
 * recorded, so the tests can also check what was reported.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { NavigationService } from '@/core/navigation/navigation_service';
import { AppNavigator } from '@/core/navigation/navigator';
import { PageValue } from '@/core/navigation/page_value';
import { AppHome, DynamicLink, SplashScreen } from '@/shop/navigation/pages';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { locator } from '@/core/state/registry';
import { appLinks } from '@/platform/app_links';
import { Preferences } from '@/platform/preferences';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { deployment } from '@/platform/deployment';
import { DeepLink, globalDeepLinkPending } from './deep_link';
import { openInAppLink, openSingularLink } from './incoming_links';
import { maskedLink } from '@/core/utils/masked_link';
import { openLink } from './open_link';
import { getSingularDeepLink, linkToOpen } from './singular_link';

const home = deployment.siteOrigin;
const wrap = (query: string) => `https://${deployment.attributionLinkHost}/Abc?${query}`;
/**
 * The inner link is encoded, or its own "&" would end the `_dl` parameter early.
 */
const wrapped = (link: string) => wrap(`_dl=${encodeURIComponent(link)}`);

let navigator: AppNavigator;

// The navigator has to be set on the newly registered service, as links are opened through it.
beforeEach(async () => {
  vi.restoreAllMocks();
  forgetRecordedCalls();
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
  navigator = new AppNavigator(SplashScreen(), () => AppHome());
  locator.register(NavigationService, new NavigationService());
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  // This value belongs to the module and outlives a test, so it is reset by hand.
  globalDeepLinkPending.value = false;
});

/**
 * What the page of a link was given, or undefined if another page is on top.
 */
function openedLink(): unknown {
  const page = navigator.currentPage.view;
  return page instanceof PageValue && page.is(DynamicLink) ? page.props : undefined;
}

/**
 * As texts, so that a test can search the whole event for a word.
 */
const events = () => recordedCalls('Segment', 'track').map((entry) => JSON.stringify(entry.args));

// Covers parameters, fragments, keys in brackets or capitals, and links within links. In the
// second example the mask runs to the next plain "&": the encoded `id=7` disappears with the key,
// while `p=1` stays.
test.each([
  [
    'https://shop.in/reset?id=7&key=s3cret&utm_source=mail#t=1',
    'https://shop.in/reset?id=***&key=***&utm_source=mail#t=***',
  ],
  [
    `https://a.link/x?_dl=${encodeURIComponent('https://shop.in/reset?key=s3%26cret&id=7')}&p=1`,
    'https://a.link/x?_dl=https%3A%2F%2Fshop.in%2Freset%3Fkey%3D***&p=1',
  ],
  ['https://a.link/?_dl=/reset?key=s3cret', 'https://a.link/?_dl=/reset?key=***'],
  [
    `https://b.link/?u=${encodeURIComponent(`https://a.link/?_dl=${encodeURIComponent('/reset?KEY=s3cret')}`)}`,
    'https://b.link/?u=***',
  ],
  ['https://shop.in/user/wallet?gcNo=6012345', 'https://shop.in/user/wallet?gcNo=***'],
  ['https://shop.in/?filter[key]=s3cret&myq=x', 'https://shop.in/?filter[key]=***&myq=***'],
  ['{"from":"/?q=silk","to":"/a?b=s3cret"}', '{"from":"/?q=silk","to":"/a?b=***"}'],
])('the secret of a link is masked: %s', (link, masked) => {
  expect(maskedLink(link)).toBe(masked);
});

// Only links of the attribution host are unwrapped. `_android_ddl` comes before the other
// parameters, `_ddl` before `_dl`, and a link with none of them leads to itself.
test.each([
  [undefined, undefined],
  ['https://shop.in/sale?_dl=x', 'https://shop.in/sale?_dl=x'],
  [wrap('_dl=/a&_android_ddl=/b&_android_dl=/c'), '/b'],
  [wrap('_dl=/a&_ddl=/d'), '/d'],
  [wrap('utm=1'), wrap('utm=1')],
])('the link %s leads to %s', (link, target) => {
  expect(getSingularDeepLink(link)).toBe(target);
});

test.each([undefined, '', home, `${home}/`, home.replace('://', '://www.'), wrapped(`${home}/`)])(
  'the link %s opens no page of its own',
  (link) => {
    expect(linkToOpen(link)).toBeUndefined();
  },
);

test('the link that started the app opens once, in place of the splash', async () => {
  const link = `${home}/reset?id=7&key=s3cret`;
  vi.spyOn(appLinks, 'initial').mockResolvedValue(wrapped(link));
  await DeepLink.checkDeepLink(navigator.currentPage);
  // The wrapper is gone, but the link keeps its own parameters, which the page needs.
  expect(openedLink()).toEqual({ url: link });
  expect(globalDeepLinkPending.value).toBe(true);
  expect(prefs().getInt('guestCounter')).toBe(1);
  await vi.waitFor(() => expect(events()).toHaveLength(1));
  expect(events()[0]).toContain('checkDeepLink');
  // Looks through the recorded calls of every service, not just the tracking.
  expect(JSON.stringify(recordedCalls())).not.toContain('s3cret');

  // `initial` still gives the same link, so this shows that it is not opened a second time.
  void navigator.replace(SplashScreen());
  await DeepLink.checkDeepLink(navigator.currentPage);
  expect(openedLink()).toBeUndefined();
});

test('a link that arrives later opens, and a shopper who has signed in since stays signed in', async () => {
  const listen = vi.spyOn(appLinks, 'listen').mockResolvedValue();
  await DeepLink.subscribeDeepLink();
  // A second subscription must not add a listener, which would handle each link twice.
  await DeepLink.subscribeDeepLink();
  expect(listen).toHaveBeenCalledTimes(1);

  void navigator.replace(AppHome());
  currentShopper.signedIn({ customer_id: '7' });
  // Calls the listener that was handed to `listen`, as the platform would. The slash at the end of
  // the link is dropped.
  listen.mock.calls[0]![0](`${home}/sale/`);
  await vi.waitFor(() => expect(openedLink()).toEqual({ url: `${home}/sale` }));
  expect(currentShopper.isGuest).toBe(false);
});

test('a link that arrives during the splash opens once the app is ready', async () => {
  vi.spyOn(appLinks, 'initial').mockResolvedValue(undefined);
  // The splash is still on top, so the link is kept back until `checkDeepLink` runs, even though
  // no link started the app.
  openLink('/sale');
  expect(openedLink()).toBeUndefined();
  await DeepLink.checkDeepLink(navigator.currentPage);
  expect(openedLink()).toEqual({ url: '/sale' });
});

test('a link from the attribution service opens only if the app was installed through it', async () => {
  void navigator.replace(AppHome());
  // Both the inner link and the wrapper name a source. The opened link keeps its own, CRITEO.
  const link = wrapped(`${home}/sale?utm_source=CRITEO`) + '&utm_source=myCriteo';
  await openSingularLink({ link, passthrough: undefined, isDeferred: false });
  expect(openedLink()).toBeUndefined();
  await openSingularLink({ link, passthrough: undefined, isDeferred: true });
  expect(openedLink()).toEqual({ url: `${home}/sale?utm_source=CRITEO` });
  // Counts the events of both calls together; the installation is among them.
  await vi.waitFor(() => expect(events()).toHaveLength(3));
  expect(events().join()).toContain('Application Installed Custom');
});

test('an in-app message opens its link and leaves other actions alone', async () => {
  void navigator.replace(AppHome());
  const message = { campaignId: '1', campaignName: 'Diwali' };
  // A `url` among the values of a custom action is not followed.
  await openInAppLink({ ...message, action: { type: 'custom', values: { url: '/sale' } } });
  expect(openedLink()).toBeUndefined();
  // `as const` keeps the literal types, without which `type` would be any text and not fit the
  // action.
  const action = { type: 'navigation', navigationType: 'deepLink', url: `${home}/sale` } as const;
  await openInAppLink({ ...message, action });
  expect(openedLink()).toEqual({ url: `${home}/sale` });
});
