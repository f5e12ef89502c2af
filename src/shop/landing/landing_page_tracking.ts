import type { ModelList } from '@/shop/product/model_list';
import { deployment } from '@/platform/deployment';
import type { EventWith, LandingPlace } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';

const blogHost = deployment.blogUrl.split('/')[2] ?? '';

type LandingEvent = EventWith<LandingPlace>;

/** The event for a tap on a block, by a text in the block's link. The first match counts. */
const eventsByLink: [text: string, event: LandingEvent][] = [
  ['designer', 'Designer Clicked'],
  ['/new', 'New Page Clicked'],
  ['vemra-curates', 'Curates Clicked'],
  ['celebrity', 'Celebrity Clicked'],
  ['instagram', 'Instagram Clicked'],
  [blogHost, 'Blog Page Clicked'],
  [deployment.magazineHost, 'Magazine Clicked'],
  ['popular-styles', 'Product Category Clicked'],
  ['collection', 'Product Category Clicked'],
  ['products', 'Product Clicked'],
];

function eventOf(link: string, label: string): LandingEvent | undefined {
  const known = eventsByLink.find(([text]) => text && link.includes(text));
  if (known) return known[1];
  if (/designer/i.test(label)) return 'Designer Clicked';
  return /celebrity/i.test(label) ? undefined : 'Landing Page Clicked';
}

/** `row` and `column` are counted from 0. */
export const landingPlace = (
  row: number,
  pageName: string,
  column: number,
  section: string,
): LandingPlace => ({
  row_number: row + 1,
  column_number: column + 1,
  landing_page_name: pageName,
  section_name: section,
});

/** A tap on a block of a landing page, or on the product that it shows there. */
export function landingTrackBasedOnLayout(
  link: string,
  label: string,
  place: LandingPlace,
  item?: ModelList,
): void {
  const event = eventOf(link, label);
  if (event) track(event, 'Landing Page', label, { ...place, products: item && [item] });
}
