import { firebase } from './firebase';
import { asError, recordCall, recordFailure } from './recorder';

const client = 'Crashlytics';

/** Error reports. */
export const crashlytics = {
  async setCollectionEnabled(enabled: boolean): Promise<void> {
    recordCall(client, 'setCollectionEnabled', { enabled });
    firebase.tell((phone) => phone.crashlytics.setEnabled({ enabled }));
  },

  recordError(error: unknown, { fatal = false }: { fatal?: boolean } = {}): void {
    recordFailure(client, error, fatal);
    firebase.tell((phone) => phone.recordError(asError(error), fatal));
  },
};
