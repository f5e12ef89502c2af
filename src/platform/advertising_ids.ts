export interface AdvertisingIds {
  advertisingId: string;
  appSetId: string;
}

/** Ids that the phone's store services give to advertisers. A web view can't read them. */
export async function readAdvertisingIds(): Promise<AdvertisingIds | undefined> {
  return undefined;
}
