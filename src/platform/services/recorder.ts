import { sandboxChannel } from '../sandbox';

/** What an outside service was told, in the order of the calls. */
export interface RecordedCall {
  id: number;
  client: string;
  call: string;
  args: unknown;
  at: number;
}

const KEPT = 2000;
const calls: RecordedCall[] = [];
let recorded = 0;

sandboxChannel?.addEventListener('message', (event: MessageEvent<{ ask?: string }>) => {
  if (event.data?.ask === 'replay') for (const call of calls) sandboxChannel?.postMessage(call);
});

/** Keeps what a service was told, so that a test or the sandbox's events page can read it. */
export function recordCall(client: string, call: string, args?: unknown): void {
  if (!__SANDBOX__) return;
  recorded += 1;
  const entry = { id: recorded, client, call, args: plainCopy(args), at: Date.now() };
  calls.push(entry);
  if (calls.length > KEPT) calls.shift();
  sandboxChannel?.postMessage(entry);
}

/** For the services that collect errors; `fatal` marks what the shopper can't get past. */
export function recordFailure(client: string, error: unknown, fatal: boolean): void {
  const { name, message, stack } = asError(error);
  recordCall(client, 'recordError', { name, message, stack, fatal });
}

export const asError = (error: unknown): Error =>
  error instanceof Error ? error : new Error(String(error));

/** A copy, because callers may change their maps later. */
function plainCopy(value: unknown): unknown {
  if (value === undefined) return undefined;
  try {
    return JSON.parse(JSON.stringify(value)) as unknown;
  } catch {
    return String(value);
  }
}

export function recordedCalls(client?: string, call?: string): RecordedCall[] {
  return calls.filter(
    (entry) => (!client || entry.client === client) && (!call || entry.call === call),
  );
}

export function forgetRecordedCalls(): void {
  calls.length = 0;
}
