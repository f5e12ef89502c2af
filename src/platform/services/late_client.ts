/** If nothing is fetched ahead, as during maintenance, the services load after this time. */
const AT_THE_LATEST = 30_000;

let begin: () => void;
const begun = new Promise<void>((resolve) => (begin = resolve));
let isWaiting = false;

/** Called once the app has fetched ahead: from now on the outside services' clients may load. */
export const startServices = (): void => begin();

/** A hidden app may be closed next, and what it still has to report would be lost. */
function beginWhenHidden(): void {
  if (document.visibilityState === 'hidden') begin();
}

function wait(): Promise<void> {
  if (!isWaiting) {
    isWaiting = true;
    setTimeout(begin, AT_THE_LATEST);
    globalThis.document?.addEventListener('visibilitychange', beginWhenHidden);
  }
  return begun;
}

/**
 * The client of an outside service, which loads when the app has time for it. Earlier calls wait,
 * and reach the client in their order. If it doesn't load, or a call fails, the app goes on without
 * it.
 */
export class LateClient<C> {
  private line: Promise<C | undefined> | undefined;

  /** Without `load` the service is off. */
  constructor(private readonly load: (() => Promise<C>) | undefined) {}

  tell(call: (client: C) => unknown): void {
    if (!this.load) return;
    this.line ??= wait()
      .then(this.load)
      .catch(() => undefined);
    this.line = this.line.then((client) => {
      if (client !== undefined) void attempt(() => call(client));
      return client;
    });
  }
}

async function attempt(call: () => unknown): Promise<void> {
  try {
    await call();
  } catch {
    // An outside service must not disturb the app, so its failures are ignored.
  }
}
