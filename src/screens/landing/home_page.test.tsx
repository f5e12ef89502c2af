/*
 * Draws a landing page with the shop's answer stubbed at LandingNetworkProvider, then checks what
 * is shown and what is reported. A test sets the answer through answerWith or fetchPage before it
 * calls open, because opening the page is what loads it. Afterwards rows gives the blocks in page
 * order and sentTo the arguments that a tracking client was called with.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { LandingViewModel } from '@/shop/landing/landing_model';
import { ModelList } from '@/shop/product/model_list';
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { replaceRecentProductList } from '@/shop/product/recently_viewed';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import './blocks/block_chunk';
import HomePage from './home_page';

/**
 * A function of its own, so that fetchPage can take its type from it although the spy is only set
 * in beforeEach.
 */
const spyOnFetch = () => vi.spyOn(LandingNetworkProvider, 'getlandingPage');
let fetchPage: ReturnType<typeof spyOnFetch>;

const banner = (name: string, more = {}) => ({
  layout: 'vanilla_banner',
  screen_title: name,
  image: '/uploads/x.jpg',
  ...more,
});

const answerWith = (...cards: object[]) =>
  fetchPage.mockImplementation(async () => LandingViewModel.fromJson({ data: { cards } }));

const open = (pageName: string) =>
  act(async () => {
    drawOnPage(<HomePage pageName={pageName} pagePath={`/${pageName}`} isTab />);
  });

const sentTo = (client: string) => recordedCalls(client).map(({ args }) => args);
/**
 * A button without an image gives undefined. With no button on the page getAllByRole throws, so an
 * empty page fails here instead of giving an empty list.
 */
const rows = () => screen.getAllByRole('button').map((row) => row.querySelector('img')?.alt);

beforeEach(async () => {
  await setupLocator();
  fetchPage = spyOnFetch();
  remoteConfigGlobal.setDefaults({ cont_brow_desg: 1 });
});
afterEach(cleanup);

test('recently viewed designers get a row of their own, and the blocks below are counted after it', async () => {
  const designers = ['Ilaira', 'Rann', 'Farah', 'Tamasin'];
  replaceRecentProductList(
    designers.map((designerName, id) => new ModelList({ id, designerName })),
  );
  answerWith(banner('A'), banner('B'), banner('C'));
  await open('home');
  expect(rows().filter((name) => /^[ABC]$/.test(name ?? ''))).toEqual(['A', 'B', 'C']);
  fireEvent.click(screen.getByRole('button', { name: 'B' }));
  // B is the second card, but the recently viewed row is put in ahead of it. Its blockIndex is
  // therefore 2, counted from 0, and the reported row is 3, counted from 1.
  await vi.waitFor(() =>
    expect(sentTo('Segment')).toContainEqual(
      expect.objectContaining({
        properties: expect.objectContaining({ row_number: 3, landing_page_name: 'home' }),
      }),
    ),
  );
});

test('a block that fails or is unknown doesn’t affect the others', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // "constructor" is a name that every plain object inherits, so a lookup in an object would find
  // something for it. The Map of layouts doesn't.
  const broken = LandingViewModel.fromJson({
    data: { cards: [banner('A'), banner('Broken'), { layout: 'constructor' }, banner('B')] },
  });
  // Defined after fromJson, so that parsing succeeds and the error is thrown only when the banner
  // reads its image while it is drawn.
  Object.defineProperty(broken.data!.cards![1], 'image', {
    get: () => {
      throw new Error('A fault in a block');
    },
  });
  fetchPage.mockResolvedValue(broken);
  await open('sale');
  expect(rows()).toEqual(['A', 'B']);
  expect(recordedCalls('Crashlytics', 'recordError')).not.toHaveLength(0);
});

test('a page of styles that has none yet shows its title and their number', async () => {
  const data = { layout: 'plp_social_block', title: 'Bridal Edit', list: [] };
  fetchPage.mockResolvedValue(LandingViewModel.fromJson({ data }));
  await open('styles');
  await screen.findByText('Bridal Edit | Showing 0 Styles');
});

test('a failed page can be loaded again, and its view is reported once', async () => {
  fetchPage.mockResolvedValue({ error: 'Members only' });
  await open('sale');
  answerWith(banner('A'));
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'RETRY' })));
  expect(rows()).toEqual(['A']);
  const view = expect.objectContaining({ name: 'screen_view' });
  // The list must hold exactly one view. LandingProv skips trackScreen when it loads again, and
  // the page can't be "home", whose views it doesn't record.
  await vi.waitFor(() => expect(sentTo('Firebase Analytics')).toEqual([view]));
});
