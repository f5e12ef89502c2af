import { createStore, entries, setMany, delMany, type UseStore } from 'idb-keyval';

export type Preference = string | number | boolean | string[];

/**
 * The app's key-value store: a copy in memory answers at once, changes are written behind. Entries
 * may be hundreds of kilobytes, which is why it is no localStorage.
 */
export class Preferences {
  private changed = new Set<string>();
  private writing: Promise<void> | undefined;

  constructor(
    private readonly store: UseStore | undefined,
    private readonly values: Map<string, Preference>,
  ) {}

  static async open(): Promise<Preferences> {
    try {
      const store = createStore('vemra-preferences', 'values');
      return new Preferences(store, new Map(await entries<string, Preference>(store)));
    } catch {
      // A private window may have no database. The app works there, too, but remembers nothing.
      return new Preferences(undefined, new Map());
    }
  }

  get(key: string): Preference | undefined {
    return this.values.get(key);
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

  /** Resolves once everything so far has reached the disk. */
  async flush(): Promise<void> {
    while (this.writing) {
      const current = this.writing;
      await current;
      if (this.writing === current) this.writing = undefined;
    }
  }

  private writeBehind(key: string): void {
    if (!this.store) return;
    const first = this.changed.size === 0;
    this.changed.add(key);
    if (first) this.writing = (this.writing ?? Promise.resolve()).then(() => this.write());
  }

  private async write(): Promise<void> {
    const keys = [...this.changed];
    this.changed.clear();
    const kept = keys.filter((key) => this.values.has(key));
    const gone = keys.filter((key) => !this.values.has(key));
    try {
      if (kept.length)
        await setMany(
          kept.map((key) => [key, this.values.get(key)]),
          this.store,
        );
      if (gone.length) await delMany(gone, this.store);
    } catch (error) {
      console.warn('Preferences could not be written', error);
    }
  }
}
