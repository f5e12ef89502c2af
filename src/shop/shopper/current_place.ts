import { ChangeNotifier } from '@/core/state/change_notifier';

/** Where the shopper is and where she shops. The shop tells it with each session. */
class CurrentPlace extends ChangeNotifier {
  /** The country that the shopper is in. */
  globalIpCountryId = 99;
  globalIpCountryCode = 'IN';
  globalIpCountryName = 'India';

  /** The country that the shopper shops in; undefined until the shop has sent it. */
  globalCountryCode?: string;
  globalCountryName?: string;
  globalCurrencyCode?: string;
  globalCurrencySign?: string;
  /** How many rupees one unit of the shopper's currency is worth. */
  globalCurrencyRate?: number;

  /**
   * True if the shopper has chosen a country, or was asked to, since the app was started. Then she
   * isn't asked again.
   */
  globalCountryChanged = false;
}

export const currentPlace = new CurrentPlace();
