/** What a person or a test provokes. */
export interface Switches {
  /** Waits before it answers. */
  slow: { ms: number; path: string } | null;
  /** Answers with this status, as the shop's JSON or as somebody's HTML page. */
  fail: { status: number; html: boolean; path: string } | null;
  /** Country id of where the shopper is said to be. */
  location: number;
  /** Country id that new sessions browse in. */
  country: number;
  /** Takes the place of the browsing currency's own rate. */
  rate: number | null;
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
  location: INDIA,
  country: INDIA,
  rate: null,
  maintenance: false,
  remote: {},
});

/** A filter names a part of the path; an empty one means every path. */
export const concerns = (filter: { path: string } | null, path: string): boolean =>
  filter !== null && path.includes(filter.path);
