import { isJsonObject, type JsonObject } from '@/core/utils/json_record';
import { diagnostic } from '@/core/utils/log';
import { RemoteConfig } from '@/platform/services/remote_config';
import type { RemoteConfigKey } from './remote_config_keys';

/** Read a value here whenever it is needed, and don't keep it: it may change while the app runs. */
export const remoteConfigGlobal = new RemoteConfig<RemoteConfigKey>(
  async () => (await import('./remote_config_keys')).remoteConfigKeys,
);

export const RemoteConfigVemra = {
  /**
   * The app starts without waiting for this. Until it is done, the values of the last run apply.
   */
  async initConfig(): Promise<void> {
    await remoteConfigGlobal.setConfigSettings({
      fetchTimeout: 1000,
      minimumFetchInterval: 10_000,
    });
    await remoteConfigGlobal.ensureInitialized();
    try {
      await fetchConfig();
    } catch (error) {
      diagnostic(`Remote configuration keeps its earlier values: ${String(error)}`);
    }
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
