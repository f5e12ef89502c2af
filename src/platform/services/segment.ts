import { get, set } from 'idb-keyval';
import { createStore } from '../database';
import { deployment } from '../deployment';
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
/** The id at the start of this run. When it changes, `reset` tells the client. */
let firstId: Promise<string> | undefined;
let anonymousId: Promise<string> | undefined;

const service = new LateClient(
  deployment.segmentWriteKey
    ? async () => {
        const { SegmentClient } = await import('./segment_client');
        return SegmentClient.open(await getFirstId());
      }
    : undefined,
);

/** A store of its own, because deleting an account clears the app's preferences. */
const openStore = () => createStore('vemra-segment', 'values');

async function readAnonymousId(): Promise<string> {
  const known = await get<string>(ANONYMOUS_ID, openStore());
  return known ?? keepId(crypto.randomUUID());
}

async function keepId(id: string): Promise<string> {
  // Without a database the id lasts until the app is closed.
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

  /** Stands for the person who uses this installation, signed in or not. */
  getAnonymousId(): Promise<string> {
    anonymousId ??= getFirstId();
    return anonymousId;
  },

  /** Gives the next person who uses this installation an id of her own. */
  reset(): void {
    recordCall(client, 'reset');
    const next = crypto.randomUUID();
    void segment.getAnonymousId().then(() => keepId(next));
    anonymousId = Promise.resolve(next);
    service.tell((segmentClient) => (segmentClient.anonymousId = next));
  },

  async track(event: string, properties: Record<string, unknown>): Promise<void> {
    recordCall(client, 'track', { event, properties, options });
    // Signing out doesn't tell this service, so the event itself says whose it is.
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
  // A copy, because the caller may change its map before this is sent.
  const now = structuredClone({ ...call, timestamp, context: options?.context });
  service.tell((segmentClient) => segmentClient.send(now));
}
