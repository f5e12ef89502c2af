import { deployment } from '../deployment';
import { LateClient } from './late_client';
import { asError, recordCall, recordFailure } from './recorder';

const client = 'New Relic';

const service = new LateClient(
  deployment.newRelicToken && deployment.newRelicApplicationId
    ? async () => (await import('./new_relic_agent')).startAgent()
    : undefined,
);

/** The monitoring agent. Its features are switched on by name. */
export const newRelic = {
  async start(_token: string, features: Record<string, boolean>): Promise<void> {
    recordCall(client, 'start', { features });
  },

  recordError(error: unknown, { fatal = false }: { fatal?: boolean } = {}): void {
    recordFailure(client, error, fatal);
    service.tell((agent) => agent.noticeError(asError(error), { fatal }));
  },

  recordCustomEvent(type: string, attributes: Record<string, unknown>): void {
    recordCall(client, 'recordCustomEvent', { type, attributes });
    service.tell((agent) => agent.recordCustomEvent(type, attributes));
  },

  /** Reports that a page has opened, replaced another one or closed. */
  recordNavigation(change: 'push' | 'replace' | 'pop', page: string): void {
    recordCall(client, 'recordNavigation', { change, page });
    service.tell((agent) => agent.recordCustomEvent('Navigation', { change, page }));
  },
};
