/*
 * Sets the remote configuration and checks which chips `getPopularStylesList` gives for it.
 */
import { afterEach, expect, test } from 'vitest';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { getPopularStylesList, popularAllStylesConst } from './popular_styles';

// The configuration is shared, so chips set by one test would otherwise still be there in the
// next.
afterEach(() => remoteConfigGlobal.setDefaults({}));

test('the chip "All" is shown only if there are no popular styles', () => {
  expect(getPopularStylesList()).toEqual([popularAllStylesConst]);
  const chip = { name: 'Sarees', id: 4, url: '/sarees', urlTag: 'collection' };
  remoteConfigGlobal.setDefaults({ popular_styles_chips: JSON.stringify({ list: [chip] }) });
  expect(getPopularStylesList()).toEqual([chip]);
});
