import { FAILURE_TEXT, type Answer, type ErrorState } from './failure_texts';
import { crashlytics } from '@/platform/services/crashlytics';
import { ChangeNotifier } from './change_notifier';
import { DataState } from './data_state';

/** Gets whether it was asked before: what a cache gave then may be what was wrong with it. */
type Fetch<T> = (again: boolean) => Promise<T>;

/** What a page shows, and how far its load has come. The newest call wins. */
export class ScreenLoad<T extends Answer> extends ChangeNotifier {
  state = DataState.uninitialized;
  /** What there is to show; a load that fails leaves it as it is. */
  answer: T | undefined;
  /** What the shopper reads where there is nothing to show. */
  error: string | undefined;
  /** The answer that says so, if there was one. */
  failure: T | undefined;
  protected newest = 0;

  constructor(private readonly fetch: Fetch<T>) {
    super();
  }

  /** Which state that is, for the page to draw. */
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
    const answer = await recordingFailures(this.fetch(again));
    if (turn !== this.newest) return;
    if (!answer || answer.error !== undefined) return this.fail(answer);
    this.error = this.failure = undefined;
    this.adopt(answer);
    this.enter(DataState.fetched);
  };

  /** Forgets what stands, and what is still on its way. */
  clear(): void {
    this.newest += 1;
    this.answer = undefined;
    this.error = this.failure = undefined;
    this.enter(DataState.uninitialized);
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
