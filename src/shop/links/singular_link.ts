import { diagnostic } from '@/core/utils/writer';
import { settings } from '@/platform/settings';
import { maskedLink, wrappingParameters } from '@/core/utils/masked_link';

function queryOf(link: string): URLSearchParams | undefined {
  try {
    return new URL(link).searchParams;
  } catch {
    return undefined;
  }
}

/** A short link of the attribution service wraps the shop's own link in its query. */
export function getSingularDeepLink(link: string | undefined): string | undefined {
  diagnostic(`Link : ${maskedLink(link ?? 'none')}`);
  if (!link || !settings.attributionLinkHost || !link.includes(settings.attributionLinkHost)) {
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
const home = settings.siteOrigin.replace('://www.', '://');
const homeAddresses = new Set([home, home.replace('://', '://www.')]);

/** Unwraps a link; one that is empty or only leads to the site's home needs no page of its own. */
export function linkToOpen(link: string | undefined): string | undefined {
  const target = getSingularDeepLink(link)?.replace(/\/$/, '');
  return target && !homeAddresses.has(target) ? target : undefined;
}

export const utmSource = (link: string): string | undefined =>
  queryOf(link)?.get('utm_source') ?? undefined;
