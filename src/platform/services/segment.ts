import { createStore, get, set } from 'idb-keyval';
import { settings } from '../settings';
import { LateClient } from './late_client';
import { recordCall } from './recorder';

const client = 'Segment';
const ANONYMOUS_ID = 'anonymousId';
const NOBODY = '0';

interface Configuration {
  writeKey: string;
  trackApplicationLifecycleEvents: boolean;
  debug: boolean;
}

interface Options {
  context?: Record<string, unknown>;
}

let options: Options | undefined;
let anonymousId: Promise<string> | undefined;

const service = new LateClient(
  settings.segmentWriteKey
    ? async () => {
        const { SegmentClient } = await import('./segment_client');
        return SegmentClient.open(await segment.getAnonymousId());
      }
    : undefined,
);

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
  async configure({
    trackApplicationLifecycleEvents: hasLifecycle,
    debug,
  }: Configuration): Promise<void> {
    recordCall(client, 'configure', { trackApplicationLifecycleEvents: hasLifecycle, debug });
    if (hasLifecycle) service.tell((segmentClient) => segmentClient.trackLifecycle());
  },

  /** Every later call carries these. */
  setDefaultOptions(next: Options): void {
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
    // Who has signed out is never identified as a guest: what the event says of her counts.
    const customer = String(properties.customer_id ?? NOBODY);
    send({ type: 'track', event, properties, userId: customer === NOBODY ? undefined : customer });
  },

  async identify(userId: string, traits: Record<string, unknown>): Promise<void> {
    recordCall(client, 'identify', { userId, traits, options });
    send({ type: 'identify', userId, traits });
  },
};

function send(call: Record<string, unknown>): void {
  const timestamp = new Date().toISOString();
  // The caller may go on changing its map.
  const now = structuredClone({ ...call, timestamp, context: options?.context });
  service.tell((segmentClient) => segmentClient.send(now));
}
