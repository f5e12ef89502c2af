/*
 * Builds search addresses and chat links, then reads them back to check that special characters
 * survive the trip.
 */
import { expect, test } from 'vitest';
import { deployment } from '@/platform/deployment';
import { searchUrl, whatsappOpenerLink } from './links';
import { urlDecoderForAlogolia } from '@/shop/listing/address/url_decoder_for_algolia';

test('an address carries the words of a search as they were typed', () => {
  // Spaces stay as they are, because only "%", "&", "#" and "+" are encoded.
  expect(searchUrl('red saree', { categoryID: '45' })).toBe('/search?q=red saree&categoryID=45');
  // "100%25" must not turn into "100%": its percent sign is encoded too, which gives "100%2525" in
  // the address.
  for (const words of ['Bags & Clutches', '50% off', 'a+b', '#1 & more=less', 'साड़ी', '100%25']) {
    const { q, filters } = urlDecoderForAlogolia(searchUrl(words, { celebrity: words }));
    expect([q, filters]).toEqual([words, [{ name: 'celebrity', value: words }]]);
  }
});

test("a question about a price contains the product's full address", () => {
  // The product's own "&" and "#" must be encoded, or the text would end at "color=1".
  const link = new URL(whatsappOpenerLink('911145678900', '/products/stole/7?color=1&size=2#top'));
  expect(link.searchParams.get('phone')).toBe('911145678900');
  expect(link.searchParams.get('text')).toBe(
    `Hello! I would like to know the price of this product \n ${deployment.siteOrigin}/products/stole/7?color=1&size=2#top`,
  );
  // Without a product the text is present but empty, so the result is '' and not null.
  expect(new URL(whatsappOpenerLink('91')).searchParams.get('text')).toBe('');
});
