/** A class that serves as a key; it may be abstract. */
type Kind<T> = abstract new (...args: never[]) => T;

/** Finds an instance by its class. */
class Registry {
  private instances = new Map<Kind<unknown>, unknown>();
  private factories = new Map<Kind<unknown>, () => unknown>();

  register<T>(kind: Kind<T>, instance: T): T {
    this.instances.set(kind, instance);
    return instance;
  }

  /** Registers a function that creates the instance when it is first looked up. */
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

/** Instances that live as long as the app runs. */
export const locator = new Registry();

/** Controllers of open pages, and clients that live as long as the app runs. */
export const controllers = new Registry();
