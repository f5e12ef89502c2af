// @vitest-environment node
import { expect, test } from 'vitest';
import { testShop } from '../test_shop';

const shop = testShop();

/**
 * The details asked for come last and replace the defaults. A bust or waist of "0" counts as not
 * measured and is worked out from height and weight.
 */
const ask = (asked: Record<string, string>) => {
  const her = { height: '163', weight: '65', body_type: '0', bust_size: '0', waist_size: '0' };
  const query = new URLSearchParams({ key: 'size-key', sku_id: '533011', ...her, ...asked });
  return shop.call(`/api/get_size_recommendation/?${query}`);
};

// The defaults give a chest of about 92 cm; doubling the weight to 130 gives about 130 cm, beyond
// the chart.
test.each([
  [{}, 'M'],
  [{ bust_size: '81' }, 'XS'],
  [{ weight: '130' }, 'Custom Size'],
])('a request with %o gets size %s', async (details, size) => {
  expect((await ask(details)).json).toMatchObject({ size, 'chest size': expect.any(Number) });
});

// Each row spoils one value of an otherwise valid request.
test.each([
  [{ key: 'guessed' }, 403],
  [{ sku_id: 'null' }, 404],
  [{ weight: 'heavy' }, 400],
  [{ body_type: '7' }, 400],
])('a request with %o is refused', async (details, status) => {
  expect((await ask(details)).status).toBe(status);
});
