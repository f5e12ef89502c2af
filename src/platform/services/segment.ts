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
/** As the run has found it. The client learns of later ones in their turn. */
let firstId: Promise<string> | undefined;
let anonymousId: Promise<string> | undefined;

const service = new LateClient(
  settings.segmentWriteKey
    ? async () => {
        const { SegmentClient } = await import('./segment_client');
        return SegmentClient.open(await getFirstId());
      }
    : undefined,
);

/** It has a store of its own: who deletes an account clears the app's preferences. */
const openStore = () => createStore('vemra-segment', 'values');

async function readAnonymousId(): Promise<string> {
  const known = await get<string>(ANONYMOUS_ID, openStore());
  return known ?? keepId(crypto.randomUUID());
}

async function keepId(id: string): Promise<string> {
  // Without a database it lasts for the run.
  await set(ANONYMOUS_ID, id, openStore()).catch(() => undefined);
  return id;
}

function getFirstId(): Promise<string> {
  firstId ??= readAnonymousId().catch(() => crypto.randomUUID());
  return firstId;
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

  /** Names whoever uses this installation. */
  getAnonymousId(): Promise<string> {
    anonymousId ??= getFirstId();
    return anonymousId;
  },

  /** Whoever uses it from now on has another name. */
  reset(): void {
    recordCall(client, 'reset');
    const next = crypto.randomUUID();
    void segment.getAnonymousId().then(() => keepId(next));
    anonymousId = Promise.resolve(next);
    service.tell((segmentClient) => (segmentClient.anonymousId = next));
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
