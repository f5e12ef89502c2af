import { afterEach, expect, test } from 'vitest';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { deployment } from '@/platform/deployment';
import { whatsappOpenerLink } from '@/shop/links/links';
import {
  getPdpVideoDefaultAutoPlay,
  getPdpVideoDefaultMute,
  getPdpVideoIndex,
  getSizedUrl,
} from './media';
import { getPopularStylesList, popularAllStylesConst } from '@/shop/landing/popular_styles';

const images = deployment.imageOrigin;

afterEach(() => remoteConfigGlobal.setDefaults({}));

test.each([
  [`${images}/uploads/a.jpg`, 317, 2, `${images}/tr:w-317.0,dpr-2/uploads/a.jpg`],
  [`${images}/uploads/a.jpg`, 187.5, undefined, `${images}/tr:w-187.5/uploads/a.jpg`],
  [`${images}/uploads/a.jpg`, Infinity, undefined, `${images}/tr:/uploads/a.jpg`],
  ['https://elsewhere.example/uploads/a.jpg', 317, 2, 'https://elsewhere.example/uploads/a.jpg'],
])('the picture %s is loaded in the width %s', (url, width, quality, sized) => {
  expect(getSizedUrl(url, width, { quality })).toBe(sized);
});

test.each([
  ['', true, true, undefined],
  ['[]', true, true, undefined],
  ['{"mute": false}', false, true, undefined],
  ['{"mute": "no", "auto_play": false, "video_index": 2}', true, false, 2],
  ['{"video_index": "2"}', true, true, undefined],
])(
  'with the settings "%s" the video of a product is muted: %s, starts by itself: %s, at the place %s',
  (config, mute, autoPlay, index) => {
    remoteConfigGlobal.setDefaults({ pdp_video_config: config });
    expect([getPdpVideoDefaultMute(), getPdpVideoDefaultAutoPlay(), getPdpVideoIndex()]).toEqual([
      mute,
      autoPlay,
      index,
    ]);
  },
);

test('the chip "All" is shown only if there are no popular styles', () => {
  expect(getPopularStylesList()).toEqual([popularAllStylesConst]);
  const chip = { name: 'Sarees', id: 4, url: '/sarees', urlTag: 'collection' };
  remoteConfigGlobal.setDefaults({ popular_styles_chips: JSON.stringify({ list: [chip] }) });
  expect(getPopularStylesList()).toEqual([chip]);
});

test("a question about a price contains the product's full address", () => {
  const link = new URL(whatsappOpenerLink('911145678900', '/products/stole/7?color=1&size=2#top'));
  expect(link.searchParams.get('phone')).toBe('911145678900');
  expect(link.searchParams.get('text')).toBe(
    `Hello! I would like to know the price of this product \n ${deployment.siteOrigin}/products/stole/7?color=1&size=2#top`,
  );
  expect(new URL(whatsappOpenerLink('91')).searchParams.get('text')).toBe('');
});
