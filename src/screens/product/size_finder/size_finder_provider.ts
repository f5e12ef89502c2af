/*
 * Runs a search from the check of the form to the answer. `find` first lets the form name a
 * missing field and asks for it in a toast; only a complete form is reported and sent. The result
 * lands in the state of ScreenLoad, which the sheet watches.
 */
import type { ProductData } from '@/shop/product/product_data';
import { DataState } from '@/core/state/data_state';
import { ScreenLoad } from '@/core/state/screen_load';
import { customSnackBar } from '@/core/popups/toast';
import { SFAnalytics } from './sf_analytics';
import type { SizeFinderForm } from './size_finder_form';
import { fetchSizeFromAPI, type SizeAnswer } from './size_recommendation';

const requests = {
  height: 'Please select height',
  weight: 'Please enter weight',
  'body shape': 'Please select your body shape',
};

/** Asks the size service for a size. The answer shows until the shopper starts over. */
export class SizeFinderProvider extends ScreenLoad<SizeAnswer> {
  readonly analytics: SFAnalytics;

  constructor(
    readonly form: SizeFinderForm,
    product: ProductData,
    sizeChartId: () => number | undefined,
  ) {
    // The chart id and the measures are read inside the function, so a request carries what the
    // form holds at that time.
    super(() => fetchSizeFromAPI(sizeChartId(), form.measures));
    this.analytics = new SFAnalytics(form, product, sizeChartId);
  }

  async find(): Promise<void> {
    // A second tap during a request is ignored, so it is neither reported nor sent.
    if (this.isWaiting) return;
    const missing = this.form.askForMissing();
    if (missing) {
      customSnackBar(requests[missing]);
      return;
    }
    // Must come before the answer, because `fireAnswer` needs the measurements stored here.
    this.analytics.fireEvents();
    await this.load();
    if (this.state === DataState.error) customSnackBar(this.error);
  }

  startOver(): void {
    this.form.startOver();
    this.clear();
  }

  /** Closing the sheet drops an answer that is still on its way. */
  override dispose(): void {
    this.clear();
    super.dispose();
  }
}
