/*
 * Checks that the shopper's headers go along only to pages of the shop, and that links into the
 * paths of its services open no web page at all. The platform's openWebPage is mocked, and the
 * arguments of its last call show what would have been loaded. The mock is shared by the cases, so
 * each one clears its calls first.
 */
import { cleanup, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome } from '@/shop/navigation/pages';
import { deployment } from '@/platform/deployment';
import { openWebPage } from '@/platform/web_page';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import PaymentWebView from '@/screens/checkout/gateway/payment_webview';
import WebViewContainer from './webview_container';

// Vitest moves this call above the imports, so the components get the mock. It returns `show` and
// `close` because the view calls both on an opened page.
vi.mock('@/platform/web_page', () => ({
  openWebPage: vi.fn(() => ({ show: () => undefined, close: () => undefined })),
}));

testBackend();
afterEach(cleanup);

function payment(mode: string, url: string) {
  const openerContext = new AppNavigator(AppHome(), () => AppHome()).currentPage;
  return <PaymentWebView {...{ mode, url, openerContext }} onRetry={() => undefined} />;
}

const signed = { 'X-HM': expect.any(String), 'X-Trail-ID': expect.any(String) };
/**
 * Has the shop's origin in its query only, so a check that merely searched the address for it
 * would send the headers here too.
 */
const elsewhere = `https://films.example/?from=${deployment.siteOrigin}`;

test.each([
  ['a page of the shop', <WebViewContainer url="/faqs" />, expect.objectContaining(signed)],
  ['a page elsewhere', <WebViewContainer url={elsewhere} />, undefined],
  ['the shop’s way to a bank', payment('upi', '/upi'), expect.objectContaining(signed)],
  ['PayPal’s page', payment('paypal', elsewhere), undefined],
])('only pages of the shop get the shopper’s headers: %s', async (_, page, headers) => {
  vi.mocked(openWebPage).mockClear();
  drawOnPage(page);
  await vi.waitFor(() => expect(openWebPage).toHaveBeenCalled());
  expect(vi.mocked(openWebPage).mock.lastCall![1].headers).toEqual(headers);
});

// `%6b` stands for k, so the second path reads `/korvex/order`, and `%2f` stands for a slash, so
// the last one reads `/a/korvex/b`. The third has a capital letter and a doubled slash.
test.each([
  '/korvex/order/v1/checkout/order/cod',
  '/%6borvex/order',
  '//Velquor/v1/a',
  '/a%2fkorvex/b',
])('a link to the shop’s services opens nothing, as a mere look may order: %s', async (path) => {
  vi.mocked(openWebPage).mockClear();
  drawOnPage(<WebViewContainer url={deployment.siteOrigin + path} />);
  // Leaves time for an opening that is merely late. Without it the last check could pass too
  // early.
  await vi.advanceTimersByTimeAsync(1000);
  expect(screen.getByText(/Something Went Wrong/)).toBeDefined();
  expect(openWebPage).not.toHaveBeenCalled();
});
