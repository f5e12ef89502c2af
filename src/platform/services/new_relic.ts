import { recordCall, recordFailure } from './recorder';

const client = 'New Relic';

/** The monitoring agent. Its features are switched on by name. */
export const newRelic = {
  async start(_token: string, features: Record<string, boolean>): Promise<void> {
    recordCall(client, 'start', { features });
  },

  recordError(error: unknown, { fatal = false }: { fatal?: boolean } = {}): void {
    recordFailure(client, error, fatal);
  },

  recordCustomEvent(type: string, attributes: Record<string, unknown>): void {
    recordCall(client, 'recordCustomEvent', { type, attributes });
  },

  /** Tells which page has opened, taken another's place or closed. */
  recordNavigation(change: 'push' | 'replace' | 'pop', page: string): void {
    recordCall(client, 'recordNavigation', { change, page });
  },
};
