import { Currency } from '@/shop/country/country_currency_list';
import {
  bool,
  dataOf,
  int,
  list,
  object,
  record,
  required,
  text,
  type Of,
} from '@/core/utils/json_record';
import { IntroModel } from '@/shop/shopper/intro_model';
import { SideNavigationModel } from '@/shop/shopper/side_navigation_model';

/** The country that the request came from. */
const GeoLocationData = record({
  countryId: int('country_id'),
  countryName: text('country_name'),
  countryCode: text('country_code'),
  countryCurrencyCode: text('country_currency_code'),
});
type GeoLocationData = Of<typeof GeoLocationData>;

const boot = record({
  geoLocation: required(object('geo_location_data', GeoLocationData)),
  countryCode: text('country_iso_code'),
  countryName: text('country_name'),
  currency: object('currency', Currency),
  whatsappLink: text('whatsapp_link'),
  supportEmail: text('support_email'),
  supportMobile: text('support_mobile'),
  isLoggedIn: bool('is_logged_in'),
  introductoryScreens: list('introductory_screens', IntroModel),
  sideNavigation: object('side_navigation', SideNavigationModel),
});

/** The answer that opens a session; empty if the call has failed. */
export type IntroModelList = Partial<Of<typeof boot>> & {
  /** The shop has ended the session that the request was sent in. */
  refused?: boolean;
};

export const IntroModelList = {
  fromJson: (json: unknown): IntroModelList => boot.fromJson(dataOf(json)),
};
