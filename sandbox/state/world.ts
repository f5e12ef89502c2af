import type { Sight } from '../visual_search/sight';
import { givenGiftCards, type GivenGiftCard } from './given_gift_cards';
import type { Charge, Order, Purchase } from './purchase';
import type { LineNotes } from './line_notes';
import type { Session } from './session';
import { seededShoppers } from './seeded_shoppers';
import { newShopper, type Shopper } from './shopper';
import { usualSwitches, type Switches } from './switches';

/** What the shop has "sent" to somebody. */
export interface Mail {
  to: string;
  subject: string;
  code?: string;
  /** A path of the site. */
  link?: string;
}

/** What an outside service has received from the app. */
export interface Arrival {
  /** Tells a repeated arrival from a new one. */
  id?: string;
  client: string;
  call: string;
  args: Record<string, unknown>;
  at: number;
}

const MOST_MAILS = 50;
const MOST_ARRIVALS = 2000;
const MOST_PHOTOS = 20;

/**
 * Everything that can change while the sandbox runs. Each scope has a world of its own, so that
 * tests that run side by side don't meet.
 */
export class World {
  switches: Switches = usualSwitches();
  shoppers: Shopper[] = seededShoppers();
  /** The newest first. */
  mails: Mail[] = [];
  giftCards: GivenGiftCard[] = givenGiftCards();
  /** What shoppers have ordered or are about to; the newest last. */
  purchases: Purchase[] = [];
  charges: Charge[] = [];
  /** What shoppers have said of single lines of their orders, by the ids of those. */
  lineNotes = new Map<number, LineNotes>();
  /** What the visual search was shown, by the ids that it has given. */
  photos = new Map<string, Sight>();
  /** The oldest first. */
  arrivals: Arrival[] = [];
  private readonly sessions = new Map<string, Session>();

  /** From now on the session is known by its trail id. */
  open(session: Session): Session {
    this.sessions.set(session.trailId, session);
    return session;
  }

  find(trailId: string): Session | undefined {
    return this.sessions.get(trailId);
  }

  /** Ends sessions: their next request is told that the session is over. */
  end(who: 'all' | string): void {
    for (const { shopper, trailId } of this.openSessions) {
      if (who === 'all' || shopper.email === who || trailId === who) this.sessions.delete(trailId);
    }
  }

  reset(): void {
    this.switches = usualSwitches();
    this.shoppers = seededShoppers();
    this.mails = [];
    this.giftCards = givenGiftCards();
    this.purchases = [];
    this.charges = [];
    this.lineNotes.clear();
    this.photos.clear();
    this.arrivals = [];
    this.sessions.clear();
  }

  mail(mail: Mail): void {
    this.mails = [mail, ...this.mails].slice(0, MOST_MAILS);
  }

  arrive(arrival: Omit<Arrival, 'at'>): void {
    if (arrival.id && this.arrivals.some(({ id }) => id === arrival.id)) return;
    this.arrivals = [...this.arrivals, { ...arrival, at: Date.now() }].slice(-MOST_ARRIVALS);
  }

  keepPhoto(id: string, sight: Sight): void {
    this.photos.set(id, sight);
    if (this.photos.size > MOST_PHOTOS) this.photos.delete(this.photos.keys().next().value!);
  }

  get openSessions(): Session[] {
    return [...this.sessions.values()];
  }

  /** The newest first. */
  get orders(): Order[] {
    return this.purchases.flatMap(({ order }) => order ?? []).reverse();
  }

  shopperOf(email: string): Shopper | undefined {
    return this.shoppers.find((shopper) => shopper.email === email);
  }

  register(known: Partial<Shopper>): Shopper {
    const id = Math.max(...this.shoppers.map((shopper) => shopper.id)) + 1;
    const shopper = newShopper({ ...known, id });
    this.shoppers.push(shopper);
    return shopper;
  }
}

const MOST_SCOPES = 200;

export class Worlds {
  private readonly worlds = new Map<string, World>();

  /** The world that a cookie header names; without a name, the one that everybody shares. */
  of(cookies: string): World {
    const scope = /(?:^|;\s*)sandbox-scope=([^;]*)/.exec(cookies)?.[1] ?? '';
    const world = this.worlds.get(scope) ?? new World();
    this.worlds.delete(scope);
    this.worlds.set(scope, world);
    this.forgetOldest();
    return world;
  }

  private forgetOldest(): void {
    if (this.worlds.size <= MOST_SCOPES) return;
    const oldest = [...this.worlds.keys()].find((scope) => scope !== '');
    if (oldest !== undefined) this.worlds.delete(oldest);
  }
}
