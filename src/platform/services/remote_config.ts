import { get, set } from 'idb-keyval';
import { createStore } from '../database';
import { deployment } from '../deployment';
import { hasFirebase } from './firebase';

type Value = string | number | boolean;
type Values = Record<string, Value>;

const ACTIVE = 'active';
const store = createStore('vemra-remote-config', 'values');

/**
 * Values that tune the app without a release. What was fetched last stays active over restarts;
 * a key that is neither fetched nor defaulted reads as the empty text, 0 or false.
 */
export class RemoteConfig<Key extends string> {
  private active: Values = {};
  private defaults: Partial<Record<Key, Value>> = {};
  private fetchTimeout = 60_000;
  private minimumFetchInterval = 0;
  private fetchedAt = 0;
  private initializing: Promise<void> | undefined;

  /** `loadKeys` gives the names of all values, because Firebase must be asked for each by name. */
  constructor(private readonly loadKeys: () => Promise<readonly Key[]>) {}

  async setConfigSettings(timings: {
    fetchTimeout: number;
    minimumFetchInterval: number;
  }): Promise<void> {
    this.fetchTimeout = timings.fetchTimeout;
    this.minimumFetchInterval = timings.minimumFetchInterval;
  }

  /** Resolves once the values of an earlier run are back. */
  ensureInitialized(): Promise<void> {
    this.initializing ??= this.bringBack();
    return this.initializing;
  }

  private async bringBack(): Promise<void> {
    const kept = await get<Values>(ACTIVE, store).catch(() => undefined);
    this.active = { ...kept, ...this.active };
  }

  async fetchAndActivate(): Promise<void> {
    const values = await (hasFirebase ? this.askFirebase() : this.fetchObject());
    if (!values) return;
    this.active = values;
    await set(ACTIVE, this.active, store).catch(() => undefined);
  }

  private async askFirebase(): Promise<Values> {
    const { fetchFirebaseValues } = await import('./firebase_remote_config');
    return fetchFirebaseValues(await this.loadKeys(), {
      fetchTimeoutInSeconds: this.fetchTimeout / 1000,
      minimumFetchIntervalInSeconds: this.minimumFetchInterval / 1000,
    });
  }

  /** Without Firebase, all values come in one JSON object. */
  private async fetchObject(): Promise<Values | undefined> {
    if (!deployment.remoteConfigUrl) return undefined;
    if (Date.now() - this.fetchedAt < this.minimumFetchInterval) return undefined;
    const answer = await fetch(deployment.remoteConfigUrl, {
      signal: AbortSignal.timeout(this.fetchTimeout),
    });
    if (!answer.ok) throw new Error(`Remote configuration answered ${answer.status}`);
    const values: unknown = await answer.json();
    if (typeof values !== 'object' || values === null || Array.isArray(values)) {
      throw new TypeError('Remote configuration is no JSON object');
    }
    this.fetchedAt = Date.now();
    return values as Values;
  }

  setDefaults(defaults: Partial<Record<Key, Value>>): void {
    this.defaults = defaults;
  }

  getString(key: Key): string {
    return String(this.value(key) ?? '');
  }

  getInt(key: Key): number {
    const value = Number(this.value(key));
    return Number.isFinite(value) ? Math.trunc(value) : 0;
  }

  getBool(key: Key): boolean {
    return /^(1|true|t|yes|y|on)$/i.test(this.getString(key));
  }

  private value(key: Key): Value | undefined {
    const active: unknown = this.active[key];
    const isValue = active !== undefined && typeof active !== 'object';
    return isValue ? (active as Value) : this.defaults[key];
  }
}
