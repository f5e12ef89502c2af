import { CardLayout } from '@/shop/landing/landing_model';
import type { ModelList } from '@/shop/product/model_list';
import { getRecentlyViewedProducts } from '@/shop/product/recently_viewed';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { crashlytics } from '@/platform/services/crashlytics';

const FEWEST_DESIGNERS = 4;
const MOST_DESIGNERS = 16;

/** The row of recently viewed designers and its place among the blocks of the home page. */
export interface ContinueBrowsing {
  card: CardLayout;
  position: number;
}

export function readContinueBrowsing(): ContinueBrowsing | undefined {
  try {
    const card = getDesignersCache();
    return card && { card, position: remoteConfigGlobal.getInt('cont_brow_desg') };
  } catch (error) {
    crashlytics.recordError(error);
    return undefined;
  }
}

/** The block "Continue Browsing"; undefined until the shopper has viewed enough designers. */
export function getDesignersCache(): CardLayout | undefined {
  const picked: ModelList[] = [];
  for (const product of getRecentlyViewedProducts()) {
    const name = product.designerName;
    if (!name) continue;
    if (!picked.some((known) => known.designerName?.includes(name))) picked.push(product);
  }
  if (picked.length < FEWEST_DESIGNERS) return undefined;
  return CardLayout.fromJson({
    layout: 'entity_showcase',
    title: 'Continue Browsing',
    list: picked.slice(0, MOST_DESIGNERS).map(designerCard),
  });
}

function designerCard({ designerName = '', image, parentDesignerId }: ModelList) {
  const path = designerName.replaceAll(' ', '-').toLowerCase();
  return {
    image,
    url: `/designers/${path}/${parentDesignerId ?? null}`,
    url_tag: 'collection',
    banner_title: 'Continue Browsing',
    section_heading: designerName,
    section_sub_heading: '',
  };
}

/** A position outside the page puts the row at the page's start or end. */
export const withContinueBrowsing = (cards: CardLayout[], row?: ContinueBrowsing): CardLayout[] =>
  row ? cards.toSpliced(Math.max(0, row.position), 0, row.card) : cards;
