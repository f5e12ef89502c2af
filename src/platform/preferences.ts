import { del, delMany, entries, get, keys, setMany, type UseStore } from 'idb-keyval';
import { createStore } from './database';

export type Preference = string | number | boolean | string[];

/**
 * The app's key-value store: a copy in memory answers at once, changes are written behind. Entries
 * may be hundreds of kilobytes, which is why it is no localStorage.
 */
export class Preferences {
  /** The keys of values that the disk doesn't have yet, or should no longer have. */
  private readonly changed = new Set<string>();
  private writing = Promise.resolve();
  private isPlanned = false;

  constructor(
    private readonly store: UseStore | undefined,
    private readonly values: Map<string, Preference>,
  ) {}

  static async open(): Promise<Preferences> {
    try {
      const store = createStore('vemra-preferences', 'values');
      const values = await entries<string, Preference>(store).catch(() => readOneByOne(store));
      const preferences = new Preferences(store, new Map(values));
      document.addEventListener('visibilitychange', () => void preferences.flush());
      return preferences;
    } catch {
      // Without a database, as in a private window, the app works, too, but remembers nothing.
      return new Preferences(undefined, new Map());
    }
  }

  getString(key: string): string | undefined {
    const value = this.values.get(key);
    return typeof value === 'string' ? value : undefined;
  }

  getBool(key: string): boolean | undefined {
    const value = this.values.get(key);
    return typeof value === 'boolean' ? value : undefined;
  }

  getInt(key: string): number | undefined {
    const value = this.values.get(key);
    return typeof value === 'number' ? value : undefined;
  }

  getStringList(key: string): string[] | undefined {
    const value = this.values.get(key);
    return Array.isArray(value) ? [...value] : undefined;
  }

  get keys(): string[] {
    return [...this.values.keys()];
  }

  set(key: string, value: Preference): void {
    if (this.values.get(key) === value) return;
    // A copy, because the caller may change its list later.
    this.values.set(key, Array.isArray(value) ? [...value] : value);
    this.writeBehind(key);
  }

  remove(key: string): void {
    if (this.values.delete(key)) this.writeBehind(key);
  }

  clear(): void {
    for (const key of this.keys) this.remove(key);
  }

  /** Writes what has changed, and tries again what couldn't be written before. */
  flush(): Promise<void> {
    if (!this.isPlanned) {
      this.isPlanned = true;
      this.writing = this.writing.then(() => this.write());
    }
    return this.writing;
  }

  private writeBehind(key: string): void {
    if (!this.store) return;
    this.changed.add(key);
    void this.flush();
  }

  private async write(): Promise<void> {
    this.isPlanned = false;
    const changed = [...this.changed];
    this.changed.clear();
    const isKept = (key: string) => this.values.has(key);
    // Removals come first: they make room, and what a shopper leaves behind must go in any case.
    await this.attempt(
      changed.filter((key) => !isKept(key)),
      (gone) => delMany(gone, this.store),
    );
    await this.attempt(changed.filter(isKept), (kept) =>
      setMany(
        kept.map((key) => [key, this.values.get(key)]),
        this.store,
      ),
    );
  }

  /** If a step fails, each key is tried alone: a large value may find no room where others do. */
  private async attempt(keys: string[], step: (keys: string[]) => Promise<void>): Promise<void> {
    if (keys.length === 0) return;
    try {
      await step(keys);
    } catch {
      if (keys.length === 1) this.changed.add(keys[0]!);
      else for (const key of keys) await this.attempt([key], step);
    }
  }
}

/** Errors of the connection. They say nothing of the value that was asked for. */
const PASSING = ['AbortError', 'InvalidStateError'];

/**
 * A web view may lose the file of a large value. Then it gives no others together with that one,
 * and can never read it again, so it is deleted.
 */
async function readOneByOne(store: UseStore): Promise<Map<string, Preference>> {
  const values = new Map<string, Preference>();
  const read = async (key: string) => {
    try {
      values.set(key, (await get(key, store))!);
    } catch (error) {
      if (!PASSING.includes((error as Error).name)) await del(key, store).catch(() => undefined);
    }
  };
  await Promise.all((await keys<string>(store)).map(read));
  return values;
}
