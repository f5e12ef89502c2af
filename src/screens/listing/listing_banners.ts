import type { CardLayout } from '@/shop/landing/landing_model';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { remoteObject } from '@/shop/config/remote_config_vemra';
import { readAddress } from '@/shop/listing/address/listing_address';

/** In milliseconds: products wait for banners this long, as those would push them down later. */
const PATIENCE = 800;

/** The banners that were loaded earlier in this run, by the path of their listing. */
const known = new Map<string, readonly CardLayout[]>();

/**
 * The banners above a listing whose products are on their way. If they load too late, they show the
 * next time it is opened.
 */
export async function plpCardsOf(
  url: string,
  products: Promise<unknown>,
): Promise<readonly CardLayout[]> {
  const path = bannerPath(url);
  if (path === undefined) return [];
  const inTime = products.then(() => known.get(path) ?? nothingInTime());
  return Promise.race([getBanner(path), inTime]);
}

async function getBanner(path: string): Promise<readonly CardLayout[]> {
  const { data } = await ListingProvider.getPLPBanners(path);
  if (data) known.set(path, data);
  return known.get(path) ?? [];
}

const nothingInTime = () =>
  new Promise<[]>((resolve) => {
    setTimeout(() => resolve([]), PATIENCE);
  });

/** The path by which the shop knows a listing's banners; undefined for listings without any. */
function bannerPath(url: string): string | undefined {
  const { path, segments } = readAddress(url);
  if (segments.includes('designers')) {
    return `/designers/${encodeURIComponent(segments.at(-1)!)}`;
  }
  const others = remoteObject('plp_banner_check')?.list;
  const hasBanners = path.includes('designers') || (Array.isArray(others) && others.includes(url));
  return hasBanners ? path : undefined;
}
