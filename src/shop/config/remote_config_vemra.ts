import { isJsonObject, type JsonObject } from '@/core/utils/json_record';
import { diagnostic } from '@/core/utils/writer';
import { RemoteConfig } from '@/platform/services/remote_config';
import type { RemoteConfigKey } from './remote_config_keys';

/** Every reader asks for its key where it needs it, so that a new value counts at once. */
export const remoteConfigGlobal = new RemoteConfig<RemoteConfigKey>(
  async () => (await import('./remote_config_keys')).remoteConfigKeys,
);

export const RemoteConfigVemra = {
  /** The start-up goes on meanwhile: until this is done, readers get the values of an earlier run. */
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

/** A value that holds JSON; undefined when it is unset or no object. */
export function remoteObject(key: RemoteConfigKey): JsonObject | undefined {
  try {
    const value: unknown = JSON.parse(remoteConfigGlobal.getString(key));
    return isJsonObject(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
