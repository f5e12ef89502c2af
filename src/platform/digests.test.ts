/*
 * Compares hmac and sha512 with Node's own results, once through the browser's digests and once
 * through the library.
 */
import { createHash, createHmac } from 'node:crypto';
import { beforeEach, expect, test, vi } from 'vitest';

vi.unmock('./digests');
beforeEach(() => {
  // The module reads crypto.subtle once while loading, so each case needs a fresh import after its
  // stub.
  vi.resetModules();
  return () => void vi.unstubAllGlobals();
});

test.each([
  ['the browser', crypto],
  ['the library, where the browser has no digests', {}],
])('%s signs and digests texts', async (_, web) => {
  vi.stubGlobal('crypto', web);
  const { hmac, sha512 } = await import('./digests');
  const text = 'Café, 1767225600000';
  for (const hash of ['SHA-384', 'SHA-512'] as const) {
    const expected = createHmac(hash.replace('-', ''), 'clé').update(text).digest('hex');
    expect(await hmac(hash, 'clé', text)).toBe(expected);
  }
  expect(await sha512(text)).toBe(createHash('sha512').update(text).digest('hex'));
});
