/*
 * Answers two kinds of request: products that resemble a photo, and products that go with a given
 * product. Both handlers check an app key of their own, turn bad input away with refused, and pass
 * a list of products to found, which filters it by country, cuts it to the limit and wraps it up.
 * A photo search also keeps what was seen under an id in the world, so that a later request can
 * send the id and a box in place of the photo.
 */
import { randomUUID } from 'node:crypto';
import { productOf } from '../data/catalogue/all_products';
import { visualRecord } from '../data/catalogue/answers/visual_record';
import type { Product } from '../data/catalogue/product';
import { json } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { post } from '../http/router';
import { openService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { companionsOf, type Recommendation } from '../recommendations/companions';
import { lookalikes } from '../visual_search/lookalikes';
import { detect, type Box } from '../visual_search/objects';
import { look, type Sight } from '../visual_search/sight';

/** The outside service that finds products by what they look like: on a photo, or beside another. */
export const visualSearch = openService([
  post('/v1/product/search_by_image', searchByImage),
  post('/v1/product/recommendations/:id', recommend),
]);

/** The kind of recommendation for each placement id that the app sends. */
const placements: Partial<Record<string, Recommendation>> = {
  2383: 'look',
  2384: 'together',
  2385: 'similar',
};

const refused = (message: string, status = 400) =>
  json({ status: 'fail', error: { code: status, message } }, status);

async function searchByImage(request: ShopRequest) {
  const { url, env, world } = request;
  const asked = url.searchParams;
  if (asked.get('app_key') !== env.VITE_VISUAL_SEARCH_PHOTO_KEY) {
    return refused('The app key is not valid', 403);
  }
  // A body that cannot be read as a form counts as an empty one, so it ends in a refusal and not
  // in an exception.
  const form = await request.form().catch(() => new FormData());
  const image = form.get('image');
  // A new photo gets a fresh id, while a repeated search goes on under the id it sent. If both
  // come, the photo wins.
  const id = image instanceof File ? randomUUID() : String(form.get('im_id'));
  const sight = image instanceof File ? await seen(image) : world.photos.get(id);
  if (!sight) return refused(image ? 'The image cannot be read' : 'The image id is not known');
  world.keepPhoto(id, sight);

  // The box narrows the search only. The product types come from the whole photo, so the other
  // boxes stay on offer after one is chosen.
  return found(request, lookalikes(sight, boxIn(asked)), {
    method: 'product/search_by_image',
    im_id: id,
    product_types: detect(sight).map(({ type, score, box }) => ({ type, score, box })),
  });
}

function recommend(request: ShopRequest) {
  const { url, env, params } = request;
  if (url.searchParams.get('app_key') !== env.VITE_VISUAL_SEARCH_RAIL_KEY) {
    return refused('The app key is not valid', 403);
  }
  const placement = placements[url.searchParams.get('placement_id') ?? ''];
  const product = productOf(Number(params.id));
  if (!placement || !product) return refused('There is no such product or placement');
  return found(request, companionsOf(product, placement, MOST), {
    method: 'product/recommendations',
  });
}

const MOST = 100;

/** Answers with those of the products that are sold where the shopper is. */
function found(request: ShopRequest, products: Product[], about: object) {
  const asked = request.url.searchParams;
  // Only this exact filter means India; a missing or different one counts as abroad.
  const isAbroad = asked.get('filters') !== 'forIndia:1';
  const isSold = ({ staysInIndia }: Product) => !(isAbroad && staysInIndia);
  // A limit that is missing, zero or not a number becomes 20.
  const limit = Number(asked.get('limit')) || 20;
  // Filtering comes before cutting, so pieces that stay in India do not use up places in the
  // answer.
  const sold = products.filter(isSold).slice(0, limit);
  const attributes = (asked.get('attrs_to_get') ?? '').split(',').filter(Boolean);
  const answer = {
    status: 'OK',
    reqid: randomUUID(),
    page: 1,
    limit,
    total: sold.length,
    ...about,
    result: sold.map((product) => visualRecord(product, attributes)),
  };
  return json(wholeAddresses(request, answer));
}

const seen = async (image: File): Promise<Sight | undefined> =>
  look(new Uint8Array(await image.arrayBuffer())).catch(() => undefined);

/** The part of the photo to search; without one, the whole photo. */
function boxIn(asked: URLSearchParams): Box | undefined {
  // Without a box the split gives a single part, not four, and the whole photo is searched.
  const edges = (asked.get('box') || '').split(',').map(Number);
  return edges.length === 4 ? (edges as Box) : undefined;
}
