import { recordCall } from './recorder';

export type VisualSearchEvent = 'result_load' | 'product_view' | 'product_click' | 'add_to_cart';

/** Tells the visual-search service what became of its answers at one placement. */
export class VisualSearchTracker {
  constructor(
    _appKey: string,
    private readonly placement: number,
  ) {}

  sendEvent(event: VisualSearchEvent, parameters: { queryId?: string; pid?: string }): void {
    recordCall('Visual search', event, { placement: this.placement, ...parameters });
  }
}
