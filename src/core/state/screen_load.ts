import { FAILURE_TEXT } from './failure_texts';
import { crashlytics } from '@/platform/services/crashlytics';
import { ChangeNotifier } from './change_notifier';
import { DataState } from './data_state';

/** Gets whether it was asked before: what a cache gave then may be what was wrong with it. */
type Fetch<T> = (again: boolean) => Promise<T>;

/** What a page shows, and how far its load has come. The newest call wins. */
export class ScreenLoad<T extends { error?: string }> extends ChangeNotifier {
  state = DataState.uninitialized;
  /** What there is to show; a load that fails leaves it as it is. */
  answer: T | undefined;
  /** What the shopper reads where there is nothing to show. */
  error: string | undefined;
  protected newest = 0;

  constructor(private readonly fetch: Fetch<T>) {
    super();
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
    this.error = answer ? answer.error : FAILURE_TEXT;
    if (answer && this.error === undefined) this.adopt(answer);
    this.enter(this.error === undefined ? DataState.fetched : DataState.error);
  };

  /** Forgets what stands, and what is still on its way. */
  clear(): void {
    this.newest += 1;
    this.answer = undefined;
    this.error = undefined;
    this.enter(DataState.uninitialized);
  }

  protected adopt(answer: T): void {
    this.answer = answer;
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
