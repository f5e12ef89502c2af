/*
 * Follows links of several kinds with layoutRouter and checks which page or outside app they lead
 * to. Each test starts with a new navigator that shows AppHome, so finding AppHome on top
 * afterwards means that no page was pushed. The browser module is replaced by mocks, which record
 * what would have left the app.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { recordedCalls } from '@/platform/services/recorder';
import { deployment } from '@/platform/deployment';
import { layoutRouter } from './layout_router';
import { AppNavigator } from '@/core/navigation/navigator';
import type { PageValue } from '@/core/navigation/page_value';
import { AppHome } from '@/shop/navigation/pages';

/**
 * The call of vi.mock is moved above the imports, so the mocks it hands out must be made in
 * vi.hoisted to exist by then.
 */
const browser = vi.hoisted(() => ({ openCustomTab: vi.fn(), launchUrl: vi.fn() }));
vi.mock('@/platform/browser', () => browser);

let navigator: AppNavigator;
beforeEach(async () => {
  await setupLocator();
  navigator = new AppNavigator(AppHome(), () => AppHome());
});

/**
 * The parts are optional so that a case can leave out the kind, as a server's answer may.
 */
const follow = (...link: [string?, string?, string?]) =>
  layoutRouter(navigator.current, link[0], link[1], link[2]);
const top = () => navigator.currentPage.view as PageValue;

// An empty title becomes the brand's name, as "/women" shows, and a path for a web view gets the
// site's origin in front.
it.each([
  ['designers', '/designers', '', 'DesignerPage', {}],
  ['collection', '/women', '', 'PLPDesignView', { name: 'VEMRA', url: '/women' }],
  ['landing', '/sale', 'Sale', 'HomePage', { pageName: 'Sale', pagePath: '/sale' }],
  ['web_view', '/faqs', 'FAQs', 'WebViewContainer', { url: `${deployment.siteOrigin}/faqs` }],
])(
  'a link of the kind "%s" to "%s" with the title "%s" opens %s',
  async (kind, url, title, name, props) => {
    await follow(kind, url, title);
    expect(top().kind.name).toBe(name);
    // Only the listed props are compared, so a page may have more of them, such as those for the
    // way back.
    expect(top().props).toMatchObject(props);
  },
);

// Kinds are matched by exact case, so "Landing" is as unknown as a missing kind. A "pdp" link
// fails earlier, for want of an address.
it.each([
  ['pdp', '', 'Saree'],
  ['Landing', '/sale', 'Sale'],
  [undefined, '/sale', 'Sale'],
  ['web_view', 'javascript:alert(1)', 'Win'],
  ['external_browser', 'javascript:alert(1)', 'Win'],
])('a link of the kind "%s" to "%s" opens nothing', async (kind, url, title) => {
  await follow(kind, url, title);
  expect(top().kind.name).toBe('AppHome');
  expect(browser.openCustomTab).not.toHaveBeenCalled();
});

// The store link comes from the deployment, so the link's own address, here "whatever", plays no
// part.
it('a link to the store or the magazine leaves the app, and is reported', async () => {
  await follow('app_store', 'whatever', 'Rate Vemra App');
  await follow('external_browser', 'https://magazine.example/', 'Magazine');
  expect(browser.launchUrl).toHaveBeenCalledWith(deployment.storeLink);
  expect(browser.openCustomTab).toHaveBeenCalledWith('https://magazine.example/');
  // Only http and https addresses get a custom tab; a "tel:" address goes to launchUrl.
  await follow('external_browser', 'tel:+911145678900', 'Call');
  expect(browser.launchUrl).toHaveBeenCalledWith('tel:+911145678900');
  // The router doesn't wait for tracking, so the event may arrive after `follow` has finished.
  await vi.waitFor(() =>
    expect(recordedCalls('Firebase Analytics').map(({ args }) => args)).toContainEqual(
      expect.objectContaining({
        parameters: expect.objectContaining({
          screen_name: 'Magazine',
          title: 'external_browser',
        }),
      }),
    ),
  );
});
