/*
 * Checks that typed text stays inside its own segment of the path.
 */
import { expect, test } from 'vitest';
import { searchOrderApi } from './api_urls';

test("the words of a search can't change where a request goes", () => {
  const { pathname, search } = new URL(searchOrderApi(0, '../a?b/ .'), 'https://shop.in');
  expect(pathname).toMatch(/\/user\/orders\/search\/..%2Fa%3Fb%2F%20.$/);
  expect(search).toBe('?offset=0');
  for (const text of ['.', '..']) expect(() => searchOrderApi(0, text)).toThrow(TypeError);
  // Half a surrogate pair becomes U+FFFD, sent as %EF%BF%BD, where `encodeURIComponent` alone
  // would throw.
  expect(searchOrderApi(0, 'half \uD83D')).toContain('/search/half%20%EF%BF%BD?');
});
