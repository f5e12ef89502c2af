import { createStore, get, set } from 'idb-keyval';
import { settings } from '@/platform/settings';

type Value = string | number | boolean;
type Values = Record<string, Value>;

const ACTIVE = 'active';
const store = createStore('vemra-remote-config', 'values');

/**
 * Values that tune the app without a release. What was fetched last stays active over restarts;
 * a key that is neither fetched nor defaulted reads as the empty text, 0 or false.
 */
export class RemoteConfig {
  private active: Values = {};
  private defaults: Values = {};
  private fetchTimeout = 60_000;
  private minimumFetchInterval = 0;
  private fetchedAt = 0;

  async setConfigSettings(timings: {
    fetchTimeout: number;
    minimumFetchInterval: number;
  }): Promise<void> {
    this.fetchTimeout = timings.fetchTimeout;
    this.minimumFetchInterval = timings.minimumFetchInterval;
  }

  /** Brings the values of an earlier run back. */
  async ensureInitialized(): Promise<void> {
    const kept = await get<Values>(ACTIVE, store).catch(() => undefined);
    this.active = { ...kept, ...this.active };
  }

  async fetchAndActivate(): Promise<void> {
    if (!settings.remoteConfigUrl) return;
    if (Date.now() - this.fetchedAt < this.minimumFetchInterval) return;
    const answer = await fetch(settings.remoteConfigUrl, {
      signal: AbortSignal.timeout(this.fetchTimeout),
    });
    if (!answer.ok) throw new Error(`Remote configuration answered ${answer.status}`);
    const values: unknown = await answer.json();
    if (typeof values !== 'object' || values === null || Array.isArray(values)) {
      throw new TypeError('Remote configuration is no JSON object');
    }
    this.active = values as Values;
    this.fetchedAt = Date.now();
    await set(ACTIVE, this.active, store).catch(() => undefined);
  }

  setDefaults(defaults: Values): void {
    this.defaults = defaults;
  }

  getString(key: string): string {
    return String(this.value(key) ?? '');
  }

  getInt(key: string): number {
    const value = Number(this.value(key));
    return Number.isFinite(value) ? Math.trunc(value) : 0;
  }

  getBool(key: string): boolean {
    return /^(1|true|t|yes|y|on)$/i.test(this.getString(key));
  }

  private value(key: string): Value | undefined {
    const active: unknown = this.active[key];
    const isValue = active !== undefined && typeof active !== 'object';
    return isValue ? (active as Value) : this.defaults[key];
  }
}
