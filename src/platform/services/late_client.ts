/** Whoever comes by a link and never sees home waits no longer than this. */
const AT_THE_LATEST = 30_000;

let begin: () => void;
const begun = new Promise<void>((resolve) => (begin = resolve));
let isWaiting = false;

/** Home stands still: what the outside services need may load now. */
export const startServices = (): void => begin();

/** The app may be closed next. */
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
 * The client of an outside service, which loads when the app has time for it. What it is told before
 * waits, and reaches it in the same order. A client that doesn't come, or fails, is missed by nobody.
 */
export class LateClient<C> {
  private line: Promise<C | undefined> | undefined;

  /** Without a way to load it the service is off. */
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
    // An outside service must not be able to disturb the app, and to tell it of its own failure helps nobody.
  }
}
