import type { Stage } from './purchase';

/** What a person or a test can make the sandbox do. */
export interface Switches {
  /** Waits before it answers. */
  slow: { ms: number; path: string } | null;
  /** Answers with this status, as the shop's JSON or as somebody's HTML page. */
  fail: { status: number; html: boolean; path: string } | null;
  /** Declines what it is asked, in the manner of the service. */
  refuse: { code: number; message: string; path: string } | null;
  /** Does what it is asked, but its answer breaks off on the way; so many times. */
  lose: { times: number; path: string } | null;
  /** Country id of where the shopper is said to be. */
  location: number;
  /** Country id that new sessions browse in. */
  country: number;
  /** Takes the place of the browsing currency's own rate; if 0, the app isn't told any. */
  rate: number | null;
  /** The shop takes no orders from anybody. */
  blocked: boolean;
  /** Paying at once costs less than paying on delivery. */
  prepaidOffers: boolean;
  /** Which ways to pay are offered; null leaves it to the currency. */
  paymentGroups: 'indian' | 'international' | 'both' | null;
  /** The bank's page doesn't tell the app which order it takes the money for. */
  silentBank: boolean;
  /** How far all orders have come that were placed in this sandbox. */
  parcels: Stage;
  maintenance: boolean;
  /** Remote-configuration values over the sandbox's own. */
  remote: Record<string, string | number | boolean>;
}

export const INDIA = 99;

/** A part of every path of the shop's services, but of none that leads to a picture or a page. */
export const EVERY_SERVICE = '/v1/';

export const usualSwitches = (): Switches => ({
  slow: null,
  fail: null,
  refuse: null,
  lose: null,
  location: INDIA,
  country: INDIA,
  rate: null,
  blocked: false,
  prepaidOffers: false,
  paymentGroups: null,
  silentBank: false,
  parcels: 'pending',
  maintenance: false,
  remote: {},
});

/** A filter names a part of the path; an empty one means every path. */
export const concerns = (filter: { path: string } | null, path: string): boolean =>
  filter !== null && path.includes(filter.path);

/** Whether this answer is to get lost. */
export function losesAnswer(switches: Switches, path: string): boolean {
  const { lose } = switches;
  if (!lose || !concerns(lose, path)) return false;
  lose.times -= 1;
  if (lose.times <= 0) switches.lose = null;
  return true;
}
