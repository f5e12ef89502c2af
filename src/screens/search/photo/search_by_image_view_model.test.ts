/*
 * Runs the view model against a fake backend, with photo access and image decoding replaced. The
 * tests follow a search from the chosen photo to the request, the state of the model and the page
 * that opens. They cover filtering of recognised things, reuse of answers, failures, retries and a
 * refused permission.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { searchIds } from '@/shop/tracking/search_ids';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome } from '@/shop/navigation/pages';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { connection } from '@/platform/connection';
import { mayUse } from '@/platform/photos';
import { testBackend } from '@/test_backend';
import { SearchByImageViewModel } from './search_by_image_view_model';

vi.mock('@/platform/photos', () => ({
  mayUse: vi.fn(async () => true),
  choosePhoto: async () => new File(['photo'], 'photo.jpg'),
  compressImage: async (file: File) => file,
}));

const backend = testBackend();

beforeEach(() => {
  vi.stubGlobal(
    'Image',
    class {
      naturalWidth = 300;
      naturalHeight = 400;
      decode = async () => undefined;
    },
  );
});

/**
 * The index gives each thing a box of its own: top gets 1,0,2,9 and skirt 2,0,3,9, so a request
 * shows which one was searched for.
 */
const [eyewear, top, skirt, watch] = ['eyewear', 'top', 'skirt', 'watch'].map((type, at) => ({
  type,
  score: 1,
  box: [at, 0, at + 1, 9],
}));

const answerWith = (about: object) =>
  backend.answer(200, { status: 'OK', reqid: 'r1', im_id: 'i1', result: [], ...about });

async function searched() {
  // Starts on the home page, so a current page of `/AppHome` later means that the search opened
  // nothing.
  const navigator = new AppNavigator(AppHome(), () => AppHome());
  const model = new SearchByImageViewModel();
  await model.getImage(navigator.currentPage, false);
  return { model, opened: () => navigator.currentPage.name };
}

/** The latest request. */
function asked() {
  const [url, request] = backend.sent.mock.lastCall!;
  const form = request!.body as FormData;
  // The names of the form's fields tell whether the photo itself was sent or only the id that the
  // service gave it.
  return { box: new URL(String(url)).searchParams.get('box'), sent: [...form.keys()] };
}

test('eyewear and watches on a photo can’t be searched for', async () => {
  answerWith({ product_types: [eyewear, top, watch] });
  const { model, opened } = await searched();
  expect(model.productTypes).toEqual([top]);
  expect(model.selectedType).toEqual(top);
  expect([model.showProducts, opened()]).toEqual([true, '/SearchByImage']);
  answerWith({ product_types: [watch] });
  const other = await searched();
  // An answer without anything sellable still counts as a success: the page opens, but its
  // products stay hidden.
  expect([other.model.showProducts, other.opened()]).toEqual([false, '/SearchByImage']);
});

test('a recognised thing is searched for once, without sending the photo again', async () => {
  answerWith({ product_types: [top, skirt] });
  const { model } = await searched();
  expect(asked()).toEqual({ box: null, sent: ['image'] });
  const [first, second] = model.productTypes;
  answerWith({ reqid: 'r2' });
  // Both calls start together. The first one holds the model's lock, so the second is dropped and
  // only the skirt is searched for.
  await Promise.all([model.chnageBoxes(second!), model.chnageBoxes(first!)]);
  expect(asked()).toEqual({ box: '2,0,3,9', sent: ['im_id'] });
  expect([model.selectedType, model.productTypes]).toEqual([second, [first, second]]);
  answerWith({ reqid: 'r3' });
  // Needs a request although top was selected from the start, because the answer for the whole
  // photo isn't stored as the answer for a box.
  await model.chnageBoxes(first!);
  await model.chnageBoxes(second!);
  // The photo, the skirt and the top make three. The last tap on the skirt reuses its stored
  // answer and brings back the id `r2`.
  expect(backend.sent).toHaveBeenCalledTimes(3);
  expect(searchIds.globalVisualSearchReqId).toBe('r2');
});

test.each([
  ['a refusal', 400, { status: 'fail', error: { message: 'no picture' } }],
  ['a refusal that says that all is well', 200, { status: 'fail', error: { message: 'no key' } }],
  ['a page', 502, '<html>'],
])('%s opens no page and shows a message', async (_, status, body) => {
  backend.answer(status, body);
  const { opened } = await searched();
  expect(opened()).toBe('/AppHome');
  expect(await backend.toast()).toBe(FAILURE_TEXT);
  expect(searchIds.globalVisualSearchReqId).toBe('');
});

test('a search for a recognised thing that has failed can be repeated', async () => {
  answerWith({ product_types: [top, skirt] });
  const { model } = await searched();
  // Reports no connection for one call, so the box search fails before a request is sent and the
  // count stays at one.
  vi.spyOn(connection, 'current').mockResolvedValueOnce('none');
  await model.chnageBoxes(model.productTypes[1]!);
  expect(backend.sent).toHaveBeenCalledTimes(1);
  expect(model.visezeModel).toMatchObject({ error: expect.stringContaining('connection') });
  // The selected thing was set before the search failed, so the retry asks for the skirt's box
  // again and not for the whole photo.
  await model.retry();
  expect(asked()).toEqual({ box: '2,0,3,9', sent: ['im_id'] });
  expect(model.visezeModel?.error).toBeUndefined();
});

test('without permission no photo is taken or sent', async () => {
  // Refuses only the next call; later ones get the mock's usual `true`.
  vi.mocked(mayUse).mockResolvedValueOnce(false);
  await searched();
  expect(backend.sent).not.toHaveBeenCalled();
});
