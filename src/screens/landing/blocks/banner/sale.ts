/*
 * Decides from the dates of a sale and the current time whether it is over and what a banner
 * should show for it.
 */
import type { BannerTimer } from '@/shop/landing/landing_model';
import { isAbsurd } from '../timer/use_time_left';

export const SALE_ENDED = '🥳 Sale Ended 🥳';

/**
 * A sale without an end date never ends.
 */
export const hasEnded = (sale: BannerTimer | undefined): boolean =>
  sale?.end_date !== undefined && sale.end_date.getTime() < Date.now();

/** A sale shows nothing before its start. */
export function saleState(sale: BannerTimer | undefined): 'none' | 'running' | 'ended' {
  // This test comes first, so a past end without a start date gives 'none', although hasEnded says
  // true for it.
  if (!sale?.start_date || !sale.end_date || isAbsurd(sale.end_date.getTime())) return 'none';
  if (hasEnded(sale)) return 'ended';
  return sale.start_date.getTime() < Date.now() ? 'running' : 'none';
}
