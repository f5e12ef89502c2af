import { EngagementService } from '@/core/engagement/engagement_service';
import type { ModelList } from '@/core/models/product/model_list';
import { trackAreaEvent } from './area_event';
import { SELECT_ITEM } from './common_properties';

const PRE_SEARCH = 'Pre Search';
const stage = (isSearchEmpty: boolean) => (isSearchEmpty ? PRE_SEARCH : 'Post Search');

/** The search tab and the photo search. `isSearchEmpty`: nothing is typed yet. */
export class SearchTracking {
  commonSearch = trackAreaEvent;

  async categoryClicked(label: string, isSearchEmpty: boolean): Promise<void> {
    track('Product Category Clicked', stage(isSearchEmpty), label);
  }

  async celebrityClicked(label: string, isSearchEmpty: boolean): Promise<void> {
    track('Celebrity Clicked', stage(isSearchEmpty), label);
  }

  async designerClicked(label: string, isSearchEmpty: boolean): Promise<void> {
    track('Designer Clicked', stage(isSearchEmpty), label);
  }

  async curatesClicked(label: string, isSearchEmpty: boolean): Promise<void> {
    track('Curates Clicked', stage(isSearchEmpty), label);
  }

  async occassionClicked(label: string, isSearchEmpty: boolean): Promise<void> {
    track('Occasion Clicked', stage(isSearchEmpty), label);
  }

  async suggestionClicked(label: string): Promise<void> {
    track('Suggestions Clicked', PRE_SEARCH, label);
  }

  async productClicked(
    product: ModelList,
    position: number,
    isSearchEmpty: boolean,
  ): Promise<void> {
    const category = stage(isSearchEmpty);
    void EngagementService.trackEvent(
      'Product Clicked',
      product.toSegment(category, product.name, 'click', position, 'search'),
      {
        fbaseAnalyEveName: SELECT_ITEM,
        parameters: {
          event_category: category,
          event_label: product.name ?? '',
          ...product.toFirebase(),
        },
      },
    );
  }
}

function track(name: string, category: string, label: string): void {
  void EngagementService.trackEvent(name, { event_category: category, event_label: label });
}
