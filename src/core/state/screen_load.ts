import { FAILURE_TEXT, type Answer, type ErrorState } from './failure_texts';
import { within } from '@/core/utils/within';
import { crashlytics } from '@/platform/services/crashlytics';
import { ChangeNotifier } from './change_notifier';
import { DataState } from './data_state';

/**
 * `again` is true for a second try, which should skip caches: a bad entry may have caused the
 * failure.
 */
type Fetch<T> = (again: boolean) => Promise<T>;

/** Loads what a page shows. If several calls are under way, only the newest counts. */
export class ScreenLoad<T extends Answer> extends ChangeNotifier {
  state = DataState.uninitialized;
  /** The last good answer. It stays if a later load fails. */
  answer: T | undefined;
  /** The message for the shopper if there is nothing to show. */
  error: string | undefined;
  /** The answer with that error, if the call gave one. */
  failure: T | undefined;
  protected newest = 0;

  /**
   * `patience` is for what she has to wait for: after so many milliseconds a load counts as failed, so
   * that she can go on. A later answer still counts.
   */
  constructor(
    private readonly fetch: Fetch<T>,
    private readonly patience?: number,
  ) {
    super();
  }

  /** The kind of failure, which decides what the page shows. */
  get errorState(): ErrorState {
    return this.failure?.errorState ?? 'failed';
  }

  get isWaiting(): boolean {
    return this.state === DataState.initialFetching || this.state === DataState.moreFetching;
  }

  readonly load = async (): Promise<void> => {
    const turn = (this.newest += 1);
    const again = this.state !== DataState.uninitialized;
    this.enter(again ? DataState.moreFetching : DataState.initialFetching);
    const arrival = recordingFailures(this.fetch(again)).then((answer) => {
      if (turn === this.newest) this.take(answer);
    });
    if (this.patience === undefined) return arrival;
    await within(this.patience, arrival);
    if (turn === this.newest && this.isWaiting) this.fail(undefined);
  };

  /** Loads again because the answer is wrong by now: if that fails, the old one is dropped. */
  readonly reload = async (): Promise<void> => {
    await this.load();
    if (this.error === undefined) return;
    this.answer = undefined;
    this.notifyListeners();
  };

  /** Drops the answer, and ignores those of calls that are still under way. */
  clear(): void {
    this.newest += 1;
    this.answer = undefined;
    this.error = this.failure = undefined;
    this.enter(DataState.uninitialized);
  }

  private take(answer: T | undefined): void {
    if (!answer || answer.error !== undefined) return this.fail(answer);
    this.error = this.failure = undefined;
    this.adopt(answer);
    this.enter(DataState.fetched);
  }

  protected adopt(answer: T): void {
    this.answer = answer;
  }

  protected fail(failure: T | undefined): void {
    this.failure = failure;
    this.error = failure ? failure.error : FAILURE_TEXT;
    this.enter(DataState.error);
  }

  protected enter(state: DataState): void {
    this.state = state;
    this.notifyListeners();
  }
}

export const recordingFailures = <T>(answer: Promise<T>): Promise<T | undefined> =>
  answer.catch((error: unknown) => {
    crashlytics.recordError(error);
    return undefined;
  });
