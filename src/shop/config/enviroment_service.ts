/*
 * Fills the shared configuration with one address per backend service, all on the site's own
 * origin.
 */
import { diagnostic } from '@/core/utils/log';
import { deployment } from '@/platform/deployment';
import { AppConfig } from './app_config';

/**
 * `service('cart')` gives the origin followed by `/korvex/cart/v1`.
 */
const service = (name: string) => `${deployment.siteOrigin}/korvex/${name}/v1`;

export const EnviromentService = {
  production(): void {
    diagnostic('On Production Mode');
    AppConfig.setAppConfig(
      service('account'),
      service('address'),
      service('browse'),
      service('cart'),
      service('checkout'),
      service('order'),
      service('my-order'),
      service('profile'),
    );
  },
};
