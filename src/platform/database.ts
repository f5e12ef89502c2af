import { createStore as createOwn, type UseStore } from 'idb-keyval';

declare global {
  interface Navigator {
    /** Only from web view 122 on. */
    readonly storageBuckets?: { open(name: string): Promise<{ indexedDB: IDBFactory }> };
  }
}

/** How long the app waits for the web view's databases before it starts without them. */
const PATIENCE = 8000;

let ready: Promise<void> | undefined;

/**
 * A store for `idb-keyval`. If the web view leaves the app's first question unanswered, every use
 * fails, so that nobody waits for ever.
 */
export function createStore(database: string, table: string): UseStore {
  const use = createOwn(database, table);
  return async (mode, work) => {
    ready ??= firstAnswer(use);
    await ready;
    return use(mode, work);
  };
}

function firstAnswer(use: UseStore): Promise<void> {
  return new Promise((resolve, reject) => {
    setTimeout(() => reject(new Error('The web view gives no databases')), PATIENCE);
    void use('readonly', () => undefined)
      .catch(beginAnew)
      .then(resolve, resolve);
  });
}

/**
 * A web view that has lost a file of its databases can never open them again, nor delete them. Then
 * the app gets new ones in another place.
 */
async function beginAnew(): Promise<void> {
  const place = await navigator.storageBuckets?.open('new');
  if (place) Object.defineProperty(globalThis, 'indexedDB', { value: place.indexedDB });
}
