import { diagnostic } from '@/core/utils/log';
import { deployment } from '@/platform/deployment';
import { maskedLink, wrappingParameters } from '@/core/utils/masked_link';

function queryOf(link: string): URLSearchParams | undefined {
  try {
    return new URL(link).searchParams;
  } catch {
    return undefined;
  }
}

/** The shop's own link, which a short link of the attribution service has in its query. */
export function getSingularDeepLink(link: string | undefined): string | undefined {
  diagnostic(`Link : ${maskedLink(link ?? 'none')}`);
  if (!link || !deployment.attributionLinkHost || !link.includes(deployment.attributionLinkHost)) {
    return link;
  }
  const query = queryOf(link);
  const target = wrappingParameters
    .map((key) => query?.get(key) ?? undefined)
    .find((value) => value !== undefined);
  diagnostic(`Target of the link : ${maskedLink(target ?? 'none')}`);
  return target ?? link;
}

/** The site's home address with and without "www." in front. */
const home = deployment.siteOrigin.replace('://www.', '://');
const homeAddresses = new Set([home, home.replace('://', '://www.')]);

/**
 * The page that a link leads to; undefined if the link is empty or only leads to the site's home.
 */
export function linkToOpen(link: string | undefined): string | undefined {
  const target = getSingularDeepLink(link)?.replace(/\/$/, '');
  return target && !homeAddresses.has(target) ? target : undefined;
}

export const utmSource = (link: string): string | undefined =>
  queryOf(link)?.get('utm_source') ?? undefined;
