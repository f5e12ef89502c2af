import { recordCall, recordFailure } from './recorder';

const client = 'Crashlytics';

/** Error reports. */
export const crashlytics = {
  async setCollectionEnabled(enabled: boolean): Promise<void> {
    recordCall(client, 'setCollectionEnabled', { enabled });
  },

  recordError(error: unknown, { fatal = false }: { fatal?: boolean } = {}): void {
    recordFailure(client, error, fatal);
  },
};
