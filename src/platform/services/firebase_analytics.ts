import { firebase } from './firebase';
import { recordCall } from './recorder';

const client = 'Firebase Analytics';

export const firebaseAnalytics = {
  async setCollectionEnabled(enabled: boolean): Promise<void> {
    recordCall(client, 'setCollectionEnabled', { enabled });
    firebase.tell(({ analytics }) => analytics.setEnabled({ enabled }));
  },

  async logEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
    recordCall(client, 'logEvent', { name, parameters });
    // A copy, because the caller may change its map before this is sent.
    const now = { ...parameters };
    firebase.tell((phone) => phone.logEvent(name, now));
  },

  async setUserId(id: string | null): Promise<void> {
    recordCall(client, 'setUserId', { id });
    firebase.tell(({ analytics }) => analytics.setUserId({ userId: id }));
  },

  /** null clears the property. */
  async setUserProperty(name: string, value: string | null): Promise<void> {
    recordCall(client, 'setUserProperty', { name, value });
    firebase.tell(({ analytics }) => analytics.setUserProperty({ key: name, value }));
  },
};
