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
  type Field,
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

/** For values that a session can do without: if one can't be read, it counts as absent. */
const ifReadable = <T>(field: Field<T | undefined>): Field<T | undefined> => ({
  ...field,
  read(value, source) {
    try {
      return field.read(value, source);
    } catch {
      return undefined;
    }
  },
});

const boot = record({
  geoLocation: required(object('geo_location_data', GeoLocationData)),
  countryCode: ifReadable(text('country_iso_code')),
  countryName: ifReadable(text('country_name')),
  currency: ifReadable(object('currency', Currency)),
  whatsappLink: ifReadable(text('whatsapp_link')),
  supportEmail: ifReadable(text('support_email')),
  supportMobile: ifReadable(text('support_mobile')),
  isLoggedIn: ifReadable(bool('is_logged_in')),
  introductoryScreens: ifReadable(list('introductory_screens', IntroModel)),
  sideNavigation: ifReadable(object('side_navigation', SideNavigationModel)),
});

/** The answer that opens a session; empty if the call has failed. */
export type IntroModelList = Partial<Of<typeof boot>> & {
  /** The shop has ended the session that the request was sent in. */
  refused?: boolean;
};

export const IntroModelList = {
  fromJson: (json: unknown): IntroModelList => boot.fromJson(dataOf(json)),
};
