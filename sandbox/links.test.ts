// @vitest-environment node
import { beforeEach, describe, expect, it } from 'vitest';
import { AlgoliaSearchResponse } from '@/shop/listing/index/algolia_search_response';
import type { IndexAnswer } from '@/shop/listing/index/index_answer';
import { ListingViewModel } from '@/shop/listing/listing_view_model';
import { remoteConfigDefaults } from '@/shop/config/remote_config_defaults';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { AlgoliaBodyClassInit } from '@/shop/listing/query_state';
import { productOf } from './data/catalogue/all_products';
import { designers, designerPath } from './data/catalogue/designers';
import { edits } from './data/catalogue/edits';
import { priceIn, type Price } from './data/catalogue/prices';
import type { Product } from './data/catalogue/product';
import { listingBanners } from './data/listing_banners';
import { sideNavigation } from './data/navigation';
import { remoteConfig } from './data/remote_config';
import { landingPageOf, landingPages } from './landing/pages';
import { answerQuery } from './search_index/query';
import { hasSitePage } from './site/pages';

// The order of the spreads matters: where both have a key, the sandbox's value wins over the app's
// default. It is set again before each test, because all tests share this one object.
beforeEach(() => remoteConfigGlobal.setDefaults({ ...remoteConfigDefaults, ...remoteConfig() }));

/** Opens a listing as the app does, up to the models that it draws. */
function listingAt(url: string) {
  const request = AlgoliaBodyClassInit.getAlgoliaReuest('guest', url).getAlgoliaClassBody(url, 0);
  // Each query goes in as a shallow copy, so that a field which answerQuery might set doesn't
  // reach the request, which the conversion below reads again.
  const answer = { results: request.body.requests.map((query) => answerQuery({ ...query })) };
  const json = AlgoliaSearchResponse.convertToVelquor(answer as IndexAnswer, request, url, {
    categoriesFirst: false,
  });
  return ListingViewModel.fromJson(json).data!;
}

interface Link {
  url: string;
  url_tag: string;
}

/**
 * Walks objects and arrays to any depth and takes each object with a url_tag for a link. A link's
 * own parts are searched too, so links nested in links count. Null and values that are not objects
 * end the walk.
 */
function linksIn(value: unknown): Link[] {
  if (typeof value !== 'object' || value === null) return [];
  const own = 'url_tag' in value ? [value as Link] : [];
  // Products have no links of their own.
  const parts = Object.entries(value).filter(([key]) => key !== 'products');
  return [...own, ...parts.flatMap(([, part]) => linksIn(part))];
}

function isDead({ url, url_tag: kind }: Link): boolean {
  // Turns '/on-sale?page=2' into 'on-sale'. The g flag matters, since the slash and the query are
  // two matches.
  const path = url.replace(/^\/|\?.*$/g, '');
  if (kind === 'landing') return ![...landingPages, 'private-sale'].includes(path);
  if (kind === 'web_view') return !hasSitePage(path);
  // Opens the listing by its full address, since the query can filter it, and asks for at least
  // three products. Links of other kinds, such as 'pdp', pass unchecked.
  return kind === 'collection' && listingAt(url).list!.length < 3;
}

const deadOnes = (links: Link[]) => links.filter(isDead).map(({ url }) => url);

describe('no link is dead', () => {
  it.each(landingPages)('on the landing page %s', (key) => {
    expect(deadOnes(linksIn(landingPageOf(key)))).toEqual([]);
  });

  it('in the menu, the chips, the banners of listings and the edits', () => {
    const { popular_styles_chips: chips } = remoteConfig();
    const chipLinks = (JSON.parse(chips).list as { url: string }[]).map(({ url }) => url);
    const paths = [...designers.map(designerPath), ...edits.map(({ path }) => path), ...chipLinks];
    const banners = ['/ready-to-ship', ...designers.map(({ id }) => `/designers/${id}`)];
    // Plain paths have no tag, and without one isDead would let them pass; as 'collection', each
    // is opened as a listing.
    const links = [
      ...linksIn(sideNavigation({})),
      ...linksIn(banners.map(listingBanners)),
      ...paths.map((url) => ({ url, url_tag: 'collection' })),
    ];
    expect(deadOnes(links)).toEqual([]);
  });
});

it.each<[link: string, holds: (product: Product) => boolean]>([
  ['/designers/ilaira/501', ({ designer }) => designer.id === 501],
  ['/collection/women/sarees', ({ range }) => range.kind.id === 12],
  ['/ready-to-ship?main_category_id=2', ({ stock, range }) => !!stock && range.id < 300],
  ['/ships-in-24-hours?category_id=12', ({ weeks, range }) => weeks === 0 && range.kind.id === 12],
  ['/price/sarees-under-70000', (saree) => isBetween(20_000, priceIn('india', saree), 70_000)],
  ['/color/blue-lehengas', ({ shade }) => shade.colour.name === 'Blue'],
  ['/occasion/mehendi-wear', ({ occasions }) => occasions.some(({ id }) => id === 2)],
  ['/vemra-curates/after-eight/34', ({ occasions }) => occasions.some(({ id }) => id === 5)],
  ['/clearance-sale', ({ off }) => off >= 40],
  ['/on-sale', ({ off }) => off > 0],
  ['/new', ({ isNew }) => isNew],
  ['/search?q=emerlad%20sare', ({ name }) => /Emerald.*Saree/.test(name)],
])('the listing %s holds only products that fit its address', (link, holds) => {
  // Looks each found id up in the catalogue, so that the rule judges the product's own data and
  // not what the listing says of it.
  const found = listingAt(link).list!.map(({ id }) => productOf(id!)!);
  // An empty listing would meet the next check without proving anything, hence the demand for six
  // or more.
  expect(found.length).toBeGreaterThan(5);
  expect(found.filter((product) => !holds(product)).map(({ name }) => name)).toEqual([]);
});

/**
 * Both ends count. The table above can use this before its line, because its rules run only with
 * the tests, after the whole module has been evaluated.
 */
const isBetween = (low: number, { toPay }: Price, high: number) => low <= toPay && toPay <= high;
