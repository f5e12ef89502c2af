import { shopServices, type ServiceName } from './envelope';
import type { Route } from './router';

/**
 * - `signed`: the app's own calls, which carry a signature and a trail id
 * - `open`: what a browser or an outside service asks for
 * - `steering`: the sandbox's own pages, which no switch reaches
 */
type Access = 'signed' | 'open' | 'steering';

export interface Service {
  access: Access;
  /** What the paths of its routes begin with. */
  base: string;
  routes: readonly Route[];
}

export const shopService = (name: ServiceName, routes: readonly Route[]): Service => ({
  access: 'signed',
  base: shopServices[name].base,
  routes,
});

export const openService = (routes: readonly Route[]): Service => ({
  access: 'open',
  base: '',
  routes,
});
