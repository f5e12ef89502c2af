import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';

/** Lets Vite's own inline scripts and styles pass while the app is worked on. */
export const WORKING_NONCE = 'working';

type Env = Record<string, string>;

const originsOf = (env: Env, ...names: string[]): string[] =>
  names.flatMap((name) => (env[name] ? new URL(env[name]).origin : []));

/**
 * The origins that the app reports events to: the one in the settings, or else the vendor's own.
 */
function reportHosts(env: Env): string[] {
  const isMonitored = env.VITE_NEW_RELIC_TOKEN && env.VITE_NEW_RELIC_APPLICATION_ID;
  const looksAlike = env.VITE_VISUAL_SEARCH_PHOTO_KEY || env.VITE_VISUAL_SEARCH_RAIL_KEY;
  const services = [
    [env.VITE_SEGMENT_WRITE_KEY, 'VITE_SEGMENT_ORIGIN', 'https://api.segment.io'],
    [isMonitored, 'VITE_NEW_RELIC_ORIGIN', 'https://bam.nr-data.net'],
    [looksAlike, 'VITE_VISUAL_SEARCH_TRACKER_ORIGIN', 'https://analytics.data.visenze.com'],
  ] as const;
  return services.flatMap(([key, own, usual]) => (key ? (originsOf(env, own)[0] ?? usual) : []));
}

/** The search index's own host, and those that remote configuration may name instead. */
function searchHosts(env: Env): string[] {
  const { VITE_SEARCH_APP_ID = '', VITE_SEARCH_OTHER_HOSTS = '' } = env;
  const usual = `${VITE_SEARCH_APP_ID.toLowerCase()}-dsn.algolia.net`;
  const others = VITE_SEARCH_OTHER_HOSTS.split(/\s+/).filter(Boolean);
  return [...(env.VITE_SEARCH_ORIGIN ? [] : [usual]), ...others].map((host) => `https://${host}`);
}

export function policyOf(env: Env, scripts: string[], styles: string[]): string {
  const site = originsOf(env, 'VITE_SITE_ORIGIN');
  const services = originsOf(
    env,
    'VITE_SEARCH_ORIGIN',
    'VITE_VISUAL_SEARCH_ORIGIN',
    'VITE_SIZE_FINDER_ORIGIN',
    'VITE_REVIEWS_ORIGIN',
    ...(env.VITE_REMOTE_CONFIG_URL?.startsWith('http') ? ['VITE_REMOTE_CONFIG_URL'] : []),
  );
  // The sandbox stands in for these services, at the app's own origin.
  const vendors = env.VITE_SANDBOX === 'true' ? [] : [...searchHosts(env), ...reportHosts(env)];
  const policy: Record<string, string[]> = {
    'default-src': ["'self'"],
    'script-src': ["'self'", ...scripts],
    'style-src': ["'self'", ...styles],
    // For sizes that components compute, and for colours in the texts that the shop sends.
    'style-src-attr': ["'unsafe-inline'"],
    // The shop's editors use pictures and films from any host.
    'img-src': ["'self'", 'https:', 'data:', 'blob:'],
    'media-src': ["'self'", 'https:', 'blob:'],
    // A browser hands over a chosen photo as a "blob:" address.
    'connect-src': ["'self'", 'blob:', ...site, ...services, ...vendors],
    'frame-src': ["'self'", ...site],
    'object-src': ["'none'"],
    'base-uri': ["'none'"],
    'form-action': ["'none'"],
  };
  return Object.entries(policy)
    .map(([name, sources]) => [name, ...new Set(sources)].join(' '))
    .join('; ');
}

const charset = '<meta charset="utf-8" />';

/** What the app may load and run, by its settings; a browser refuses everything else. */
export function contentSecurityPolicy(env: Env): Plugin {
  return {
    name: 'content-security-policy',
    transformIndexHtml: {
      order: 'post',
      handler(page, { server }) {
        const own = [...page.matchAll(/<style[^>]*>([^]*?)<\/style>/g)].map(([, text]) => text!);
        const working = [`'nonce-${WORKING_NONCE}'`];
        const policy = server
          ? policyOf(env, working, working)
          : policyOf(env, [], own.map(hashOf));
        const line = `<meta http-equiv="Content-Security-Policy" content="${policy}" />`;
        return page.replace(charset, `${charset}\n    ${line}`);
      },
    },
  };
}

const hashOf = (text: string): string =>
  `'sha256-${createHash('sha256').update(text).digest('base64')}'`;
