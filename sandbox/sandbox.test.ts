// @vitest-environment node
import sharp from 'sharp';
import { describe, expect, it } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { LandingViewModel } from '@/shop/landing/landing_model';
import { ListingViewModel } from '@/shop/listing/listing_view_model';
import { ModelList } from '@/shop/product/model_list';
import { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import { WishlistListingModel } from '@/shop/account/wishlist_listing_model';
import { specialLabels } from './data/catalogue/special_products';
import { isSigned } from './http/signature';
import { landingPages } from './landing/pages';
import { env, testShop, type Json } from './test_shop';

const account = '/korvex/account/v1';
const statics = '/velquor/v1';

const shop = testShop();
const { bootstrap, call, signIn, turn } = shop;

const pick = <T extends object>(from: T, ...keys: (keyof T)[]) =>
  Object.fromEntries(keys.map((key) => [key, from[key]]));

describe('a request', () => {
  it('is accepted only with the right signature', async () => {
    const signature =
      '9d237b54c78c42f74fd044ba1c7d43553f5b86192b27fd19c7a004c68f4d78c58e662bf41a694b1d6597d53ac7034759';
    const sent: Record<string, string> = { 'x-ts': '1700000000000', 'x-device-id': 'd1' };
    expect(isSigned(env, (name) => ({ ...sent, 'x-hm': signature })[name] ?? '')).toBe(true);

    expect((await call(`${statics}/countries`)).status).toBe(200);
    expect((await call(`${statics}/countries`, { headers: { 'X-HM': 'ab' } })).status).toBe(400);
    expect((await call(`${statics}/countries`, { headers: { 'X-TS': '1' } })).status).toBe(400);
  });

  it('gets a header token only with the right security key', async () => {
    const ask = (key: string) =>
      fetch(`${shop.origin}/r4/getHDToken`, { headers: { 'x-nv-security-key': key } });
    expect((await ask('token-key')).headers.get('X-NV-HD-Token')).toMatch(/^\w+$/);
    expect((await ask('wrong')).headers.get('X-NV-HD-Token')).toBeNull();
  });

  it('is passed on to the app unless its path belongs to the shop', async () => {
    expect((await call('/src/main.tsx')).text).toBe('the app');
    expect((await call(`${account}/nothing`)).json.status).toBe(404);
  });
});

describe('a session', () => {
  it('is refused with 403 once it has ended, until a bootstrap opens a new one', async () => {
    const trail = await signIn();
    const insights = () => call(`${statics}/accounts/insights`, { trail });
    expect((await insights()).json.data).toMatchObject({ cart_count: 2, wishlist_count: 3 });

    await turn({ endSession: 'asha@vemrastyle.example' });
    expect((await insights()).status).toBe(403);
    const fresh = await bootstrap(trail);
    expect(fresh.trail).not.toBe(trail);
    expect(fresh.json.data.is_logged_in).toBe(false);
  });

  it('goes on as a guest after a logout', async () => {
    const trail = await signIn();
    await call(`${account}/users/logout`, { trail, body: {} });
    const { status, json } = await call(`${statics}/accounts/insights`, { trail });
    expect([status, json.data.cart_count]).toEqual([200, 0]);
  });

  it('lets a shopper sign in by one-time code only after that code was verified', async () => {
    const { trail } = await bootstrap();
    const email = 'dev@vemrastyle.example';
    const login = () => call(`${account}/users/login`, { trail, body: { email, type: 'otp' } });
    const code = { intent: 'login', communicator: 'email', email };
    await call(`${account}/otp`, { trail, body: code });

    expect((await login()).json.data.invalid_fields).toHaveLength(1);
    const wrong = await call(`${account}/otp-verify`, { trail, body: { ...code, otp: 1 } });
    expect(wrong.status).toBe(400);
    await call(`${account}/otp-verify`, { trail, body: { ...code, otp: 12345 } });
    expect((await login()).json.data.email).toBe(email);
  });

  it('shops in the chosen country from the next bootstrap on', async () => {
    const { trail, json } = await bootstrap();
    expect(json.data.currency).toEqual({ code: 'INR', title: '₹', rate: 1 });
    await call(`${statics}/country/select`, { trail, body: { country_id: 223 } });
    const next = (await bootstrap(trail)).json.data;
    expect([next.country_iso_code, next.currency.code]).toEqual(['US', 'USD']);
    expect(next.geo_location_data.country_id).toBe(99);
  });
});

it('lists a wishlist page by page, and moves products up when one is removed', async () => {
  const profile = '/korvex/profile/v1';
  const { json } = await call('/sandbox/session', { body: { email: 'tara@vemrastyle.example' } });
  const page = async (number: number) => {
    const answer = await call(`${profile}/wishlist?p=${number}`, { trail: json.trailId });
    return WishlistListingModel.fromJson(answer.json).data!;
  };
  const ids = async (number: number) => (await page(number)).list.map(({ id }) => id);
  const [first, second] = [await ids(1), await ids(2)];
  expect(await page(5)).toMatchObject({ totalItems: 40, totalPages: 4, list: [] });
  await call(`${profile}/wishlist/items/${first[0]}/delete`, {
    trail: json.trailId,
    method: 'PUT',
    body: {},
  });
  expect(await ids(1)).toEqual([...first.slice(1), second[0]]);
});

it('keeps a wishlist for a shopper, but none for a guest', async () => {
  const items = '/korvex/profile/v1/wishlist/items';
  const change = async (trail: string, path: string, method?: 'PUT') => {
    const { status, json } = await call(items + path, { trail, method, body: {} });
    return [status, json.data.code, json.data.wishlist_items];
  };
  const asha = await signIn();
  expect(await change(asha, '/100118')).toEqual([200, 1503, [100118, 100214, 100307, 100122]]);
  expect(await change(asha, '/100214/delete', 'PUT')).toEqual([
    200,
    1504,
    [100118, 100307, 100122],
  ]);
  expect(await change(asha, '/7')).toEqual([202, 1701, undefined]);
  expect(await change((await bootstrap()).trail, '/100118')).toEqual([202, 1501, undefined]);
});

it('answers successes and refusals in the form of each service', async () => {
  expect((await bootstrap()).json.message).toBe('success');
  expect((await call(`${statics}/countries`)).json.message).toBe('Success');
  const closed = await call(`${statics}/private-sale`);
  expect([closed.status, closed.json.message]).toEqual([200, 'Blocker']);
  expect(closed.json.data).toEqual({ message: expect.any(String), code: expect.any(Number) });
});

it('tells which page of the app a link opens', async () => {
  const cases: [link: string, kind: string, url?: string][] = [
    ['', 'home'],
    ['/wedding', 'landing'],
    ['/devika-arul/emerald-silk-saree/100118', 'pdp'],
    [
      'https://www.vemrastyle.example/designers/ilaira/501?sort=new',
      'collection',
      '/designers/ilaira/501?sort=new',
    ],
    ['/occasion/womens-festive-wear', 'collection'],
    ['/collection/women/sarees/silk-sarees', 'collection'],
    ['/ships-in-24-hours?category_id=12', 'collection'],
    ['/search?q=red%20saree', 'collection', '/search?q=red%20saree'],
    ['/on-sale', 'landing'],
    ['/on-sale?main_category_id=2', 'collection'],
    ['/celebrity-styles', 'celebrity_collection'],
    ['/user/wallet?gcNo=1234', 'wallet', '/user/wallet?gcNo=1234'],
    ['/user/loyalty-points', 'loyalty'],
    ['/gift-card', 'gift_card'],
    ['/user/account', 'account'],
    ['/user/profile', 'profile'],
    ['/search', 'pre-search'],
    ['/cart', 'cart'],
    ['/designers', 'designers'],
    ['/user/wishlist', 'wishlist'],
    ['/user/my-orders?order_id=7&order_detail_id=1', 'order'],
    ['/store-locator?view=app', 'web_view'],
    ['https://magazine.vemrastyle.example/issue', 'external_browser'],
    ['https://store.example/app', 'app_store'],
    ['/reset-password?id=1&key=k', 'change_password', `${shop.origin}/reset-password?id=1&key=k`],
  ];
  for (const [link, kind, url] of cases) {
    const { json } = await call(`${statics}/url-tag`, { body: { url: link } });
    expect([link, json.data.url_tag]).toEqual([link, kind]);
    if (url) expect(json.data.url).toBe(url);
  }
});

describe('a landing page', () => {
  it.each(landingPages)('%s can be read by the app', async (key) => {
    const { json } = await call(`${statics}/${key}`);
    expect(json.message).toBe('Success');
    expect(() => LandingViewModel.fromJson(json)).not.toThrow();
  });

  it('named "all-blocks" holds every kind of block', async () => {
    const { json } = await call(`${statics}/all-blocks`);
    expect(new Set(json.data.cards.map((card: Json) => card.layout)).size).toBe(45);
  });
});

it('draws a picture in the width that its address asks for', async () => {
  const { json } = await call(`${statics}/home`);
  const address = new URL(json.data.cards[0].list[0].image);
  const answer = await fetch(`${address.origin}/tr:w-160.5,dpr-2${address.pathname}`);
  const { width } = await sharp(await answer.arrayBuffer()).metadata();
  expect(width).toBe(321);
});

describe('the switches', () => {
  it('change nothing for other browsers', async () => {
    await turn({ fail: { status: 503, path: '/countries' }, location: 223, maintenance: true });
    expect((await call(`${statics}/countries`)).status).toBe(503);
    expect((await bootstrap()).json.data.geo_location_data.country_code).toBe('US');
    expect((await call('/sandbox/remote-config')).json.maint_mode_android).toBe(true);
    shop.leaveScope();
    expect((await call(`${statics}/countries`)).status).toBe(200);
  });

  it('make answers slow or broken until they are turned back', async () => {
    await turn({ slow: { ms: 80 }, fail: { html: true } });
    const start = performance.now();
    expect((await bootstrap()).text).toContain('<h1>');
    expect(performance.now() - start).toBeGreaterThan(75);
    await turn({ slow: null, fail: null });
    expect((await bootstrap()).status).toBe(200);
  });

  it('make a service refuse in its own form', async () => {
    await turn({ refuse: { code: 1933, path: '/summary' } });
    const { status, json } = await call('/korvex/checkout/v1/summary', { body: {} });
    expect([status, json.message, json.data.code]).toEqual([202, 'Blocker', 1933]);
    expect((await turn({ refuse: { code: 'none' } })).status).toBe(400);
  });

  it('refuse unknown names and values', async () => {
    expect((await turn({ explode: true })).json.message).toBe('There is no switch "explode"');
    expect((await turn({ country: 4000 })).status).toBe(400);
  });
});

it('gives reviews only with the right key', async () => {
  const ask = (ApiKey: string) =>
    call('/v1/business-units/unit/reviews?&tagValue=fav', { headers: { ApiKey } });
  expect((await ask('reviews-key')).json.reviews).toHaveLength(30);
  expect((await ask('')).status).toBe(401);
});

it('lists the popular styles page by page, narrowed by its chips', async () => {
  const listing = async (path: string) => {
    const { json } = await call(statics + path);
    return ListingViewModel.fromJson(json).data!;
  };
  const first = await listing('/popular-styles?category_id=1');
  const pages = await Promise.all(
    first.pageLinks!.map((link) => listing(`/popular-styles?category_id=1&${link}`)),
  );
  expect(pages[0]!.list).toEqual(first.list);
  const ids = pages.flatMap(({ list }) => list!.map(({ id }) => id));
  expect(String(new Set(ids).size)).toBe(first.totalRecords);

  const { field, name, count } = first.quickFilters![0]!;
  const narrowed = await listing(`/popular-styles?category_id=1&${field}=${name}`);
  expect(narrowed.totalRecords).toBe(String(count));
  expect(narrowed.list!.every(({ rts }) => rts)).toBe(true);
});

it('has banners above the listings of some designers', async () => {
  const banners = async (path: string) =>
    (await call(`/korvex/browse/v1/banner${path}`)).json.data.map(({ layout }: Json) => layout);
  expect(await banners('/designers/505')).toEqual(['designer_banner']);
  expect(await banners('/designers/501')).toEqual([]);
  expect(await banners('/collection/women/sarees')).toEqual([]);
});

it('searches only with the right key, and answers each query of a request', async () => {
  const ask = (app: string, key: string, ...indexes: string[]) =>
    call('/1/indexes/*/queries', {
      headers: { 'X-Algolia-Application-Id': app, 'X-Algolia-API-Key': key },
      body: { requests: indexes.map((indexName) => ({ indexName, hitsPerPage: 1 })) },
    });
  const { json } = await ask('SHOP', 'shop-key', 'Products', 'Products_new');
  expect(json.results.map((result: Json) => result.index)).toEqual(['Products', 'Products_new']);
  const picture = await fetch(json.results[0].hits[0].image, { method: 'GET' });
  expect(picture.headers.get('Content-Type')).toBe('image/webp');

  expect((await ask('SHOP', 'other-key', 'Products')).status).toBe(403);
  expect((await ask('SHOP', 'shop-key', 'Unknown')).status).toBe(400);
});

describe('a product', () => {
  const detail = (id: number) => call(`/korvex/browse/v1/products/${id}`);
  const readings = async (id: number, trail: string) => {
    const node = (await detail(id)).json;
    const older = (await call(`${statics}/products/${id}/quick-price`, { trail })).json;
    return [
      ProductItemDetailModel.fromJson(node, { fromNode: true }).data!,
      ProductItemDetailModel.fromJson(older).data!,
    ].map(({ sizes, ...product }) => ({
      ...pick(product, 'id', 'colorId', 'mrp', 'youPay', 'inStock', 'isActive', 'moreOptions'),
      pictures: product.mediaGallery!.map(({ url, mediaType }) => [
        new URL(url!, shop.origin).pathname,
        mediaType,
      ]),
      sizes: sizes!.map((size) => pick(size, 'id', 'name', 'mrp', 'displayYouPay', 'rts')),
    }));
  };

  it.each([
    ['IN', 99],
    ['US', 223],
    ['AE', 221],
  ])('reads the same from both services for a shopper in %s', async (code, country) => {
    await turn({ location: country, country });
    const { json, trail } = await bootstrap();
    currentPlace.globalIpCountryCode = code;
    currentPlace.globalCurrencyRate = json.data.currency.rate;
    expect(new Set(specialLabels.map(([id]) => id)).size).toBe(specialLabels.length);
    for (const [id] of specialLabels) {
      const [newer, older] = await readings(id, trail);
      expect(newer).toEqual(older);
    }
  });

  it('can be read as a card, lists its offers, and is refused once it is no longer sold', async () => {
    const [id] = specialLabels[0]!;
    expect(ModelList.fromJson((await detail(id)).json.data)).toMatchObject({ id });
    const offers = await call(`${statics}/coupons/${id}/list`);
    expect(offers.json.data.promo_collection).toHaveLength(1);
    const { status, json } = await detail(100_799);
    expect([status, json.message, json.data.code]).toEqual([200, 'Blocker', 1701]);
  });

  it('goes into a guest’s bag once for each size, and comes along when she signs in', async () => {
    const { trail } = await bootstrap();
    const change = async (path: string, body: object, method?: 'DELETE') => {
      const { status, json } = await call(`/korvex/cart/v1${path}`, { trail, body, method });
      return [status, json.data.code ?? json.data.cart_items.length];
    };
    const add = (id: number, size_id: number) =>
      change('/cart', { products: { id, size_id, quantity: 1 } });
    expect(await add(100_701, 3)).toEqual([200, 1]);
    expect(await add(100_701, 3)).toEqual([202, 1601]);
    expect(await add(100_701, 2)).toEqual([200, 2]);
    expect(await add(100_705, 3)).toEqual([202, 1604]);
    expect(await add(100_712, 3)).toEqual([202, 1701]);
    const line = { size_id: 2, product_id: 100_701 };
    expect(await change('/remove-cart', line, 'DELETE')).toEqual([200, 1]);

    const signedIn = await call(`${statics}/accounts/insights`, { trail: await signIn(trail) });
    expect(signedIn.json.data.cart_count).toBe(3);
  });
});

it('serves any part of a product’s video', async () => {
  const answer = await fetch(`${shop.origin}/uploads/film/rose-twirl-lehenga.webm`, {
    headers: { Range: 'bytes=100-199' },
  });
  expect([answer.status, (await answer.arrayBuffer()).byteLength]).toEqual([206, 100]);
  expect((await fetch(`${shop.origin}/uploads/film/..%2Foffers.ts`)).status).toBe(404);
});
