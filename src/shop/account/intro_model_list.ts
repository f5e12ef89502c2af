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

/** Where the request came from. */
export const GeoLocationData = record({
  countryId: int('country_id'),
  countryName: text('country_name'),
  countryCode: text('country_code'),
  countryCurrencyCode: text('country_currency_code'),
});
export type GeoLocationData = Of<typeof GeoLocationData>;

/** The session opens without it as well: what can't be read counts as absent. */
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

/** The bootstrap's answer; empty after a call that failed. */
export type IntroModelList = Partial<Of<typeof boot>> & {
  /** The shop no longer takes the session that asked. */
  refused?: boolean;
};

export const IntroModelList = {
  fromJson: (json: unknown): IntroModelList => boot.fromJson(dataOf(json)),
};
