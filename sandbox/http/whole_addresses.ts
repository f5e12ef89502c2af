import type { ShopRequest } from './request';

const picture = /^\/(uploads|images)\//;

/** The data names pictures by their path; the app is given their whole address. */
export function wholeAddresses<T>({ env, url }: Pick<ShopRequest, 'env' | 'url'>, data: T): T {
  const origin = env.VITE_IMAGE_ORIGIN || env.VITE_SITE_ORIGIN || url.origin;
  const whole = (value: unknown): unknown => {
    if (typeof value === 'string') return picture.test(value) ? origin + value : value;
    if (Array.isArray(value)) return value.map(whole);
    if (typeof value !== 'object' || value === null) return value;
    return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, whole(item)]));
  };
  return whole(data) as T;
}
