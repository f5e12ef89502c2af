import type { PackageInfo } from '@/platform/device';

/** Values of the run that many screens read; the bootstrap and the splash fill most of them. */
export const globalData = {
  /** A bootstrap of this run has worked. */
  globalSessionOpen: false,

  /** Where the shopper is. */
  globalIpCountryId: 99,
  globalIpCountryCode: 'IN',
  globalIpCountryName: 'India',
  /** Where she shops; unknown until the shop has told it. */
  globalCountryCode: undefined as string | undefined,
  globalCountryName: undefined as string | undefined,
  globalCurrencyCode: undefined as string | undefined,
  globalCurrencySign: undefined as string | undefined,
  /** Rupees for one unit of her currency. */
  globalCurrencyRate: undefined as number | undefined,

  globalPackageInfo: undefined as PackageInfo | undefined,
  globalDeviceBrand: undefined as string | undefined,
  globalPushToken: 'NA',

  /** Set while a link from outside is being opened: its page stands where home would. */
  globalDeepLinkPending: false,
  globalCountryChanged: false,
  globalLoginNudgeDismissed: false,
  globalGuestChosenOnSignUp: false,

  globalSearchQueryId: undefined as string | undefined,
  globalVisualSearchReqId: undefined as string | undefined,

  /** Set once a landing page has been opened; the menu's reviews wait for it. */
  globalHomePageKey: undefined as symbol | undefined,

  callFromParent: false,
  previousScreen: '',
};
