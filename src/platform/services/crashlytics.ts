import { recordCall } from './recorder';

const client = 'Crashlytics';

/** Error reports. */
export const crashlytics = {
  async setCollectionEnabled(enabled: boolean): Promise<void> {
    recordCall(client, 'setCollectionEnabled', { enabled });
  },

  /** `fatal` marks what the shopper can't get past; reports default to the milder kind. */
  recordError(error: unknown, { fatal = false }: { fatal?: boolean } = {}): void {
    const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
    recordCall(client, 'recordError', { name, message, stack, fatal });
  },
};
