import type { BannerTimer } from '@/core/models/landing_model';

export const SALE_ENDED = '🥳 Sale Ended 🥳';

export const hasEnded = (sale: BannerTimer | undefined): boolean =>
  sale?.end_date !== undefined && sale.end_date.getTime() < Date.now();

/** A sale is told of from its start on. */
export function saleState(sale: BannerTimer | undefined): 'none' | 'running' | 'ended' {
  if (!sale?.start_date || !sale.end_date) return 'none';
  if (hasEnded(sale)) return 'ended';
  return sale.start_date.getTime() < Date.now() ? 'running' : 'none';
}
