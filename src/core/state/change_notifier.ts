export type Listener = () => void;

/** A model that tells its listeners about a change only when `notifyListeners` is called. */
export class ChangeNotifier {
  private listeners = new Set<Listener>();
  private revision = 0;

  /** Counts the announced changes, so that a reader can tell whether it has seen the latest. */
  get version(): number {
    return this.revision;
  }

  addListener(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  notifyListeners(): void {
    this.revision += 1;
    for (const listener of Array.from(this.listeners)) listener();
  }

  dispose(): void {
    this.listeners.clear();
  }
}

/** Resolves once `isSo` gives true, now or after a change of the model. */
export async function until(model: ChangeNotifier, isSo: () => boolean): Promise<void> {
  if (isSo()) return;
  await new Promise<void>((resolve) => {
    const stop = model.addListener(() => {
      if (!isSo()) return;
      stop();
      resolve();
    });
  });
}

/** One observable value. Setting the same value again notifies nobody. */
export class ValueNotifier<T> extends ChangeNotifier {
  constructor(private current: T) {
    super();
  }

  get value(): T {
    return this.current;
  }

  set value(next: T) {
    if (Object.is(next, this.current)) return;
    this.current = next;
    this.notifyListeners();
  }
}
