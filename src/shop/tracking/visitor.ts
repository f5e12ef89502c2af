import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { known } from '@/core/utils/texts';
import { diagnostic } from '@/core/utils/writer';
import { readAdvertisingIds } from '@/platform/advertising_ids';
import { permissions } from '@/platform/permissions';
import { crashlytics } from '@/platform/services/crashlytics';
import { segment } from '@/platform/services/segment';

/** What an event or an identity consists of. */
export type Properties = Record<string, unknown>;

export async function getAnonyID(): Promise<string> {
  try {
    return (await segment.getAnonymousId()) ?? '';
  } catch (error) {
    crashlytics.recordError(error);
    return '';
  }
}

/** Who acts, as every event tells it. */
export async function visitorIds(): Promise<Properties & { customer_id: string }> {
  return {
    anonymousId: await getAnonyID(),
    trail_id: digestOf(known(await SessionDetails.getTrailID())),
    customer_id: currentShopper.customerId,
  };
}

/**
 * Whoever has the trail id itself gets into the shopper's orders and her wallet without a password.
 * Firebase takes no property of a user that is longer than 36 characters.
 */
const digestOf = (trailId = ''): string =>
  trailId && bytesToHex(sha512(utf8ToBytes(trailId))).slice(0, 32);

let missingIdsTold = false;

async function advertisingIds() {
  const ids = await readAdvertisingIds().catch(() => undefined);
  if (!ids && !missingIdsTold) diagnostic('Failed to fetch advertising ID');
  missingIdsTold = !ids;
  return ids;
}

export async function addAdvertisingToProperties(properties: Properties): Promise<Properties> {
  const ids = await advertisingIds();
  if (!ids) return properties;
  return Object.assign(properties, {
    singularGAID: ids.advertisingId,
    singularASID: ids.appSetId,
  });
}

/** Empty when the device does not give its ids. */
export async function getAdTrackingMap(): Promise<Properties> {
  const ids = await advertisingIds();
  if (!ids) return {};
  const trackingStatus = await permissions.status('appTracking');
  return {
    adTrackingEnabled: trackingStatus === 'granted',
    advertisingId: ids.advertisingId,
    trackingStatus,
    id: ids.appSetId,
  };
}
