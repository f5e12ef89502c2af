/*
 * Checks how picture addresses get their width and density, and how the video settings of a
 * product page fall back when the remote config is missing or malformed.
 */
import { afterEach, expect, test } from 'vitest';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { deployment } from '@/platform/deployment';
import {
  getPdpVideoDefaultAutoPlay,
  getPdpVideoDefaultMute,
  getPdpVideoIndex,
  getSizedUrl,
} from './media';

const images = deployment.imageOrigin;

// The config is shared, so one test's settings would otherwise leak into the next.
afterEach(() => remoteConfigGlobal.setDefaults({}));

// A whole width is written with a decimal, 317 as "317.0". An infinite width is left out, and a
// foreign address stays as it is.
test.each([
  [`${images}/uploads/a.jpg`, 317, 2, `${images}/tr:w-317.0,dpr-2/uploads/a.jpg`],
  [`${images}/uploads/a.jpg`, 187.5, undefined, `${images}/tr:w-187.5/uploads/a.jpg`],
  [`${images}/uploads/a.jpg`, Infinity, undefined, `${images}/tr:/uploads/a.jpg`],
  ['https://elsewhere.example/uploads/a.jpg', 317, 2, 'https://elsewhere.example/uploads/a.jpg'],
])('the picture %s is loaded in the width %s', (url, width, quality, sized) => {
  expect(getSizedUrl(url, width, { quality })).toBe(sized);
});

// Only a real `false` switches a setting off, so "no" keeps the video muted. The index "2" is a
// text, not an integer, and is dropped.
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
