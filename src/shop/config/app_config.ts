/*
 * Keeps the backend addresses and deployment settings in one shared, mutable object. The service
 * addresses are empty until `setAppConfig` has run, so read them when a request is made, not while
 * a module loads.
 */
import { deployment } from '@/platform/deployment';

export enum AppEnvironment {
  STAGING = 'AppEnvironment.STAGING',
  PREPRODUCTION = 'AppEnvironment.PREPRODUCTION',
  PRODUCTION = 'AppEnvironment.PRODUCTION',
}

/** The addresses of the backend. `EnviromentService` sets them when the app starts. */
export const AppConfig = {
  environment: AppEnvironment.PRODUCTION,
  signatureKey: deployment.signatureKey,
  signatureSalt: deployment.signatureSalt,
  staticBaseUrl: `${deployment.siteOrigin}/velquor/v1`,
  accountBaseUrl: '',
  addressBaseUrl: '',
  browseBaseUrl: '',
  cartBaseUrl: '',
  checkoutBaseUrl: '',
  orderBaseUrl: '',
  myOrderBaseUrl: '',
  profileBaseUrl: '',
  isDebug: deployment.isDebug,

  // All eight parameters are strings, so the compiler won't notice two in the wrong order. Their
  // names must equal the fields, since Object.assign would quietly add a differently named one.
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
    Object.assign(AppConfig, {
      accountBaseUrl,
      addressBaseUrl,
      browseBaseUrl,
      cartBaseUrl,
      checkoutBaseUrl,
      orderBaseUrl,
      myOrderBaseUrl,
      profileBaseUrl,
    });
  },
};
