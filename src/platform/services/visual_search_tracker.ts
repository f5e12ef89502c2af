import { deployment } from '../deployment';
import { LateClient } from './late_client';
import { recordCall } from './recorder';

export type VisualSearchEvent = 'result_load' | 'product_view' | 'product_click' | 'add_to_cart';

/** Tells the visual-search service what shoppers do with its results in one place of the app. */
export class VisualSearchTracker {
  private readonly service: LateClient<{
    sendEvent(action: string, parameters: Record<string, unknown>): void;
  }>;

  constructor(
    appKey: string,
    private readonly placement: number,
  ) {
    const load = async () => {
      const { default: openTracker } = await import('visenze-tracking-javascript');
      const endpoint = `${deployment.visualSearchTrackerOrigin}/v3`;
      return openTracker({ code: `${appKey}:${placement}`, endpoint });
    };
    this.service = new LateClient(appKey ? load : undefined);
  }

  sendEvent(event: VisualSearchEvent, parameters: { queryId?: string; pid?: string }): void {
    recordCall('Visual search', event, { placement: this.placement, ...parameters });
    this.service.tell((tracker) => tracker.sendEvent(event, { ...parameters }));
  }
}
