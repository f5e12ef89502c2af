import { randomUUID } from 'node:crypto';
import type { Shopper } from './shopper';

/** One run of the app as the shop sees it, known by the trail id that the shop gave it. */
export interface Session {
  trailId: string;
  shopper: Shopper;
  countryId: number;
  /** The last one-time code sent to an e-mail address, by its purpose. */
  codes: Map<string, { verified: boolean }>;
  /** The price of the bag that the shop has last told this run of the app. */
  quoted: { payable?: number };
}

export function newSession(shopper: Shopper, countryId: number): Session {
  return { trailId: randomUUID(), shopper, countryId, codes: new Map(), quoted: {} };
}
