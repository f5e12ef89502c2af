/** What a call changes at the shop, and how the app finds out whether it has. */
export interface Change<Result> {
  /** Completes "We don't know yet whether …". */
  whether: string;
  /** Refusals that say that the shop has it otherwise than the app believes, by their numbers. */
  contradictions?: Contradictions;
  /** What may have happened earlier, if the shop could not be asked since. */
  doubt?(): string | undefined;
  /**
   * Asks the shop, where it can tell. Gives what the call comes to if what it asks for is so, and
   * nothing at all while the shop can't be heard.
   */
  find?(wasRefused: boolean): Promise<{ result?: Result } | undefined>;
}

type Contradictions = readonly number[] | 'any';

/** Whoever waits longer is told that it isn't known yet; the answer counts all the same. */
const PATIENCE = 10_000;

interface Doubt {
  whether: string;
  /** The owner knows by now, but she may still ask for what has happened already. */
  isOver: boolean;
  /** How much there was before the change, where it can only be counted. */
  before?: number;
}

/** What each of them doesn't know, or didn't when a change was last asked for. */
const doubts = new Map<Owner<unknown>, Doubt>();

/**
 * Knows something that the shop keeps and the app shows, such as what is in the bag. When the answer
 * to a change is lost, its owner asks the shop how the thing stands.
 */
export class Owner<Picture> {
  /**
   * `ask` shows what it learns wherever it is shown; it gives nothing if the shop wasn't heard. A
   * model that shows the thing may put its own load in its place.
   */
  constructor(public ask: () => Promise<Picture | undefined> = async () => undefined) {}

  get isInDoubt(): boolean {
    return doubts.get(this)?.isOver === false;
  }

  /** Somebody else has asked, and knows. */
  learned(): void {
    const doubt = doubts.get(this);
    if (doubt) doubt.isOver = true;
  }

  /**
   * For the declaration of a call. `done`: what it comes to, if the picture shows what it asks for;
   * `wasRefused`: the shop has said so itself.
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
   * For what has no name at the shop: it has come if there is more than `before`. Who asks for it once
   * more, since nobody knew, means the one that may have come meanwhile.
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

  /** `doubt`: what isn't known until the shop is heard. */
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

/** The connection is back: what could not be asked is asked now. */
export async function lookAgain(): Promise<void> {
  const open = [...doubts.keys()].filter((owner) => owner.isInDoubt);
  await Promise.all(open.map((owner) => owner.look()));
}

/** Whoever uses the phone from now on has changed nothing yet. */
export const forgetDoubts = (): void => doubts.clear();
