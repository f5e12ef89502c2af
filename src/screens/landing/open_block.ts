import type { LandingAllButton } from '@/shop/landing/landing_model';
import type { ModelList } from '@/shop/product/model_list';
import { layoutRouter } from '@/shop/links/layout_router';
import type { PageContext } from '@/core/navigation/page_context';
import { landingPlace, landingTrackBasedOnLayout } from '@/shop/landing/landing_page_tracking';

/** Where a block stands: its row on the page, from 0, and the page's name. */
export interface Place {
  blockIndex: number;
  pageName: string;
}

/** What the event says of a tap. Blocks name their entries in different ways. */
export interface Tap {
  /** From 0. */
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

/** The title names the page that opens. */
export function openLink(context: PageContext, { url_tag, url, title }: LandingAllButton): void {
  void layoutRouter(context, url_tag, url, title);
}

/** A button that says no more than "VIEW ALL" names no page; the block's title does. */
export function namedAfterBlock(button: LandingAllButton, title?: string): LandingAllButton {
  return button.title?.trim().toUpperCase() === 'VIEW ALL' ? { ...button, title } : button;
}

/** Every tap on a landing page: tell the analytics, then open the link. */
export function openBlock(
  context: PageContext,
  place: Place,
  link: LandingAllButton,
  tap: Tap,
): void {
  trackTap(place, tap);
  openLink(context, link);
}
