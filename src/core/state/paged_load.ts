import { DataState } from './data_state';
import type { Answer } from './failure_texts';
import { recordingFailures, ScreenLoad } from './screen_load';

interface PagedSource<T, I> {
  /** Pages are counted from 0. */
  fetch(page: number): Promise<T>;
  /** Called once for each page that is added to the list. */
  read(answer: T, page: number): { items: readonly I[]; maxPages: number };
}

/** Scrolling calls `more` many times. After a failure, calls within this time are ignored. */
const PAUSE = 1000;

/**
 * A list that loads page by page. The first page loads like any screen, the others when `more` is
 * called. If one fails, the loaded pages stay, and the next call asks for it again.
 */
export class PagedLoad<T extends Answer, I> extends ScreenLoad<T> {
  items: readonly I[] = [];
  /** How many pages have been loaded. */
  page = 0;
  maxPages = 0;
  private failedAt: number | undefined;

  constructor(private readonly source: PagedSource<T, I>) {
    super(() => source.fetch(0));
  }

  get hasMore(): boolean {
    return this.page < this.maxPages;
  }

  /** Whether the next page has failed to load. */
  get isStuck(): boolean {
    return this.failedAt !== undefined;
  }

  /** Drops the loaded pages and loads the list from its start. */
  refresh(): Promise<void> {
    this.answer = undefined;
    return this.load();
  }

  readonly more = async ({ atOnce = false } = {}): Promise<void> => {
    const isTooSoon = !atOnce && performance.now() - (this.failedAt ?? -PAUSE) < PAUSE;
    if (this.isWaiting || !this.answer || !this.hasMore || isTooSoon) return;
    // No notification: the list looks the same while its next page loads.
    this.state = DataState.moreFetching;
    if (this.isStuck) this.goOn();
    const turn = this.newest;
    const answer = await recordingFailures(this.source.fetch(this.page));
    if (turn !== this.newest) return;
    if (answer && answer.error === undefined) this.append(answer);
    else this.failedAt = performance.now();
    this.enter(DataState.fetched);
  };

  protected override adopt(answer: T): void {
    super.adopt(answer);
    this.failedAt = undefined;
    this.items = [];
    this.page = 0;
    this.append(answer);
  }

  private append(answer: T): void {
    const { items, maxPages } = this.source.read(answer, this.page);
    this.items = [...this.items, ...items];
    this.maxPages = maxPages;
    this.page += 1;
  }

  private goOn(): void {
    this.failedAt = undefined;
    this.notifyListeners();
  }
}
