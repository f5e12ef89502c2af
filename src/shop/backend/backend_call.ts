import { asObject, isJsonObject, type JsonObject } from '@/core/utils/json_record';
import { controllers } from '@/core/state/registry';
import { customSnackBar } from '@/core/popups/toast';
import { headerPrint } from '@/shop/config/header_print';
import { crashlytics } from '@/platform/services/crashlytics';
import { BaseClientAPI } from './base_client_api';
import { InternetConnection } from '@/core/state/connectivity';
import {
  FAILURE_TEXT,
  OFFLINE_TEXT,
  TIMEOUT_TEXT,
  type ErrorState,
} from '@/core/state/failure_texts';
import { lateFor } from './late_answer';
import { maskedUrl } from './masked_url';
import type { Change } from './owner';
import { isTimeout, type HttpMethod } from './metered_request';
import { saysRefusal, saysSuccess } from './service_manners';

/** Why a call brought nothing: what the shopper was told, and the shop's own number for it. */
export interface Failure {
  /** `doubtful`: what was asked for may have happened all the same. */
  kind: 'offline' | 'refused' | 'answered' | 'timeout' | 'error' | 'doubtful' | 'late';
  text: string;
  errorState?: ErrorState;
  code?: number;
  status?: number;
  /** What the shop has answered, if it has. */
  envelope?: JsonObject;
}

/** Nobody knows whether the shop has done what it was asked for: its answer was lost, or not its own. */
export const isUnheard = ({ kind, status = 0 }: Failure): boolean =>
  kind === 'timeout' || kind === 'error' || status >= 500;

/** What most calls answer then. */
export const errorOf = ({ text, errorState, code }: Failure) => ({ error: text, errorState, code });

/** Somebody else holds the phone by now, and reads nothing of it. */
const LATE: Failure = { kind: 'late', text: '' };

type TextOf = (envelope: JsonObject, status: number) => string | undefined;

export const topMessage: TextOf = ({ message }) => (message == null ? undefined : String(message));

export const dataMessage = ({ data }: JsonObject): string | undefined => {
  const message = isJsonObject(data) ? data.message : undefined;
  return message == null ? undefined : String(message);
};

/** For calls that take an answer without data for a failure of its own. */
export const requiredDataMessage: TextOf = (envelope) =>
  dataMessage({ data: asObject(envelope.data, 'data') });

/** What the shop says of the first entry of a form that it doesn't take. */
export function invalidField({ data }: JsonObject): string | undefined {
  const fields = isJsonObject(data) ? data.invalid_fields : undefined;
  const first = Array.isArray(fields) ? fields[0] : undefined;
  return isJsonObject(first) && first.message != null ? String(first.message) : undefined;
}

export interface BackendCall<T> {
  /** What the debug log says before the URL. */
  label: string;
  method?: HttpMethod;
  url: string;
  /** Sent as JSON, a form as a form. */
  body?: object;
  /** Off for the short paths that the client completes with the static-pages service. */
  isNode?: boolean;

  /** Tells a success where the service's own word doesn't. */
  succeeds?(envelope: JsonObject): boolean;
  /** The data has a word of its own that tells a success. */
  successInData?: boolean;
  /** A success must carry this number in its data. */
  successCode?: number;
  successToast?: string | TextOf;
  read(envelope: JsonObject, answer: Response): T;

  /** Left out by calls that change nothing. */
  changes?: Change<T>;

  /** The number of a refusal that names none. */
  refusalCode?: number;
  /** What a refusal without words of its own means, by its number. */
  refusalText?(code: number | undefined): string;
  /** What the shopper reads after any other answer; the generic text where it finds none. */
  answerText?: TextOf;
  failureText?: string;
  timeoutText?: string;
  /** Time-outs are recorded unless a call keeps them apart. */
  recordTimeout?: boolean;
  /** No toast: never, or for some failures. */
  quiet?: boolean | ((failure: Failure) => boolean);
  fail(failure: Failure): T;
}

type Outcome<T> = { result: T } | { failure: Failure };

/**
 * The one road of a call to the shop's services. It never throws at its caller. Where the answer to a
 * change is lost, the shop is asked how things stand before the caller hears of it.
 */
export async function backendCall<T>(call: BackendCall<T>): Promise<T> {
  const outcome = await cleared(call, await attempt(call));
  if ('result' in outcome) return outcome.result;
  const { failure } = outcome;
  const quiet = typeof call.quiet === 'function' ? call.quiet(failure) : call.quiet;
  if (!quiet && failure !== LATE) customSnackBar(failure.text);
  return call.fail(failure);
}

async function attempt<T>(call: BackendCall<T>): Promise<Outcome<T>> {
  let isLate: ReturnType<typeof lateFor> = () => false;
  let isDeclined = false;
  const failed = (failure: Failure) => ({ failure: isLate(failure.status) ? LATE : failure });
  try {
    if (!(await InternetConnection.checkInternet())) {
      return failed({ kind: 'offline', text: OFFLINE_TEXT, errorState: 'offline' });
    }
    const earlier = call.changes?.doubt?.();
    const known = earlier && (await found(call, earlier));
    if (known) return known;
    await controllers.find(BaseClientAPI).ready(call.url);
    isLate = lateFor(call.url);
    const answer = await send(call);
    isDeclined = answer.status >= 400 && answer.status < 500;
    const envelope = envelopeOf(JSON.parse(await answer.text()));
    if (isLate(answer.status)) return { failure: LATE };
    if (!succeeded(call, answer.status, envelope)) {
      return failed(failureOf(call, answer.status, envelope));
    }
    const result = call.read(envelope, answer);
    tellSuccess(call, envelope, answer.status);
    return { result };
  } catch (error) {
    const timeout = isTimeout(error);
    if (!timeout || call.recordTimeout !== false) crashlytics.recordError(error);
    if (timeout) return failed({ kind: 'timeout', text: call.timeoutText ?? TIMEOUT_TEXT });
    // Photos that are too large, say, get the page of somebody who has done nothing with them.
    return failed({ kind: isDeclined ? 'answered' : 'error', text: FAILURE_TEXT });
  }
}

/** Finds out what has become of a change that the shop has not plainly answered. */
async function cleared<T>(call: BackendCall<T>, outcome: Outcome<T>): Promise<Outcome<T>> {
  const { changes } = call;
  if ('result' in outcome || !changes) return outcome;
  const { failure } = outcome;
  const isContradiction = contradicts(failure, changes);
  if (!isUnheard(failure) && !isContradiction) return outcome;
  return (await found(call, changes.whether, isContradiction ? failure : undefined)) ?? outcome;
}

function contradicts<T>({ kind, code }: Failure, { contradictions = [] }: Change<T>): boolean {
  if (contradictions === 'any') return kind === 'refused';
  return code !== undefined && contradictions.includes(code);
}

/**
 * What the shop has done already, or may have done; nothing where it is still to be asked for.
 * `whether`: what was in doubt, which may have been another change.
 */
async function found<T>(
  call: BackendCall<T>,
  whether: string,
  refusal?: Failure,
): Promise<Outcome<T> | undefined> {
  // What she was told before may hold no longer, and not every success has words to take its place.
  customSnackBar(undefined);
  const answer = await call.changes?.find?.(refusal !== undefined);
  if (!answer) {
    if (refusal) return undefined;
    return { failure: { kind: 'doubtful', text: `We don't know yet whether ${whether}.` } };
  }
  if (answer.result === undefined || whether !== call.changes?.whether) return undefined;
  if (!refusal) tellSuccess(call, {}, 200);
  else if (call.successToast) customSnackBar(refusal.text);
  return { result: answer.result };
}

/** Some refusals are nothing but their text. */
const envelopeOf = (answer: unknown): JsonObject =>
  typeof answer === 'string' ? { message: answer } : asObject(answer, 'answer');

function send<T>({
  label,
  method = 'GET',
  url,
  body: sent,
  isNode = true,
}: BackendCall<T>): Promise<Response> {
  const client = controllers.find(BaseClientAPI);
  headerPrint(`${label}${maskedUrl(url)}`);
  const body = sent instanceof FormData ? sent : sent && JSON.stringify(sent);
  switch (method) {
    case 'GET':
      return client.get(url, { isNode });
    case 'POST':
      return client.post(url, { isNode, body });
    case 'PUT':
      return client.put(url, body);
    case 'DELETE':
      return client.delete(url, body);
  }
}

function succeeded<T>(call: BackendCall<T>, status: number, envelope: JsonObject): boolean {
  const { url, succeeds, successInData, successCode } = call;
  if (status !== 200) return false;
  if (succeeds) return succeeds(envelope);
  const data = () => asObject(envelope.data, 'data');
  if (!saysSuccess(url, successInData ? data() : envelope)) return false;
  return successCode === undefined || data().code === successCode;
}

function tellSuccess<T>(
  { successToast }: BackendCall<T>,
  envelope: JsonObject,
  status: number,
): void {
  if (typeof successToast === 'string') customSnackBar(successToast);
  else if (successToast) customSnackBar(successToast(envelope, status));
}

function failureOf<T>(call: BackendCall<T>, status: number, envelope: JsonObject): Failure {
  const { refusalText, refusalCode, answerText, failureText = FAILURE_TEXT } = call;
  if (!saysRefusal(status, envelope)) {
    const told = answerText?.(envelope, status);
    return { kind: 'answered', ...wordsOf(told, failureText), status, envelope };
  }
  const said = isJsonObject(envelope.data) ? envelope.data.code : undefined;
  const code = typeof said === 'number' ? said : refusalCode;
  return {
    kind: 'refused',
    ...wordsOf(dataMessage(envelope) ?? refusalText?.(code), failureText),
    code,
    status,
    envelope,
  };
}

/** What the shop says itself, or our own words where it says nothing. */
const wordsOf = (told: string | undefined, ours: string): Pick<Failure, 'text' | 'errorState'> =>
  told === undefined ? { text: ours } : { text: told, errorState: 'refused' };
