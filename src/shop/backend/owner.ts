import type { Failure } from './backend_call';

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
  /** The shopper hears what has become of it, or why nobody knows. */
  tells?(failure?: Failure['kind']): void;
}

type Contradictions = readonly number[] | 'any';

/** Whoever waits longer is told that it isn't known yet; the answer counts all the same. */
const PATIENCE = 10_000;

/** What each of them doesn't know. */
const doubts = new Map<Owner<unknown>, string>();

/** How much there was before something was asked for that the shopper hasn't been told of yet. */
const untold = new Map<string, number>();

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
    return doubts.has(this);
  }

  /** Somebody else has asked, and knows. */
  learned(): void {
    doubts.delete(this);
  }

  /**
   * For the declaration of a call. `done`: what it comes to, if the picture shows what it asks for;
   * `wasRefused`: the shop has said so itself.
   */
  change<Result>(
    whether: string,
    done: (picture: Picture, wasRefused: boolean) => Result | undefined,
    contradictions?: Contradictions,
  ): Change<Result> {
    return {
      whether,
      contradictions,
      doubt: () => doubts.get(this),
      find: async (wasRefused) => {
        const picture = await this.look(wasRefused ? undefined : whether);
        return picture === undefined ? undefined : { result: done(picture, wasRefused) };
      },
    };
  }

  /**
   * For what has no name at the shop: it has come if there is more than before. It is looked for
   * before it is asked for again, even if the shop was heard meanwhile.
   */
  growth<Result>(
    whether: string,
    before: number,
    amountOf: (picture: Picture) => number | undefined,
    result: Result,
    contradictions?: Contradictions,
  ): Change<Result> {
    const isAskedAgain = untold.has(whether);
    const least = untold.get(whether) ?? before;
    const hasGrown = (picture: Picture) => (amountOf(picture) ?? 0) > least;
    return {
      ...this.change(whether, (now) => (hasGrown(now) ? result : undefined), contradictions),
      doubt: () => (isAskedAgain ? whether : doubts.get(this)),
      tells(failure) {
        if (failure === 'doubtful') untold.set(whether, least);
        else if (failure !== 'offline') untold.delete(whether);
      },
    };
  }

  /** `whether`: what isn't known until the shop is heard. */
  async look(whether?: string): Promise<Picture | undefined> {
    if (whether && !this.isInDoubt) doubts.set(this, whether);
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
  await Promise.all(Array.from(doubts.keys(), (owner) => owner.look()));
}

/** Whoever uses the phone from now on has changed nothing yet. */
export function forgetDoubts(): void {
  doubts.clear();
  untold.clear();
}
