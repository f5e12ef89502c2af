/*
 * Checks which page a link's tag and URL lead to, first for a signed-in shopper and then for a
 * guest. The cases go through a helper that calls linkTarget and flattens the resulting page into
 * its name and props. Who is signed in is state shared through currentShopper, so each group sets
 * it before its tests, after the locator has been set up.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { toastOnScreen } from '@/core/popups/toast';
import { recordedCalls } from '@/platform/services/recorder';
import { linkTarget } from './link_target';

/**
 * Passes the other fields of the target on as they are. `besides` is not run here, so a test that
 * cares about the extra action has to call it.
 */
function opened(urlTag?: string, url?: string, backToHome = true) {
  const answer = { urlTag, url };
  const { page, ...target } = linkTarget({ followed: 'https://shop/link', answer, backToHome });
  return { name: page.kind.name, props: page.props, ...target };
}

beforeEach(setupLocator);

describe('a link of a signed-in shopper', () => {
  beforeEach(() => {
    currentShopper.signedIn({ customer_id: '7' });
  });

  // `constructor` is a name that plain objects inherit, so a lookup in such an object would find
  // something for it. The row expects home, as for the unknown tag above it.
  it.each([
    ['collection', '/color/red-lehengas', 'PLPDesignView', { name: 'Red Lehengas' }],
    ['landing', undefined, 'HomePage', { pagePath: '/home', backToHome: true }],
    ['landing', 'https://www.shop.in/wedding/', 'HomePage', { pagePath: '/wedding' }],
    ['pdp', '/x/1', 'PDPPage', { url: '/x/1', routeUntilHome: true }],
    ['wallet', '/wallet', 'VemraWallet', { gcNo: '0' }],
    ['wallet', '/wallet?gcNo=6012345678901234567', 'VemraWallet', { gcNo: '6012345678901234567' }],
    ['order', '/orders', 'OrderPage', {}],
    ['order', '/orders?order_id=9', 'OrderDetailsPage', { orderId: 9, orderDetailId: undefined }],
    ['order', '/orders?order_id=9&order_detail_id=4', 'OrderDetailsPage', { orderDetailId: 4 }],
    ['web_view', '/faqs', 'WebViewContainer', { url: 'http://localhost:5173/faqs' }],
    ['web_view', 'javascript:alert(1)', 'AppHome', {}],
    ['change_password', undefined, 'AppHome', {}],
    ['profile', undefined, 'AppHome', { skipLoginPrompt: true }],
    ['something new', '/x', 'AppHome', {}],
    ['constructor', '/x', 'AppHome', {}],
    [undefined, undefined, 'AppHome', {}],
  ])('%s %s opens %s', (urlTag, url, name, props) => {
    // Only the listed props are compared, so a row with `{}` checks just the name of the page.
    expect(opened(urlTag, url)).toMatchObject({ name, props });
  });

  it('lets back return to the inbox, unless the page always leads home', () => {
    expect(opened('pdp', '/x/1', false).props).toMatchObject({ routeUntilHome: false });
    expect(opened('loyalty', undefined, false).systemBackLeadsHome).toBe(true);
  });

  it('is reported if it can’t be read, without the card number in it', () => {
    // A report is made by `besides`, not by finding the target. The first link lacks the URL that
    // a product needs; the second has a gcNo that is not all digits. The reports are read in this
    // order below.
    opened('pdp').besides?.();
    opened('wallet', '/wallet?gcNo=6012-secret').besides?.();
    const reports = recordedCalls('Crashlytics').map(({ args }) => JSON.stringify(args));
    expect(reports[0]).toContain('product-url/id not present');
    expect(reports[1]).toContain('Unble to retrieve gcNO :: /wallet');
    expect(reports[1]).not.toContain('secret');
  });
});

describe('a link of a guest', () => {
  beforeEach(() => currentShopper.signedOut());

  it('asks to sign in and remembers the link', async () => {
    const { name, props, besides } = opened('wallet', '/wallet');
    // The redirect is the address as followed, not the `/wallet` of the answer.
    expect({ name, props }).toEqual({
      name: 'SingInPage',
      props: { redirectRoute: 'https://shop/link' },
    });
    besides?.();
    // The toast may appear some time after `besides` returns, so the check is repeated until it
    // holds.
    await vi.waitFor(() =>
      expect(toastOnScreen.value?.message).toBe('You need to Login to View Your Wallet'),
    );
  });

  it('opens the sign-in page if it leads nowhere', () => {
    currentShopper.signedOut();
    for (const urlTag of ['order', undefined]) {
      expect(opened(urlTag, '/orders')).toMatchObject({ name: 'SingInPage', props: {} });
    }
  });
});
