export interface AdvertisingIds {
  advertisingId: string;
  appSetId: string;
}

/** Ids that the phone's store services give to advertisers; a web view is never told them. */
export async function readAdvertisingIds(): Promise<AdvertisingIds | undefined> {
  return undefined;
}
