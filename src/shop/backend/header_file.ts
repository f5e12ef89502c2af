import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';
import { sha384, sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { AppConfig, AppEnvironment } from '@/shop/config/app_config';
import { currentPlace } from '@/shop/shopper/current_place';
import { prefs } from '@/core/state/preferences';
import { meteredRequest } from './metered_request';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { localTimeText, minutesSince } from '@/core/utils/local_time';
import { phone, physicalScreen, readDeviceInfo } from '@/platform/device';
import { settings } from '@/platform/settings';

export type Headers = Record<string, string>;

const TOKEN_MINUTES = 9;

/** Calls that leave at the same time wait for one token. */
let fetchingToken: Promise<string> | undefined;

/** Builds the headers that every request of the shop carries; made anew for each call. */
export class HeaderFile {
  private timeStamp = '';
  private deviceId = '';
  private appVersion = '';
  private osVersion = '';
  private deviceModel = '';
  private signature = '';

  readonly productionSearchHeaders: Headers = {
    'X-Algolia-API-Key': settings.searchApiKey,
    'X-Algolia-Application-Id': settings.searchAppId,
  };

  async getHeaderDetails(): Promise<Headers> {
    const [token] = await Promise.all([this.r4call(), this.getXhmValue()]);
    const screen = physicalScreen();
    const headers: Headers = {
      'x-nv-hd-token': token,
      'Content-type': 'application/json',
      'X-Trail-ID': await this.getTrail(),
      'X-Customer-ID': currentShopper.customerId,
      'X-TS': this.timeStamp,
      'X-Device-ID': this.deviceId,
      'X-Platform': 'app',
      'X-App-Version': this.appVersion,
      'X-App-OS': 'android',
      'X-App-OS-Version': this.osVersion,
      'X-App-Model': this.deviceModel,
      'X-HM': this.signature,
      'X-Currency-Code': currentPlace.globalCurrencyCode ?? 'INR',
      'X-Country-Code': currentPlace.globalCountryCode ?? 'IN',
      'X-Device-Height': String(screen.height),
      'X-Device-Width': String(screen.width),
    };
    const { environment } = new AppConfig();
    if (environment !== AppEnvironment.PRODUCTION) {
      headers['X-XP-ID'] = settings.environmentIds[environment] ?? '';
    }
    return headers;
  }

  /** The short-lived token that the site hands out; an empty text when it gives none. */
  async r4call(): Promise<string> {
    const stored = prefs().getString('r4token');
    const storedAt = prefs().getString('r4tokenTime');
    if (stored && storedAt && minutesSince(storedAt) < TOKEN_MINUTES) return stored;
    fetchingToken ??= fetchToken().finally(() => (fetchingToken = undefined));
    return fetchingToken;
  }

  /** Signs the moment of the request, so that the shop knows it for one of its own app. */
  async getXhmValue(): Promise<void> {
    const { signatureKey, signatureSalt } = new AppConfig();
    this.timeStamp = String(Date.now());
    const innerKey = signatureKey + settings.signatureSeparator + signatureSalt;
    const inner = bytesToHex(hmac(sha512, utf8ToBytes(innerKey), utf8ToBytes(this.timeStamp)));
    this.deviceId = await this.getDeviceId();
    const middle = bytesToHex(md5(utf8ToBytes(settings.signaturePrefix + inner + this.deviceId)));
    this.signature = bytesToHex(hmac(sha384, utf8ToBytes(signatureKey), utf8ToBytes(middle)));
  }

  async getTrail(): Promise<string> {
    return prefs().getString('XTrailId') ?? '';
  }

  private async getDeviceId(): Promise<string> {
    const device = await readDeviceInfo();
    this.appVersion = phone.globalPackageInfo?.version ?? '';
    this.osVersion = device.osVersion || 'null';
    this.deviceModel = device.model;
    phone.globalDeviceBrand = device.brand;
    return device.id;
  }
}

async function fetchToken(): Promise<string> {
  const answer = await meteredRequest(
    { method: 'GET', url: `${settings.siteOrigin}/r4/getHDToken` },
    async () => ({ 'x-nv-security-key': settings.headerTokenKey }),
  );
  const token = answer.headers.get('X-NV-HD-Token') ?? '';
  if (token) {
    prefs().set('r4token', token);
    prefs().set('r4tokenTime', localTimeText());
  }
  return token;
}
