import { settings } from '@/platform/settings';

export enum AppEnvironment {
  STAGING = 'AppEnvironment.STAGING',
  PREPRODUCTION = 'AppEnvironment.PREPRODUCTION',
  PRODUCTION = 'AppEnvironment.PRODUCTION',
}

/** Which backend the app talks to. Every construction gives the one instance of the run. */
export class AppConfig {
  private static instance: AppConfig | undefined;

  environment!: AppEnvironment;
  signatureKey!: string;
  signatureSalt!: string;
  staticBaseUrl!: string;
  accountBaseUrl!: string;
  addressBaseUrl!: string;
  browseBaseUrl!: string;
  cartBaseUrl!: string;
  checkoutBaseUrl!: string;
  orderBaseUrl!: string;
  myOrderBaseUrl!: string;
  profileBaseUrl!: string;
  isDebug!: boolean;

  constructor() {
    if (AppConfig.instance) return AppConfig.instance;
    AppConfig.instance = this;
  }

  setAppConfig(
    accountBaseUrl: string,
    addressBaseUrl: string,
    browseBaseUrl: string,
    cartBaseUrl: string,
    checkoutBaseUrl: string,
    orderBaseUrl: string,
    myOrderBaseUrl: string,
    profileBaseUrl: string,
  ): void {
    this.environment = AppEnvironment.PRODUCTION;
    this.signatureKey = settings.signatureKey;
    this.signatureSalt = settings.signatureSalt;
    this.staticBaseUrl = `${settings.siteOrigin}/velquor/v1`;
    this.accountBaseUrl = accountBaseUrl;
    this.addressBaseUrl = addressBaseUrl;
    this.browseBaseUrl = browseBaseUrl;
    this.cartBaseUrl = cartBaseUrl;
    this.checkoutBaseUrl = checkoutBaseUrl;
    this.orderBaseUrl = orderBaseUrl;
    this.myOrderBaseUrl = myOrderBaseUrl;
    this.profileBaseUrl = profileBaseUrl;
    this.isDebug = false;
  }
}
