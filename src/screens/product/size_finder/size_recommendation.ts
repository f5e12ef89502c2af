/*
 * Asks the size service for a recommendation and reads its answer. The measures arrive as text in
 * the right units and go into the address of a GET request. The result is either a recommendation
 * or an error text, which the provider shows as a toast.
 */
import { sizeRecommendationApi } from '@/shop/backend/api_urls';
import { num, record, required, text, type Of } from '@/core/utils/json_record';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { meteredRequest } from '@/shop/backend/metered_request';

/** The recommended size, with its measurements in centimetres. */
export const SizeFinderModel = record({
  size: required(text('size')),
  chestSize: required(num('chest size')),
  waistSize: required(num('waist size')),
  hipsSize: required(num('hips size')),
});
export type SizeFinderModel = Of<typeof SizeFinderModel>;

/** The measurements that the size service gets, in kilograms and centimetres. */
export interface BodyMeasures {
  height: string;
  weight: string;
  /**
   * The index of the shape in its list, as text.
   */
  bodyType: string;
  /**
   * Bust and waist are "0" if the shopper left them empty.
   */
  bust: string;
  waist: string;
}

export interface SizeAnswer {
  recommendation?: SizeFinderModel;
  error?: string;
}

export async function fetchSizeFromAPI(
  sizeChartId: number | undefined,
  measures: BodyMeasures,
): Promise<SizeAnswer> {
  // Without a size chart the id is sent as the text "null". The form has no field for the hips, so
  // they are sent as "0".
  const url = sizeRecommendationApi({
    sku_id: String(sizeChartId ?? null),
    height: measures.height,
    weight: measures.weight,
    body_type: measures.bodyType,
    bust_size: measures.bust,
    waist_size: measures.waist,
    hips_size: '0',
  });
  const answer = await meteredRequest({ method: 'GET', url }, async () => undefined);
  if (answer.status !== 200) return { error: FAILURE_TEXT };
  // All four values are required. If one is missing or isn't a number where it should be, the
  // search fails as a whole instead of showing half a result.
  return { recommendation: SizeFinderModel.fromJson(await answer.json()) };
}
