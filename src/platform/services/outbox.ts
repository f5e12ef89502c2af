import { delMany, entries, set, type UseStore } from 'idb-keyval';
import { connection } from '../connection';
import { createStore } from '../database';

const MOST_KEPT = 1000;

const SOON = 5000;
const FIRST_PAUSE = 10_000;
const LONGEST_PAUSE = 10 * 60_000;

interface Way {
  /** Where the texts are kept. */
  name: string;
  /** How many characters one request may carry. */
  mostAtOnce: number;
  /**
   * Sends the texts. Gives true if they were taken or never will be, and false to try again later.
   */
  send: (texts: string[]) => Promise<boolean>;
}

/**
 * Texts on their way to an outside service. They are kept on the device until the service has them,
 * even without a connection and after a restart, and are sent in their order.
 */
export class Outbox {
  private planned: ReturnType<typeof setTimeout> | undefined;
  private isSending = false;
  private pause = FIRST_PAUSE;

  private constructor(
    private readonly way: Way,
    private readonly store: UseStore,
    /** The texts still to be sent, by the time when each was put in. */
    private readonly kept: Map<number, string>,
  ) {
    connection.onChange((type) => void (type === 'none' || this.send()));
    document.addEventListener('visibilitychange', () => void this.send());
    void this.send();
  }

  static async open(way: Way): Promise<Outbox> {
    const store = createStore(way.name, 'texts');
    const kept = await entries<number, string>(store).catch(() => []);
    return new Outbox(way, store, new Map(kept));
  }

  put(text: string): void {
    const newest = [...this.kept.keys()].at(-1) ?? 0;
    const at = Math.max(Date.now(), newest + 1);
    this.kept.set(at, text);
    void set(at, text, this.store).catch(() => undefined);
    if (this.kept.size > MOST_KEPT) this.forget([...this.kept.keys()].slice(0, 1));
    this.planned ??= setTimeout(() => void this.send(), SOON);
  }

  private async send(): Promise<void> {
    if (this.isSending) return;
    this.isSending = true;
    clearTimeout(this.planned);
    this.planned = undefined;
    let isHeard = true;
    while (isHeard && this.kept.size > 0) {
      const batch = this.nextBatch();
      isHeard = await this.way.send(batch.map(([, text]) => text)).catch(() => false);
      if (isHeard) this.forget(batch.map(([at]) => at));
    }
    this.isSending = false;
    this.pause = isHeard ? FIRST_PAUSE : Math.min(this.pause * 2, LONGEST_PAUSE);
    if (!isHeard) this.planned ??= setTimeout(() => void this.send(), this.pause);
  }

  /** As many texts as one request may carry, but at least one. */
  private nextBatch(): [number, string][] {
    const all = [...this.kept];
    let length = 0;
    const end = all.findIndex(([, text]) => (length += text.length) > this.way.mostAtOnce);
    return end < 0 ? all : all.slice(0, Math.max(end, 1));
  }

  private forget(times: number[]): void {
    for (const at of times) this.kept.delete(at);
    void delMany(times, this.store).catch(() => undefined);
  }
}
