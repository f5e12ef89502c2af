/*
 * Checks that launchUrl passes permitted links to window.open unchanged and in order, and rejects
 * the others.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { launchUrl } from './browser';

afterEach(() => vi.unstubAllGlobals());

test('a link opens only if it leads to a web page, a mail, a call or the store', async () => {
  const open = vi.fn();
  vi.stubGlobal('open', open);
  const links = ['https://a.in/', 'mailto:care@a.in', 'tel:+911', 'market://details?id=a'];
  for (const link of links) await launchUrl(link);
  expect(open.mock.calls.map(([url]) => url as string)).toEqual(links);
  for (const link of ['javascript:alert(1)', 'intent://a#Intent;end', 'file:///etc', 'app://a']) {
    await expect(launchUrl(link)).rejects.toThrow(TypeError);
  }
  // The count covers the whole test: still four calls, so none of the refused links was opened.
  expect(open).toHaveBeenCalledTimes(links.length);
});
