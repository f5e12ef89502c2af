import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';

/** Lets Vite's own inline scripts and styles pass while the app is worked on. */
export const WORKING_NONCE = 'working';

type Env = Record<string, string>;

const originsOf = (env: Env, ...names: string[]): string[] =>
  names.flatMap((name) => (env[name] ? new URL(env[name]).origin : []));

/** Where the outside services are told what happens, each by its own origin or its vendor's. */
const reportHosts = (env: Env): string[] => {
  const usual = {
    VITE_SEGMENT_ORIGIN: 'https://api.segment.io',
    VITE_NEW_RELIC_ORIGIN: 'https://bam.nr-data.net',
    VITE_VISUAL_SEARCH_TRACKER_ORIGIN: 'https://analytics.data.visenze.com',
  };
  return Object.entries(usual).map(([name, origin]) => originsOf(env, name)[0] ?? origin);
};

const searchHosts = (env: Env): string[] =>
  [env.VITE_SEARCH_APP_ID, env.VITE_TEST_SEARCH_APP_ID].map(
    (id = '') => `https://${id.toLowerCase()}-dsn.algolia.net`,
  );

function policyOf(env: Env, scripts: string[], styles: string[]): string {
  const site = originsOf(env, 'VITE_SITE_ORIGIN');
  const services = originsOf(
    env,
    'VITE_VISUAL_SEARCH_ORIGIN',
    'VITE_SIZE_FINDER_ORIGIN',
    'VITE_REVIEWS_ORIGIN',
    ...(env.VITE_REMOTE_CONFIG_URL?.startsWith('http') ? ['VITE_REMOTE_CONFIG_URL'] : []),
  );
  const search = env.VITE_SEARCH_ORIGIN ? originsOf(env, 'VITE_SEARCH_ORIGIN') : searchHosts(env);
  const policy: Record<string, string[]> = {
    'default-src': ["'self'"],
    'script-src': ["'self'", ...scripts],
    'style-src': ["'self'", ...styles],
    // Measures that components work out, and the colours in the shop's own texts.
    'style-src-attr': ["'unsafe-inline'"],
    // The shop's editors take pictures and films from wherever they lie.
    'img-src': ["'self'", 'https:', 'data:', 'blob:'],
    'media-src': ["'self'", 'https:', 'blob:'],
    // Where a browser keeps the photo that was chosen.
    'connect-src': ["'self'", 'blob:', ...site, ...services, ...search, ...reportHosts(env)],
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
