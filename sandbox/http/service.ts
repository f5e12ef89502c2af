import { services, type ServiceName } from './envelope';
import type { Route } from './router';

/**
 * - `signed`: the app's own calls, which carry a signature and a trail id
 * - `open`: what a browser or an outside service asks for
 * - `steering`: the sandbox's own pages, which no switch reaches
 */
export type Access = 'signed' | 'open' | 'steering';

export interface Service {
  base: string;
  access: Access;
  routes: readonly Route[];
}

export const shopService = (name: ServiceName, routes: readonly Route[]): Service => ({
  base: services[name].base,
  access: 'signed',
  routes,
});

export const openService = (base: string, routes: readonly Route[]): Service => ({
  base,
  access: 'open',
  routes,
});
