import type { CardLayout } from '@/shop/landing/landing_model';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { remoteObject } from '@/shop/config/remote_config_vemra';
import { readAddress } from '@/shop/listing/address/listing_address';

/** Products wait no longer for what stands above them: it would push them away later. */
const PATIENCE = 800;

/** What a listing showed above its products earlier in this run. */
const known = new Map<string, readonly CardLayout[]>();

/** The banners above a listing. Those that come too late are there when it is opened again. */
export async function plpCardsOf(url: string): Promise<readonly CardLayout[]> {
  const path = bannerPath(url);
  if (path === undefined) return [];
  return known.get(path) ?? Promise.race([getBanner(path), nothingInTime()]);
}

async function getBanner(path: string): Promise<readonly CardLayout[]> {
  const { data } = await ListingProvider.getPLPBanners(path);
  if (data) known.set(path, data);
  return data ?? [];
}

const nothingInTime = () =>
  new Promise<[]>((resolve) => {
    setTimeout(() => resolve([]), PATIENCE);
  });

/** Only some listings have banners. */
function bannerPath(url: string): string | undefined {
  const { path, segments } = readAddress(url);
  if (segments.includes('designers')) {
    return `/designers/${encodeURIComponent(segments.at(-1)!)}`;
  }
  const others = remoteObject('plp_banner_check')?.list;
  const hasBanners = path.includes('designers') || (Array.isArray(others) && others.includes(url));
  return hasBanners ? path : undefined;
}
