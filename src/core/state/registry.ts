/** A class as a key: an abstract one serves as well. */
export type Kind<T> = abstract new (...args: never[]) => T;

/** Finds an instance by its class. */
export class Registry {
  private instances = new Map<Kind<unknown>, unknown>();
  private factories = new Map<Kind<unknown>, () => unknown>();

  register<T>(kind: Kind<T>, instance: T): T {
    this.instances.set(kind, instance);
    return instance;
  }

  /** The first look-up makes the instance. */
  registerLazy<T>(kind: Kind<T>, create: () => T): void {
    this.factories.set(kind, create);
  }

  has(kind: Kind<unknown>): boolean {
    return this.instances.has(kind) || this.factories.has(kind);
  }

  find<T>(kind: Kind<T>): T {
    if (this.instances.has(kind)) return this.instances.get(kind) as T;
    const create = this.factories.get(kind);
    if (!create) throw new Error(`${kind.name} is not registered`);
    return this.register(kind, create() as T);
  }

  /** Removes what was registered, unless something newer took its place. */
  remove<T>(kind: Kind<T>, instance?: T): void {
    if (instance !== undefined && this.instances.get(kind) !== instance) return;
    this.instances.delete(kind);
  }
}

/** What lives for the whole run. */
export const locator = new Registry();

/** Page controllers, found by type while their page is open, and the clients of the run. */
export const controllers = new Registry();
