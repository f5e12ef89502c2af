// @vitest-environment node
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { productOf } from '../data/catalogue/all_products';
import { testShop, type Json } from '../test_shop';

/**
 * One shop serves all the tests, so a photo sent in one request can be named by its id in the
 * next.
 */
const shop = testShop();

/**
 * A string is sent as the id of an earlier photo, a Blob as the photo itself. The asked values are
 * spread last and so replace the defaults, as the guessed key does below.
 */
async function search(part: Blob | string, asked: Record<string, string> = {}): Promise<Json> {
  const form = new FormData();
  form.set(typeof part === 'string' ? 'im_id' : 'image', part);
  const query = new URLSearchParams({ app_key: 'photo-key', filters: 'forIndia:1', ...asked });
  const url = `${shop.origin}/v1/product/search_by_image?${query}`;
  const answer = await fetch(url, { method: 'POST', body: form });
  // The body has a status of its own, a word, so the number goes under http.
  return { http: answer.status, ...((await answer.json()) as Json) };
}

/**
 * Draws the shapes on a plain ground of 300 by 400 pixels; the boxes expected below are in these
 * pixels.
 */
const photo = async (drawn: string): Promise<Blob> => {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="400"><rect width="300" height="400" fill="#eee6de"/>${drawn}</svg>`;
  return new Blob([new Uint8Array(await sharp(Buffer.from(svg)).jpeg().toBuffer())]);
};

const typesOf = ({ product_types }: Json) => product_types.map(({ type }: Json) => type);
/**
 * Looks at the first twelve results only, as less similar products may follow.
 */
const coloursOf = ({ result }: Json): string[] =>
  result.slice(0, 12).map(({ product_id: id }: Json) => productOf(Number(id))!.shade.colour.name);

test('a photo of a red dress finds red products', async () => {
  const answer = await search(
    await photo('<rect x="100" y="50" width="100" height="300" fill="#a51c30"/>'),
  );
  expect(typesOf(answer)).toEqual(['dress']);
  // Comparing sets demands that all twelve are red, and an empty result fails too.
  expect(new Set(coloursOf(answer))).toEqual(new Set(['Red']));
});

test('a top and a skirt have a box each, which can be searched without sending the photo again', async () => {
  const whole = await search(
    await photo(
      '<rect x="90" y="40" width="120" height="130" fill="#0f6b52"/><rect x="60" y="170" width="180" height="200" fill="#e08a1e"/>',
    ),
  );
  expect(typesOf(whole)).toEqual(['top', 'skirt']);
  const [top, skirt]: number[][] = whole.product_types.map(({ box }: Json) => box);
  // Edges run left, top, right, bottom. Rounding to tens forgives a few pixels: the top spans 90
  // to 210 and 40 to 170, hence 9, 4, 21, 17.
  expect([top!, skirt!].map((box) => box.map((edge) => Math.round(edge / 10)))).toEqual([
    [9, 4, 21, 17],
    [6, 17, 24, 37],
  ]);
  // Without a box the top decides, though the skirt is larger: 15,600 pixels against 36,000.
  expect(new Set(coloursOf(whole))).toEqual(new Set(['Green']));
  const within = await search(whole.im_id, { box: skirt!.join(','), attrs_to_get: 'rts,url_path' });
  expect(new Set(coloursOf(within))).toEqual(new Set(['Yellow']));
  expect(within.result[0].data).toMatchObject({ rts: expect.stringMatching(/^[01]\.0$/) });
});

test('a photo full of cloth has one box, a bare wall has none, and what is no photo is refused', async () => {
  const cloth = await search(await photo('<rect width="300" height="400" fill="#14707a"/>'));
  expect(cloth.product_types).toMatchObject([{ box: [0, 0, 300, 400] }]);
  expect(await search(await photo(''))).toMatchObject({
    status: 'OK',
    product_types: [],
    result: [],
  });
  expect(await search(new Blob(['words']))).toMatchObject({ http: 400, status: 'fail' });
  expect(await search('unknown')).toMatchObject({ http: 400, status: 'fail' });
  // The key is checked before the form is read, hence 403 and not the 400 of an unknown id.
  expect(await search('', { app_key: 'guessed' })).toMatchObject({ http: 403, status: 'fail' });
});
