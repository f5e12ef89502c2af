import { expect, test } from 'vitest';
import { searchUrl } from './links';
import { urlDecoderForAlogolia } from '@/shop/listing/address/url_decoder_for_algolia';

test('an address carries the words of a search as they were typed', () => {
  expect(searchUrl('red saree', { categoryID: '45' })).toBe('/search?q=red saree&categoryID=45');
  for (const words of ['Bags & Clutches', '50% off', 'a+b', '#1 & more=less', 'साड़ी', '100%25']) {
    const { q, filters } = urlDecoderForAlogolia(searchUrl(words, { celebrity: words }));
    expect([q, filters]).toEqual([words, [{ name: 'celebrity', value: words }]]);
  }
});
