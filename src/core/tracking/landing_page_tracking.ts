import { EngagementService } from '@/core/engagement/engagement_service';
import type { Properties } from '@/core/engagement/visitor';
import type { ModelList } from '@/core/models/product/model_list';
import { settings } from '@/platform/settings';
import { reportFired, segmentAllCommonDataNoSessionChange, SELECT_ITEM } from './common_properties';

const blogHost = settings.blogUrl.split('/')[2] ?? '';

/** What a block's link contains tells what was tapped; the first match counts. */
const eventsByLink: [text: string, event: string][] = [
  ['designer', 'Designer Clicked'],
  ['/new', 'New Page Clicked'],
  ['vemra-curates', 'Curates Clicked'],
  ['celebrity', 'Celebrity Clicked'],
  ['instagram', 'Instagram Clicked'],
  [blogHost, 'Blog Page Clicked'],
  [settings.magazineHost, 'Magazine Clicked'],
  ['storeEvent', 'Store Events Submitted'],
  ['wedding', 'Wedding Outfit in Mind Submitted'],
  ['insiderAccess', 'Get Insider Access'],
  ['popular-styles', 'Product Category Clicked'],
  ['collection', 'Product Category Clicked'],
  ['products', 'Product Clicked'],
];

function eventOf(link: string, label: string): string | undefined {
  const known = eventsByLink.find(([text]) => text && link.includes(text));
  if (known) return known[1];
  if (/designer/i.test(label)) return 'Designer Clicked';
  return /celebrity/i.test(label) ? undefined : 'Landing Page Clicked';
}

export class LandingPageTracking {
  async commonLandingTrack(
    name: string,
    category: string,
    label: string,
    { extraData }: { extraData?: Properties } = {},
  ): Promise<void> {
    const about = { event_category: category, event_label: label };
    void EngagementService.trackEvent(
      name,
      { ...about, ...segmentAllCommonDataNoSessionChange(), ...extraData },
      { fbaseAnalyEveName: name, parameters: { ...about, ...extraData } },
    );
    reportFired(name, category, label, extraData);
  }

  /** A tap on a block of a landing page; row and column count from 0. */
  async landingTrackBasedOnLayout(
    rowIndex: number,
    pageName: string,
    columnIndex: number,
    label: string | undefined,
    sectionName: string | undefined,
    link: string | undefined,
    { item }: { item?: ModelList } = {},
  ): Promise<void> {
    const name = eventOf(link ?? '', label ?? '');
    if (!name) return;
    const about = {
      event_category: 'Landing Page',
      event_label: label,
      row_number: rowIndex + 1,
      column_number: columnIndex + 1,
      landing_page_name: pageName,
      section_name: sectionName,
    };
    void EngagementService.trackEvent(
      name,
      { ...about, ...segmentAllCommonDataNoSessionChange() },
      {
        fbaseAnalyEveName: item ? SELECT_ITEM : name,
        parameters: item ? { ...about, items: [item.toFirebase()] } : about,
      },
    );
  }
}
