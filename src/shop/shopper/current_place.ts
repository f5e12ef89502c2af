/** Where the shopper is and where she shops. The shop tells it with each session. */
class CurrentPlace {
  /** Where she is. */
  globalIpCountryId = 99;
  globalIpCountryCode = 'IN';
  globalIpCountryName = 'India';

  /** Where she shops; unknown until the shop has told it. */
  globalCountryCode?: string;
  globalCountryName?: string;
  globalCurrencyCode?: string;
  globalCurrencySign?: string;
  /** Rupees for one unit of her currency. */
  globalCurrencyRate?: number;

  /** She has chosen a country in this run, or was asked to: she isn't asked again. */
  globalCountryChanged = false;
}

export const currentPlace = new CurrentPlace();
