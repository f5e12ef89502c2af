/*
 * Takes the shared configuration through a failed fetch, a good one and then four malformed or
 * partial answers. The steps build on each other: defaults are set only after a fetch has
 * succeeded, and the values of the good fetch must outlast the answers that follow.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { remoteConfigGlobal, remoteObject, RemoteConfigVemra } from './remote_config_vemra';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const answer = (values: unknown) => vi.stubGlobal('fetch', async () => Response.json(values));

test('defaults apply after the first successful fetch, and fetched values replace them', async () => {
  vi.stubGlobal('fetch', async () => Promise.reject(new TypeError('offline')));
  // This resolves although `fetch` rejects: `refresh` catches the error, and `setDefaults` is
  // never reached, so the offer is still empty.
  await RemoteConfigVemra.initConfig();
  expect(remoteConfigGlobal.getString('register_offer')).toBe('');

  answer({ algolia_index: '{}', hitsperpage: '24' });
  await RemoteConfigVemra.initConfig();
  expect(remoteConfigGlobal.getString('register_offer')).toBe(
    'Register & get 15% off on your first order.',
  );
  expect(remoteConfigGlobal.getInt('hitsperpage')).toBe(24);
  expect(remoteObject('algolia_index')).toEqual({});
  expect(Object.keys(remoteObject('url_algolia_decoder') ?? {})).toHaveLength(30);
  expect(remoteObject('plp_sale_banner')).toMatchObject({ '1': 6, url: '/clearance-sale' });
  expect(remoteObject('register_offer')).toBeUndefined();

  // Only `Date` is faked, so timers still run for real while the loop moves the clock on by the
  // minimum fetch interval.
  vi.useFakeTimers({ toFake: ['Date'] });
  for (const broken of [null, [], 'closed', { hitsperpage: '24', register_offer: {} }]) {
    answer(broken);
    // Within ten seconds of the last fetch, nothing is fetched.
    vi.setSystemTime(Date.now() + 10_000);
    await RemoteConfigVemra.initConfig();
    expect(remoteConfigGlobal.getInt('hitsperpage')).toBe(24);
    expect(remoteConfigGlobal.getString('register_offer')).toMatch(/^Register/);
  }
});
