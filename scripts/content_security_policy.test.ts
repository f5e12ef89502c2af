/*
 * Checks the connect-src part of the policy that policyOf builds. Each row gives settings and the
 * hosts expected after 'self' and blob:, in that order.
 */
import { expect, test } from 'vitest';
import { policyOf } from './content_security_policy';

const SEARCH = 'https://shop-dsn.algolia.net';

// A New Relic token without an application id adds no host.
test.each([
  [{}, [SEARCH]],
  [
    { VITE_SEARCH_OTHER_HOSTS: 'cache.shop.in  rows.shop.in' },
    [SEARCH, 'https://cache.shop.in', 'https://rows.shop.in'],
  ],
  [
    { VITE_SEARCH_ORIGIN: 'https://find.shop.in/v2', VITE_SEGMENT_WRITE_KEY: 'key' },
    ['https://find.shop.in', 'https://api.segment.io'],
  ],
  [
    { VITE_NEW_RELIC_TOKEN: 'token', VITE_VISUAL_SEARCH_RAIL_KEY: 'key' },
    [SEARCH, 'https://analytics.data.visenze.com'],
  ],
  [{ VITE_SANDBOX: 'true', VITE_SEGMENT_WRITE_KEY: 'key' }, []],
])('with the settings %o the app may connect to its own origin and %j only', (env, hosts) => {
  const policy = policyOf({ VITE_SEARCH_APP_ID: 'SHOP', ...env }, [], []);
  // The semicolons at both ends pin the whole directive, so an extra host fails, too.
  expect(policy).toContain(`; connect-src ${["'self'", 'blob:', ...hosts].join(' ')};`);
});
