import { recordCall } from './recorder';

const client = 'Firebase Analytics';

export const firebaseAnalytics = {
  async setCollectionEnabled(enabled: boolean): Promise<void> {
    recordCall(client, 'setCollectionEnabled', { enabled });
  },

  async logEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
    recordCall(client, 'logEvent', { name, parameters });
  },

  async setUserId(id: string | null): Promise<void> {
    recordCall(client, 'setUserId', { id });
  },

  /** null clears the property. */
  async setUserProperty(name: string, value: string | null): Promise<void> {
    recordCall(client, 'setUserProperty', { name, value });
  },
};
