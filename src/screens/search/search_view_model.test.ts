/*
 * Checks when SearchViewModel searches and which answer it keeps. A fake index notes each search
 * and holds its answer back until the test releases it, so answers can arrive late or out of
 * order. `typed` moves the clock between texts to imitate a shopper at the keyboard.
 */
import { expect, test, vi } from 'vitest';
import { OFFLINE_TEXT } from '@/core/state/failure_texts';
import { connection } from '@/platform/connection';
import { testBackend } from '@/test_backend';
import { SearchViewModel } from './search_view_model';

const { sent } = testBackend();

/**
 * Follows the order suggestions, products, boosted. The facet is needed, because an answer without
 * facets counts as empty.
 */
const found = (word: string) =>
  Response.json({
    results: [
      { hits: [{ objectID: `${word} one` }] },
      { hits: [], queryID: `q-${word}`, facets: { celebName_image: { 'Mira|/m.jpg': 2 } } },
      { hits: [] },
    ],
  });

/** Records the searches, and lets the test answer each of them when it wants to. */
function index() {
  const asked: string[] = [];
  const answer = new Map<string, () => void>();
  sent.mockImplementation((url, request) => {
    // Other requests are rejected, so they can't be counted as searches.
    if (!String(url).includes('queries')) return Promise.reject(new Error('not asked here'));
    const [{ params }] = JSON.parse(String(request!.body)).requests;
    // The word stays URL-encoded, so 'red saree' is known here as 'red%20saree'.
    const word = params.replace('query=', '');
    asked.push(word);
    return new Promise((resolve) => answer.set(word, () => resolve(found(word))));
  });
  return {
    asked,
    async answer(word: string): Promise<void> {
      // The request leaves some steps after the typing, so its word may not be there yet.
      await vi.waitFor(() => expect(answer.keys()).toContain(word));
      answer.get(word)!();
      // Lets the model take in the answer before the test looks at it.
      await wait(0);
    },
  };
}

const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/**
 * The gaps of 100 ms are too short for a search to start, while the 500 ms after the last text are
 * enough.
 */
async function typed(model: SearchViewModel, ...texts: string[]): Promise<void> {
  for (const text of texts) {
    model.onSearchQueryChanged(text);
    await wait(100);
  }
  await wait(400);
}

test('typing quickly sends one search, and one or two letters send none', async () => {
  const { asked, answer } = index();
  const model = new SearchViewModel();
  await typed(model, 's', 'si', 'sil', 'silk');
  await vi.waitFor(() => expect(asked).toEqual(['silk']));
  await answer('silk');
  expect(model.results.answer).toMatchObject({ query: 'silk', queryID: 'q-silk' });

  // Ends on ' silk', which has the same words as the answer already held, so no request follows.
  await typed(model, 'silks', 'silk', 'si', ' silk');
  await typed(model, 'silk');
  expect(asked).toEqual(['silk']);
});

test('results belong to the latest words, and the old ones stay until they arrive', async () => {
  const { asked, answer } = index();
  const model = new SearchViewModel();
  await typed(model, 'red');
  await answer('red');
  await typed(model, 'red sa');
  await typed(model, 'red saree');
  expect(asked).toHaveLength(3);
  expect(model.results.answer?.query).toBe('red');
  // The newer search is answered first. The answer to 'red sa' comes after it and must not replace
  // it.
  await answer('red%20saree');
  await answer('red%20sa');
  expect(model.results.answer?.query).toBe('red saree');
});

test('clearing the search box stops the search and drops a late answer', async () => {
  const { asked, answer } = index();
  const model = new SearchViewModel();
  await typed(model, 'gown');
  // Leaves a search for 'gowns' pending, while the one for 'gown' has been sent but not answered.
  // Clearing must stop both.
  model.onSearchQueryChanged('gowns');
  model.clearSearchField();
  await answer('gown');
  await wait(1000);
  expect(asked).toEqual(['gown']);
  expect(model.results.answer).toBeUndefined();
  // After clearing no answer is held, so the same word is asked again.
  await typed(model, 'gown');
  expect(asked).toEqual(['gown', 'gown']);
});

test('deleting the text by hand keeps the results, but not the message that nothing was found', async () => {
  const { answer } = index();
  const model = new SearchViewModel();
  await typed(model, 'gown');
  await answer('gown');
  await typed(model, '');
  expect(model.results.answer?.query).toBe('gown');

  // Empty facets make `isEmpty` true.
  const nothing = { hits: [], facets: {} };
  sent.mockImplementation(async () => Response.json({ results: [nothing, nothing, nothing] }));
  await typed(model, 'qqzzxx');
  expect(model.results.answer?.isEmpty).toBe(true);
  await typed(model, '');
  expect(model.results.answer).toBeUndefined();
});

test('a failed search shows an error, not an empty result, and can be repeated', async () => {
  const { asked, answer } = index();
  // While offline nothing reaches the index, so the single 'gown' in `asked` comes from the second
  // attempt. The same text is searched again because the first attempt failed.
  vi.mocked(connection.current).mockResolvedValue('none');
  const model = new SearchViewModel();
  await typed(model, 'gown');
  expect(model.results.error).toBe(OFFLINE_TEXT);
  vi.mocked(connection.current).mockResolvedValue('wifi');
  await typed(model, 'gown');
  await answer('gown');
  expect([asked, model.results.error]).toEqual([['gown'], undefined]);
});
