import { globalData } from '@/core/global/global_data';
import { SessionDetails } from '@/core/services/session_details';
import { Currency } from './country_currency_list';
import {
  asList,
  bool,
  checked,
  dataOf,
  int,
  record,
  required,
  text,
  type JsonObject,
  type Of,
} from './json_record';
import { SideNavigationModel } from './side_navigation_model';

export const IntroModel = record({
  header: text('header'),
  content: text('content'),
  image: text('image'),
});
export type IntroModel = Of<typeof IntroModel>;

/** Where the request came from. */
export const GeoLocationData = record({
  countryId: int('country_id'),
  countryName: text('country_name'),
  countryCode: text('country_code'),
  countryCurrencyCode: text('country_currency_code'),
});
export type GeoLocationData = Of<typeof GeoLocationData>;

const bootFields = record({
  countryIsoCode: text('country_iso_code'),
  countryName: text('country_name'),
  whatsappLink: text('whatsapp_link'),
  supportEmail: text('support_email'),
  supportMobile: text('support_mobile'),
  // Remote configuration decides on maintenance, and the store on updates.
  maintenanceMode: checked(int('maintenance_mode')),
  forceUpdate: checked(int('force_update')),
  minAppVersion: checked(text('min_app_version')),
  isLoggedIn: bool('is_logged_in'),
});

/** The bootstrap's answer; empty after a call that failed. */
export interface IntroModelList {
  introductoryScreens?: IntroModel[];
  supportEmail?: string;
  supportMobile?: string;
}

export const IntroModelList = {
  /** Hands the answer's values to the run and to the stored session. */
  fromJson(json: unknown): IntroModelList {
    const data = dataOf(json);
    globalData.globalGeoLocation = GeoLocationData.fromJson(data.geo_location_data);
    const boot = bootFields.fromJson(data);
    globalData.globalBootCountryCode = boot.countryIsoCode ?? 'IN';
    globalData.globalBootCountryName = boot.countryName ?? 'India';
    takeCurrency(data);
    globalData.globalWhatsappLink = boot.whatsappLink;
    globalData.globalBootIsLoggedIn = boot.isLoggedIn ?? false;

    const session = new SessionDetails();
    const introductoryScreens = takeIntroScreens(data, session);
    if (data.side_navigation) SideNavigationModel.fromJson(data);
    const { supportEmail, supportMobile } = boot;
    void session.saveSupportDetails(boot.whatsappLink, supportEmail, supportMobile);
    return { introductoryScreens, supportEmail, supportMobile };
  },
};

function takeCurrency(data: JsonObject): void {
  const known = 'country_iso_code' in data || data.currency != null;
  const currency = known ? Currency.fromJson(data.currency) : undefined;
  globalData.globalBootIsoCurrencyCode = 'country_iso_code' in data ? currency?.code : undefined;
  globalData.globalBootCurrencyTitle = currency?.title;
  globalData.globalBootCurrencyCode = currency?.code;
  globalData.globalCurrencyRate = currency && (currency.rate ?? 0);
}

const shownIntro = record({
  header: required(text('header')),
  content: required(text('content')),
  image: required(text('image')),
});

function takeIntroScreens(data: JsonObject, session: SessionDetails): IntroModel[] | undefined {
  if (data.introductory_screens == null) return undefined;
  const answered = asList(data.introductory_screens, 'introductory_screens');
  const screens = answered.map((screen) => IntroModel.fromJson(screen));
  void session.saveIntroScreens(screens);
  if (answered.length > 0) {
    const { header, content, image } = shownIntro.fromJson(answered.at(-1));
    void session.saveIntroDetails(header, content, image);
  }
  return screens;
}
