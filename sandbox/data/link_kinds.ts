import type { Env } from '../http/request';
import { hasLandingPage } from '../landing/pages';
import { hasSitePage } from '../site/pages';
import type { Link } from './links';

/** Which page of the app an address of the site stands for. The first that fits decides. */
const kinds: readonly [pattern: RegExp, kind: string][] = [
  [/^\/(home)?$/, 'home'],
  [/^\/(user\/)?loyalty(-points)?$/, 'loyalty'],
  [/^\/gift-cards?$/, 'gift_card'],
  [/^\/(user\/)?wallet$/, 'wallet'],
  [/^\/(user\/)?account(-details)?$/, 'account'],
  [/^\/(user\/)?profile$/, 'profile'],
  [/^\/(pre-)?search$/, 'pre-search'],
  [/^\/(cart|bag|shopping-bag)$/, 'cart'],
  [/^\/designers$/, 'designers'],
  [/^\/(user\/)?wishlist$/, 'wishlist'],
  [/^\/(user\/)?(my-)?orders?$/, 'order'],
  [/^\/(user\/)?(change|reset)-password$/, 'change_password'],
  [/^\/celebrity-styles?(\/|$)/, 'celebrity_collection'],
  [/^\/(collection|designers|color|occasion|price|new|vemra-curates)\//, 'collection'],
  [/^\/(new|offers|ready-to-ship|ships-in-24-hours|clearance-sale)$/, 'collection'],
  [/^\/popular-styles$/, 'collection'],
  [/\/\d+$/, 'pdp'],
];

/** These addresses open a page of their own, unless their query asks for products. */
const listedWhenAsked = /^\/(search|on-sale)\?(.*&)?(q|sort|\w+_id|\w+ID)=/;

/** A link to another site keeps its whole address; links to the shop are opened by their path. */
const outside = (url: string): Link => ({ url, url_tag: 'external_browser' });

export function linkOf(address: string, env: Env, origin: string): Link | undefined {
  const url = URL.canParse(address, origin) ? new URL(address, origin) : undefined;
  if (!url) return undefined;
  if (address === env.VITE_STORE_LINK || url.protocol === 'market:') {
    return { url: address, url_tag: 'app_store' };
  }
  if (!/^https?:$/.test(url.protocol)) return undefined;
  if (!isOfTheShop(url.host, env, origin)) return outside(url.href);

  const path = url.pathname.replace(/(.)\/$/, '$1');
  const kind = listedWhenAsked.test(path + url.search) ? 'collection' : kindOf(path);
  if (!kind) return undefined;
  return { url: kind === 'change_password' ? url.href : path + url.search, url_tag: kind };
}

function kindOf(path: string): string | undefined {
  if (hasSitePage(path.slice(1))) return 'web_view';
  const fixed = kinds.find(([pattern]) => pattern.test(path));
  if (fixed) return fixed[1];
  return hasLandingPage(path.slice(1)) ? 'landing' : undefined;
}

/** The shop's links keep their public host when they reach a developer's machine. */
const isOfTheShop = (host: string, env: Env, origin: string): boolean =>
  host === new URL(env.VITE_SITE_ORIGIN || origin).host || /^(www\.)?vemrastyle\./.test(host);
