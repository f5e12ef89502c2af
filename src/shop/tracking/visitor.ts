import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { known } from '@/core/utils/texts';
import { diagnostic } from '@/core/utils/log';
import { readAdvertisingIds } from '@/platform/advertising_ids';
import { sha512 } from '@/platform/digests';
import { permissions } from '@/platform/permissions';
import { crashlytics } from '@/platform/services/crashlytics';
import { segment } from '@/platform/services/segment';

/** The properties of an event or of a shopper. */
export type Properties = Record<string, unknown>;

export async function getAnonyID(): Promise<string> {
  try {
    return (await segment.getAnonymousId()) ?? '';
  } catch (error) {
    crashlytics.recordError(error);
    return '';
  }
}

/** The ids of the shopper, which every event has. */
export async function visitorIds(): Promise<Properties & { customer_id: string }> {
  return {
    anonymousId: await getAnonyID(),
    trail_id: await digestOf(known(await SessionDetails.getTrailID())),
    customer_id: currentShopper.customerId,
  };
}

/** One promise for all events with the same trail id, so that they stay in order. */
let latest = { trailId: '', digest: Promise.resolve('') };

/**
 * Events get a digest, because the trail id itself opens the shopper's orders and wallet without a
 * password. Firebase allows at most 36 characters.
 */
function digestOf(trailId = ''): string | Promise<string> {
  if (!trailId) return '';
  if (trailId !== latest.trailId) {
    latest = { trailId, digest: sha512(trailId).then((digits) => digits.slice(0, 32)) };
  }
  return latest.digest;
}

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

/** Empty if the device doesn't give its advertising ids. */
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
