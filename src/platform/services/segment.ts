import { createStore, get, set } from 'idb-keyval';
import { recordCall } from './recorder';

const client = 'Segment';
const ANONYMOUS_ID = 'anonymousId';

interface Configuration {
  writeKey: string;
  trackApplicationLifecycleEvents: boolean;
  debug: boolean;
}

let options: Record<string, unknown> | undefined;
let anonymousId: Promise<string> | undefined;

/** It has a store of its own: who deletes an account clears the app's preferences. */
async function readAnonymousId(): Promise<string> {
  const store = createStore('vemra-segment', 'values');
  const known = await get<string>(ANONYMOUS_ID, store);
  if (known) return known;
  const created = crypto.randomUUID();
  await set(ANONYMOUS_ID, created, store);
  return created;
}

export const segment = {
  async configure({ trackApplicationLifecycleEvents, debug }: Configuration): Promise<void> {
    recordCall(client, 'configure', { trackApplicationLifecycleEvents, debug });
  },

  /** Every later call carries these. */
  setDefaultOptions(next: Record<string, unknown>): void {
    options = next;
  },

  /** Names this installation for as long as it lasts. */
  getAnonymousId(): Promise<string> {
    // Without a database the name lasts for the run.
    anonymousId ??= readAnonymousId().catch(() => crypto.randomUUID());
    return anonymousId;
  },

  async track(event: string, properties: Record<string, unknown>): Promise<void> {
    recordCall(client, 'track', { event, properties, options });
  },

  async identify(userId: string, traits: Record<string, unknown>): Promise<void> {
    recordCall(client, 'identify', { userId, traits, options });
  },
};
