import type { LandingAllButton } from '@/shop/landing/landing_model';
import type { ModelList } from '@/shop/product/model_list';
import { layoutRouter } from '@/shop/links/layout_router';
import type { PageContext } from '@/core/navigation/page_context';
import { landingPlace, landingTrackBasedOnLayout } from '@/shop/landing/landing_page_tracking';

/** The position of a block: its row on the page, counted from 0, and the page's name. */
export interface Place {
  blockIndex: number;
  pageName: string;
}

/** What is reported about a tap. Each kind of block fills it in its own way. */
export interface Tap {
  /** Counted from 0. */
  column: number;
  label: string;
  section: string;
  link: string;
  product?: ModelList;
}

export function trackTap({ blockIndex, pageName }: Place, tap: Tap): void {
  const { column, label, section, link, product } = tap;
  const place = landingPlace(blockIndex, pageName, column, section);
  landingTrackBasedOnLayout(link, label, place, product);
}

/** The link's title becomes the title of the page that opens. */
export function openLink(context: PageContext, { url_tag, url, title }: LandingAllButton): void {
  void layoutRouter(context, url_tag, url, title);
}

/** A button that only says "VIEW ALL" gets the block's title, to name the page that it opens. */
export function namedAfterBlock(button: LandingAllButton, title?: string): LandingAllButton {
  return button.title?.trim().toUpperCase() === 'VIEW ALL' ? { ...button, title } : button;
}

/** Reports a tap on a landing page and opens its link. */
export function openBlock(
  context: PageContext,
  place: Place,
  link: LandingAllButton,
  tap: Tap,
): void {
  trackTap(place, tap);
  openLink(context, link);
}
