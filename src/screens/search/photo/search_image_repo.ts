/*
 * Sends a photo search to the Visenze service and turns the reply into products. The form carries
 * either the photo or the id of an image, while the box goes into the URL. Being offline, a
 * timeout and a refused search come back as a PhotoAnswer with `error` set and no products, so a
 * caller tells failure from an empty find by `error`.
 */
import { visenzeSearchByApiApi } from '@/shop/backend/api_urls';
import { visenzeSearchQuerry } from '@/shop/product/rails/visual_search_queries';
import { asObject, isJsonObject, textForm } from '@/core/utils/json_record';
import type { ModelList } from '@/shop/product/model_list';
import { VisezeModel } from '@/shop/product/rails/viseze_model';
import { InternetConnection } from '@/core/state/connectivity';
import { FAILURE_TEXT, OFFLINE_TEXT, TIMEOUT_TEXT } from '@/core/state/failure_texts';
import { isTimeout, meteredRequest } from '@/shop/backend/metered_request';
import { clickTrackHandler } from '@/shop/listing/click_trackhandler';
import { headerPrint } from '@/shop/config/header_print';
import { crashlytics } from '@/platform/services/crashlytics';

/** A search for the whole photo, or for one box on a photo that the service already has. */
export interface PhotoQuery {
  photo: File;
  imageId?: string;
  box?: string;
}

export interface PhotoAnswer extends VisezeModel {
  products: ModelList[];
}

const failed = (error: string): PhotoAnswer => ({ error, products: [] });

export const SearchImageRepo = {
  /** Never throws: a failed search returns an error. */
  async getSearchByImage({ photo, imageId, box }: PhotoQuery): Promise<PhotoAnswer> {
    const url = visenzeSearchByApiApi(visenzeSearchQuerry(box));
    try {
      if (!(await InternetConnection.checkInternet())) return failed(OFFLINE_TEXT);
      headerPrint(`Similar-Visenze Products : ${url}`);
      const body = new FormData();
      // A known id replaces the upload: the photo isn't sent then, although the query still holds
      // it. An empty id counts as none.
      if (imageId) body.set('im_id', imageId);
      else body.set('image', photo);
      const answer = await meteredRequest({ method: 'POST', url, body }, async () => undefined);
      // Read before the status is checked, so that the message in a refusal can be recorded. A
      // body that isn't JSON throws here and ends in the catch below.
      const json = asObject(await answer.json());
      // The service may report an error with HTTP status 200.
      if (answer.status === 200 && !isJsonObject(json.error)) return found(json);
      const reason = isJsonObject(json.error) ? json.error.message : undefined;
      crashlytics.recordError(new Error(textForm(reason)));
      return failed(FAILURE_TEXT);
    } catch (error) {
      // A timeout has a text of its own and isn't recorded.
      if (isTimeout(error)) return failed(TIMEOUT_TEXT);
      crashlytics.recordError(error);
      return failed(FAILURE_TEXT);
    }
  },
};

function found(json: unknown): PhotoAnswer {
  const answer = VisezeModel.fromJson(json);
  // Without a list the answer still has an array, and Result_Load is 0.
  const products = VisezeModel.toListModelList(answer) ?? [];
  clickTrackHandler('/visenze-list', 'Visenze Image Search', '0', products, {
    Result_Load: products.length,
  });
  return { ...answer, products };
}
