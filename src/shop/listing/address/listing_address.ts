import { deployment } from '@/platform/deployment';

/** The address of a listing on the shop's web site, taken apart. */
export interface ListingAddress {
  url: string;
  path: string;
  segments: string[];
  /** The parameters that have a value, in their order. */
  parameters: [key: string, value: string][];
}

export function readAddress(url: string): ListingAddress {
  const { pathname, searchParams } = siteAddress(url);
  return {
    url,
    path: pathname,
    segments: pathname.split('/').filter(Boolean).map(decoded),
    parameters: [...searchParams].filter(([, value]) => value !== '' && value !== 'null'),
  };
}

/** An unreadable address becomes that of all products. */
function siteAddress(url: string): URL {
  try {
    return new URL(url, deployment.siteOrigin);
  } catch {
    return new URL(deployment.siteOrigin);
  }
}

function decoded(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
