/*
 * Builds the headers that identify the app, the phone, the shopper and her country to the shop. A
 * call first gets the token and the device details, then signs the current time together with the
 * device ID, and puts all of it in one object. The token comes from the preferences while it is
 * young enough, or else from the site, and requests that need a new one at the same time wait for
 * the same fetch.
 */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { AppConfig, AppEnvironment } from '@/shop/config/app_config';
import { currentPlace } from '@/shop/shopper/current_place';
import { prefs } from '@/core/state/preferences';
import { meteredRequest } from './metered_request';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { localTimeText, minutesSince } from '@/core/utils/local_time';
import { hmac } from '@/platform/digests';
import { phone, physicalScreen, readDeviceInfo } from '@/platform/device';
import { deployment } from '@/platform/deployment';

export type Headers = Record<string, string>;

const TOKEN_MINUTES = 9;

/** Shared by requests that are sent at the same time. */
let fetchingToken: Promise<string> | undefined;

/** The headers that every request of the shop carries, and those of the search index. */
export const HeaderFile = {
  productionSearchHeaders: {
    'X-Algolia-API-Key': deployment.searchApiKey,
    'X-Algolia-Application-Id': deployment.searchAppId,
  },

  async getHeaderDetails(): Promise<Headers> {
    // Both run side by side; if either fails, no headers are built and the caller gets the error.
    const [token, device] = await Promise.all([r4call(), readDeviceInfo()]);
    phone.globalDeviceBrand = device.brand;
    // Taken after the wait for the token, so that a slow fetch doesn't age it. The same text must
    // be signed and sent as X-TS, or the two won't match.
    const timeStamp = String(Date.now());
    const signature = await getXhmValue(timeStamp, device.id);
    const screen = physicalScreen();
    const headers: Headers = {
      'x-nv-hd-token': token,
      'Content-type': 'application/json',
      'X-Trail-ID': prefs().getString(storedKeys.trailId) ?? '',
      'X-Customer-ID': currentShopper.customerId,
      'X-TS': timeStamp,
      'X-Device-ID': device.id,
      'X-Platform': 'app',
      'X-App-Version': phone.globalPackageInfo?.version ?? '',
      'X-App-OS': 'android',
      'X-App-OS-Version': device.osVersion || 'null',
      'X-App-Model': device.model,
      'X-HM': signature,
      'X-Currency-Code': currentPlace.globalCurrencyCode ?? 'INR',
      'X-Country-Code': currentPlace.globalCountryCode ?? 'IN',
      'X-Device-Height': String(screen.height),
      'X-Device-Width': String(screen.width),
    };
    const { environment } = AppConfig;
    if (environment !== AppEnvironment.PRODUCTION) {
      headers['X-XP-ID'] = deployment.environmentIds[environment] ?? '';
    }
    return headers;
  },
};

/** Signs the time of the request, by which the shop recognises its own app. */
async function getXhmValue(timeStamp: string, deviceId: string): Promise<string> {
  const { signatureKey, signatureSalt } = AppConfig;
  // Three steps, each fed by the one before: the time is hashed with the joined key, that result
  // with prefix and device ID goes through MD5, and its hex text is hashed with the signature key
  // alone.
  const innerKey = signatureKey + deployment.signatureSeparator + signatureSalt;
  const inner = await hmac('SHA-512', innerKey, timeStamp);
  const middle = bytesToHex(md5(utf8ToBytes(deployment.signaturePrefix + inner + deviceId)));
  return hmac('SHA-384', signatureKey, middle);
}

/** The short-lived token that the site issues; an empty text if it issues none. */
async function r4call(): Promise<string> {
  const stored = prefs().getString(storedKeys.headerToken);
  const storedAt = prefs().getString(storedKeys.headerTokenTime);
  // A token stored 8 minutes ago is reused, one of 9 minutes is not. Without its time a token
  // counts as too old.
  if (stored && storedAt && minutesSince(storedAt) < TOKEN_MINUTES) return stored;
  // Cleared after success and failure alike; otherwise one failed fetch would be handed to every
  // later request.
  fetchingToken ??= fetchToken().finally(() => (fetchingToken = undefined));
  return fetchingToken;
}

async function fetchToken(): Promise<string> {
  // These headers are built here because getHeaderDetails waits for the token itself, and the two
  // would wait for each other forever.
  const answer = await meteredRequest(
    { method: 'GET', url: `${deployment.siteOrigin}/r4/getHDToken` },
    async () => ({ 'x-nv-security-key': deployment.headerTokenKey }),
  );
  const token = answer.headers.get('X-NV-HD-Token') ?? '';
  // An empty token isn't stored, so the next request asks the site again.
  if (token) {
    prefs().set(storedKeys.headerToken, token);
    prefs().set(storedKeys.headerTokenTime, localTimeText());
  }
  return token;
}
