/** A class that serves as a key; it may be abstract. */
type Kind<T> = abstract new (...args: never[]) => T;

/** Finds an instance by its class. */
class Registry {
  private instances = new Map<Kind<unknown>, unknown>();

  register<T>(kind: Kind<T>, instance: T): T {
    this.instances.set(kind, instance);
    return instance;
  }

  has(kind: Kind<unknown>): boolean {
    return this.instances.has(kind);
  }

  find<T>(kind: Kind<T>): T {
    if (!this.has(kind)) throw new Error(`${kind.name} is not registered`);
    return this.instances.get(kind) as T;
  }

  /** Removes what was registered, unless something newer took its place. */
  remove<T>(kind: Kind<T>, instance: T): void {
    if (this.instances.get(kind) === instance) this.instances.delete(kind);
  }
}

/** The app's services, and the controllers of open pages. */
export const locator = new Registry();
