import { algoliaCallApi } from '@/shop/backend/api_urls';
import { HeaderFile } from '@/shop/backend/header_file';
import type { IndexAnswer } from './index_answer';
import type { IndexBody } from './index_request';
import type { RemoteConfigKey } from '@/shop/config/remote_config_keys';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { headerPrint } from '@/shop/config/header_print';
import { crashlytics } from '@/platform/services/crashlytics';
import { FAILURE_TEXT, OFFLINE_TEXT, TIMEOUT_TEXT, type Answer } from '@/core/state/failure_texts';
import { BaseClientAlgolia } from '@/shop/backend/base_client_algolia';
import { InternetConnection } from '@/core/state/connectivity';
import { isTimeout } from '@/shop/backend/metered_request';

export interface IndexCall<T> {
  body: IndexBody;
  /** The name of a remote-configuration value that may set another host for this call. */
  hostKey?: RemoteConfigKey;
  recordTimeout?: boolean;
  read(answer: IndexAnswer): T;
  /** Turns a failure, with its text for the shopper, into the call's result. */
  fail(failure: Answer): T;
}

/** Makes a call to the hosted search index; all of them go through here. It never throws. */
export async function indexCall<T>(call: IndexCall<T>): Promise<T> {
  const { body, hostKey, recordTimeout = false, read, fail } = call;
  try {
    if (!(await InternetConnection.checkInternet())) {
      return fail({ error: OFFLINE_TEXT, errorState: 'offline' });
    }
    const { url, headers } = endpoint(hostKey);
    headerPrint(`Hosted search index : ${url}`);
    const answer = await BaseClientAlgolia.post(url, { headers, body: JSON.stringify(body) });
    if (answer.status !== 200) return fail({ error: FAILURE_TEXT });
    return read((await answer.json()) as IndexAnswer);
  } catch (error) {
    const timeout = isTimeout(error);
    if (!timeout || recordTimeout) crashlytics.recordError(error);
    return fail({ error: timeout ? TIMEOUT_TEXT : FAILURE_TEXT });
  }
}

function endpoint(hostKey?: RemoteConfigKey) {
  const { productionSearchHeaders: headers } = HeaderFile;
  const ownHost = hostKey ? remoteConfigGlobal.getString(hostKey) : '';
  return { headers, url: algoliaCallApi(headers['X-Algolia-Application-Id'], ownHost) };
}
