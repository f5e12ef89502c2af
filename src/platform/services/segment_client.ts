import { get, set } from 'idb-keyval';
import { createStore } from '../database';
import { readDeviceInfo, readPackageInfo, type PackageInfo } from '../device';
import { lifecycle } from '../lifecycle';
import { deployment } from '../deployment';
import { Outbox } from './outbox';

/** In bytes. If one event is longer, the service refuses all that were sent with it. */
const LONGEST_EVENT = 32_000;
/** In characters, each of up to three bytes. The service takes up to 500,000 bytes at once. */
const LONGEST_BATCH = 150_000;
const LIMIT = 30_000;

const PACKAGE = 'package';

type Call = Record<string, unknown> & { context?: Record<string, unknown> };

/**
 * Sends events over the service's HTTP interface. Each has an id, so one that arrives twice counts
 * once.
 */
export class SegmentClient {
  private constructor(
    public anonymousId: string,
    private readonly app: PackageInfo,
    /** The app's version at its last start. */
    private readonly earlier: PackageInfo | undefined,
    private readonly context: Record<string, unknown>,
    private readonly outbox: Outbox,
  ) {}

  static async open(anonymousId: string): Promise<SegmentClient> {
    const store = createStore('vemra-segment', 'values');
    const [app, device, earlier] = await Promise.all([
      readPackageInfo(),
      readDeviceInfo(),
      get<PackageInfo>(PACKAGE, store).catch(() => undefined),
    ]);
    void set(PACKAGE, app, store).catch(() => undefined);
    const context = {
      app: { name: document.title, version: app.version, build: app.buildNumber },
      os: { name: 'Android', version: device.osVersion },
      locale: navigator.language,
      timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    };
    const way = { name: 'vemra-segment-outbox', mostAtOnce: LONGEST_BATCH, send: post };
    return new SegmentClient(anonymousId, app, earlier, context, await Outbox.open(way));
  }

  send({ context, ...call }: Call): void {
    const text = JSON.stringify({
      messageId: crypto.randomUUID(),
      timestamp: new Date().toISOString(),
      anonymousId: this.anonymousId,
      ...call,
      context: { ...this.context, ...context },
    });
    if (new Blob([text]).size <= LONGEST_EVENT) this.outbox.put(text);
  }

  /** Tells when the app is installed, updated, opened and left. */
  trackLifecycle(): void {
    const { app, earlier } = this;
    const version = { version: app.version, build: app.buildNumber };
    const tell = (event: string, properties: Record<string, unknown> = {}) => ({
      type: 'track',
      event,
      properties,
    });
    const opened = (from_background: boolean) =>
      tell('Application Opened', { ...version, from_background });

    const timestamp = new Date(performance.timeOrigin).toISOString();
    if (!earlier) this.send({ ...tell('Application Installed', version), timestamp });
    else if (earlier.buildNumber !== app.buildNumber) {
      const previous = { previous_version: earlier.version, previous_build: earlier.buildNumber };
      this.send({ ...tell('Application Updated', { ...version, ...previous }), timestamp });
    }
    this.send({ ...opened(false), timestamp });
    lifecycle.onChange((state) =>
      this.send(state === 'paused' ? tell('Application Backgrounded') : opened(true)),
    );
  }
}

async function post(calls: string[]): Promise<boolean> {
  const { status } = await fetch(`${deployment.segmentOrigin}/v1/batch`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      Authorization: `Basic ${btoa(`${deployment.segmentWriteKey}:`)}`,
    },
    body: `{"batch":[${calls.join(',')}],"sentAt":"${new Date().toISOString()}"}`,
    signal: AbortSignal.timeout(LIMIT),
  });
  return status < 500 && status !== 408 && status !== 429;
}
