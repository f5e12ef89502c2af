import type { CardLayout } from '@/shop/landing/landing_model';
import { cachePagesGlobal } from '@/shop/listing/cache_pages';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { crashlytics } from '@/platform/services/crashlytics';

/** The row of recently viewed designers and its place among the blocks of the home page. */
export interface ContinueBrowsing {
  card: CardLayout;
  position: number;
}

export function readContinueBrowsing(): ContinueBrowsing | undefined {
  try {
    const card = cachePagesGlobal.getDesignersCache();
    return card && { card, position: remoteConfigGlobal.getInt('cont_brow_desg') };
  } catch (error) {
    crashlytics.recordError(error);
    return undefined;
  }
}

/** A position outside of the page means its start or its end. */
export const withContinueBrowsing = (cards: CardLayout[], row?: ContinueBrowsing): CardLayout[] =>
  row ? cards.toSpliced(Math.max(0, row.position), 0, row.card) : cards;
