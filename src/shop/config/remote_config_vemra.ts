import { isJsonObject, type JsonObject } from '@/core/utils/json_record';
import { diagnostic } from '@/core/utils/log';
import { RemoteConfig } from '@/platform/services/remote_config';
import type { RemoteConfigKey } from './remote_config_keys';

/** Read a value here whenever it is needed, and don't keep it: it may change while the app runs. */
export const remoteConfigGlobal = new RemoteConfig<RemoteConfigKey>(
  async () => (await import('./remote_config_keys')).remoteConfigKeys,
);

let fetching: Promise<void> | undefined;

export const RemoteConfigVemra = {
  /**
   * The app starts without waiting for this. Until it is done, the values of the last run apply.
   */
  async initConfig(): Promise<void> {
    await remoteConfigGlobal.setConfigSettings({
      fetchTimeout: 60_000,
      minimumFetchInterval: 10_000,
    });
    await remoteConfigGlobal.ensureInitialized();
    await RemoteConfigVemra.refresh();
  },

  /** Fetches the values if they are older than ten seconds. It never fails. */
  refresh(): Promise<void> {
    fetching ??= fetchConfig()
      .catch((error: unknown) =>
        diagnostic(`Remote configuration keeps its earlier values: ${String(error)}`),
      )
      .finally(() => (fetching = undefined));
    return fetching;
  },
};

async function fetchConfig(): Promise<void> {
  await remoteConfigGlobal.fetchAndActivate();
  const { remoteConfigDefaults } = await import('./remote_config_defaults');
  remoteConfigGlobal.setDefaults(remoteConfigDefaults);
}

/** A JSON value as an object; undefined if it is unset or no object. */
export function remoteObject(key: RemoteConfigKey): JsonObject | undefined {
  try {
    const value: unknown = JSON.parse(remoteConfigGlobal.getString(key));
    return isJsonObject(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
