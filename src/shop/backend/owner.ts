import { recordingFailures } from '@/core/state/screen_load';
import { within } from '@/core/utils/within';

/**
 * What a call changes at the shop, and how the app finds out whether the change was made.
 *
 * If the answer to a change is lost, the shop is asked, and the shopper reads what it says, or after
 * ten seconds that nobody knows yet. This doubt holds nothing up: her next tap is sent, also if it
 * asks for the same again, because the shop makes most changes only once. Only an addition, which it
 * would make twice, is looked up first. If the shop doesn't say, her second tap counts, and she
 * reads that it may be there twice.
 */
export interface Change<Result> {
  /** Completes "We don't know yet whether …". */
  whether: string;
  /** The shop would make the change once more if it were sent again. */
  isAddition?: boolean;
  /** The numbers of refusals that contradict what the app shows, such as "already in your bag". */
  contradictions?: Contradictions;
  /**
   * Asks the shop whether the change was made. Gives an object with the call's result if it was, an
   * empty one if it wasn't, and undefined if the shop doesn't say.
   */
  find?(wasRefused: boolean): Promise<{ result?: Result } | undefined>;
}

type Contradictions = readonly number[] | 'any';

/** After this time the shopper reads that the app doesn't know yet. A later answer still counts. */
export const PATIENCE = 10_000;

/**
 * The changes of which nobody knows whether they were made, by their requests. The same request sent
 * again is judged by the first one, which knows how things stood before.
 */
export const openChanges = new Map<string, Change<unknown>>();

let changesSent = 0;

/** An answer that was asked for when this number was lower may be older than the last change. */
export const changesSoFar = (): number => changesSent;

export const changeSent = (): void => void (changesSent += 1);

/** The shop was asked about these things after a change, and hasn't answered yet. */
const inDoubt = new Set<Owner<unknown>>();

/** Knows something that the shop keeps and the app shows, such as what is in the bag. */
export class Owner<Picture> {
  /** The last question to the shop, and how many changes had been sent before it. */
  private last?: { changes: number; answer: Promise<Picture | undefined> };

  /**
   * `ask` loads the thing, updates what the app shows of it, and gives undefined if the shop can't
   * be reached. A model that shows the thing may replace `ask` by its own load.
   */
  constructor(public ask: () => Promise<Picture | undefined> = async () => undefined) {}

  /** The app may show something else than the shop has. */
  get isInDoubt(): boolean {
    return inDoubt.has(this);
  }

  /** Call this when the thing has been loaded in another way: nothing is in doubt any more. */
  learned(): void {
    inDoubt.delete(this);
  }

  /**
   * Describes a change in the declaration of a call. `done` gives the call's result if the thing
   * shows that the change was made. `wasRefused` is true if the shop refused the change because it
   * contradicts what the app shows.
   */
  change<Result>(
    whether: string,
    done: (picture: Picture, wasRefused: boolean) => Result | undefined,
    contradictions?: Contradictions,
  ): Change<Result> {
    return {
      whether,
      contradictions,
      find: async (wasRefused) => {
        inDoubt.add(this);
        const picture = await within(PATIENCE, this.hear());
        if (picture === undefined) return undefined;
        this.learned();
        return { result: done(picture, wasRefused) };
      },
    };
  }

  /** Asks the shop. */
  async look(): Promise<Picture | undefined> {
    const answer = recordingFailures(this.ask());
    this.last = { changes: changesSoFar(), answer };
    const picture = await answer;
    if (picture !== undefined) this.learned();
    return picture;
  }

  /** What the shop has said since the last change was sent, however late, or else what it says now. */
  private async hear(): Promise<Picture | undefined> {
    const said = this.last?.changes === changesSoFar() ? await this.last.answer : undefined;
    return said ?? this.look();
  }
}

/** Call this when the connection is back. Asks the shop about everything that is still in doubt. */
export const lookAgain = (): void => inDoubt.forEach((owner) => void owner.look());

/** Call this when someone else uses the phone: she has made none of these changes. */
export function forgetDoubts(): void {
  openChanges.clear();
  inDoubt.clear();
}
