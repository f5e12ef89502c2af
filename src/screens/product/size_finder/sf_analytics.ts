/*
 * Sends the events of the size finder to tracking. A search takes a snapshot of the form, and the
 * later "Yes" or "No" is sent with that same snapshot plus the recommended measurements. So
 * `fireEvents` has to run before `fireAnswer`, while `fire` depends on neither.
 */
import type { ProductData } from '@/shop/product/product_data';
import type { BodyDetails } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';
import { realText } from '@/core/utils/texts';
import type { SizeFinderForm } from './size_finder_form';
import type { SizeFinderModel } from './size_recommendation';

const CATEGORY = 'Size Finder';

type PlainStep = 'Reset Clicked' | 'Size Guide 1 Clicked' | 'Size Guide 2 Clicked';

/** Reports how the size finder is used; with an answer, also the measurements that it was for. */
export class SFAnalytics {
  /**
   * The measurements of the latest search, undefined until there was one.
   */
  private body: BodyDetails | undefined;

  constructor(
    private readonly form: SizeFinderForm,
    private readonly product: ProductData,
    private readonly sizeChartId: () => number | undefined,
  ) {}

  fireEvents(): void {
    const { form, product } = this;
    // Values are stored as text at the time of the search, so later edits don't alter what an
    // answer is reported with. The key of the bust follows the label: "chest" for men, "bust"
    // otherwise.
    this.body = {
      category: product.rootCategoryName ?? '',
      height: form.height.key,
      weight: form.weight.withUnit,
      [form.bustLabel.toLowerCase()]: form.bust.withUnit,
      waist: form.waist.withUnit,
      body_type: String(form.selectedBodyShapeIndex),
      size_chart_id: String(this.sizeChartId() ?? null),
      item_sub_category_name: product.categoryName ?? '',
    };
    track('Find My Size Clicked', CATEGORY, product.name ?? '', this.body);
  }

  fireAnswer(answer: 'Yes' | 'No', recommendation: SizeFinderModel): void {
    // Without a search there are no measurements to report, so the answer is dropped.
    if (!this.body) return;
    const { size, chestSize, waistSize, hipsSize } = recommendation;
    track('Is This Your Correct Size', CATEGORY, answer, {
      ...this.body,
      recommended_size: size,
      [`auggin${this.form.bustLabel.toLowerCase()}`]: `${realText(chestSize)} cm`,
      augginwaist: `${realText(waistSize)} cm`,
      augginhips: `${realText(hipsSize)} cm`,
    });
  }

  fire(step: PlainStep): void {
    track(step, CATEGORY, '');
  }
}
