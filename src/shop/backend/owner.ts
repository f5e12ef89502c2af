/** What a call changes at the shop, and how the app finds out whether the change was made. */
export interface Change<Result> {
  /** Completes "We don't know yet whether …". */
  whether: string;
  /** The numbers of refusals that contradict what the app shows, such as "already in your bag". */
  contradictions?: Contradictions;
  /** Names an earlier change about which the shop could not be asked since. */
  doubt?(): string | undefined;
  /**
   * Asks the shop whether the change was made. Gives an object with the call's result if it was, an
   * empty one if it wasn't, and undefined if the shop can't be reached.
   */
  find?(wasRefused: boolean): Promise<{ result?: Result } | undefined>;
}

type Contradictions = readonly number[] | 'any';

/** After this time the shopper reads that the app doesn't know yet. A later answer still counts. */
const PATIENCE = 10_000;

interface Doubt {
  whether: string;
  /**
   * The owner has heard from the shop since. The doubt is kept, because the shopper may repeat a
   * change that was made.
   */
  isOver: boolean;
  /** The amount before the change, for things that can only be counted. */
  before?: number;
}

/** The changes with a lost answer, by the owner of the thing that they change. */
const doubts = new Map<Owner<unknown>, Doubt>();

/**
 * Knows something that the shop keeps and the app shows, such as what is in the bag. When the answer
 * to a change is lost, its owner asks the shop how the thing stands.
 */
export class Owner<Picture> {
  /**
   * `ask` loads the thing, updates what the app shows of it, and gives undefined if the shop can't
   * be reached. A model that shows the thing may replace `ask` by its own load.
   */
  constructor(public ask: () => Promise<Picture | undefined> = async () => undefined) {}

  get isInDoubt(): boolean {
    return doubts.get(this)?.isOver === false;
  }

  /** Call this when the thing has been loaded in another way: nothing is in doubt any more. */
  learned(): void {
    const doubt = doubts.get(this);
    if (doubt) doubt.isOver = true;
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
    before?: number,
  ): Change<Result> {
    return {
      whether,
      contradictions,
      doubt: () => doubts.get(this)?.whether,
      find: async (wasRefused) => {
        const picture = await this.look(wasRefused ? undefined : { whether, before });
        if (picture === undefined) return undefined;
        doubts.delete(this);
        return { result: done(picture, wasRefused) };
      },
    };
  }

  /**
   * Describes an addition that has no id, such as a gift card: it was made if there is more than
   * `before`. If the shopper repeats an addition whose answer was lost, the amount before the first
   * one counts, so that she doesn't get two.
   */
  growth<Result>(
    whether: string,
    before: number,
    amountOf: (picture: Picture) => number | undefined,
    result: Result,
    contradictions?: Contradictions,
  ): Change<Result> {
    const earlier = doubts.get(this);
    const least = (earlier?.whether === whether ? earlier.before : undefined) ?? before;
    const done = (picture: Picture) => ((amountOf(picture) ?? 0) > least ? result : undefined);
    return this.change(whether, done, contradictions, least);
  }

  /** Asks the shop. `doubt` is the change that stays in doubt until the shop answers. */
  async look(doubt?: Omit<Doubt, 'isOver'>): Promise<Picture | undefined> {
    if (doubt && !this.isInDoubt) doubts.set(this, { ...doubt, isOver: false });
    const answer = this.ask().then((picture) => {
      if (picture !== undefined) this.learned();
      return picture;
    });
    const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
    return Promise.race([answer, tooLate]);
  }
}

/**
 * Call this when the connection is back. Asks the shop about every change that is still in doubt.
 */
export async function lookAgain(): Promise<void> {
  const open = [...doubts.keys()].filter((owner) => owner.isInDoubt);
  await Promise.all(open.map((owner) => owner.look()));
}

/** Call this when someone else uses the phone: she has made none of these changes. */
export const forgetDoubts = (): void => doubts.clear();
