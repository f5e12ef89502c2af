import { asObject, int, isJsonObject, text, type JsonObject } from '@/core/utils/json_record';
import { known } from '@/core/utils/texts';
import { locator } from '@/core/state/registry';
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
import { changeSent, openChanges, type Change } from './owner';
import { isTimeout, type HttpMethod } from './metered_request';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { saysRefusal, saysSuccess } from './service_manners';

/** Why a call has failed: the text for the shopper, and the shop's own number for the reason. */
export interface Failure {
  /** `doubtful`: the shop may have made the change all the same. */
  kind: 'offline' | 'refused' | 'answered' | 'timeout' | 'error' | 'doubtful' | 'late';
  text: string;
  errorState?: ErrorState;
  code?: number;
  status?: number;
  /** The shop's answer, if there was one. */
  envelope?: JsonObject;
}

/**
 * Whether the shop may have done what it was asked for: its answer was lost, or came from another
 * server on the way.
 */
export const isUnheard = ({ kind, status = 0 }: Failure): boolean =>
  kind === 'timeout' || kind === 'error' || status >= 500;

/** The answer that most calls give after a failure. */
export const errorOf = ({ text, errorState, code }: Failure) => ({ error: text, errorState, code });

/** The answer is for a shopper who no longer uses the phone, so nobody is told about it. */
const LATE: Failure = { kind: 'late', text: '' };

type TextOf = (envelope: JsonObject, status: number) => string | undefined;

const message = text('message');
const number = int('code');

/** An empty text says nothing, so the app's own text takes its place. */
export const topMessage = (record: JsonObject): string | undefined =>
  known(message.read(record.message, record));

export const dataMessage = ({ data }: JsonObject): string | undefined =>
  isJsonObject(data) ? topMessage(data) : undefined;

/** The shop's own number for what it says. */
export const dataCode = ({ data }: JsonObject): number | undefined =>
  isJsonObject(data) ? number.read(data.code, data) : undefined;

/** For calls that fail if the answer has no data. */
export const requiredDataMessage: TextOf = (envelope) =>
  dataMessage({ data: asObject(envelope.data, 'data') });

/** The shop's reason for refusing the first wrong entry of a form. */
export function invalidField({ data }: JsonObject): string | undefined {
  const fields = isJsonObject(data) ? data.invalid_fields : undefined;
  const first = Array.isArray(fields) ? fields[0] : undefined;
  return isJsonObject(first) ? topMessage(first) : undefined;
}

export interface BackendCall<T> {
  /** Written before the URL in the debug log. */
  label: string;
  method?: HttpMethod;
  url: string;
  /** Sent as JSON, unless it is a `FormData`. */
  body?: object;

  /** Decides what counts as a success, instead of the service's own success word. */
  succeeds?(envelope: JsonObject): boolean;
  /** The success word is in the answer's data. */
  successInData?: boolean;
  /** A success must carry this number in its data. */
  successCode?: number;
  successToast?: string | TextOf;
  read(envelope: JsonObject, answer: Response): T;

  /** Left out by calls that change nothing. */
  changes?: Change<T>;

  /** Used as the number of a refusal that has none. */
  refusalCode?: number;
  /** The text for a refusal without a text, by its number. */
  refusalText?(code: number | undefined): string;
  /** The text after any other answer. If it gives none, the shopper reads the generic text. */
  answerText?: TextOf;
  failureText?: string;
  timeoutText?: string;
  /** Set to false to keep time-outs out of the error reports. */
  recordTimeout?: boolean;
  /**
   * No toast after a failure, or after those for which the function gives true. `waited` is in
   * milliseconds.
   */
  quiet?: boolean | ((failure: Failure, waited: number) => boolean);
  fail(failure: Failure): T;
}

type Outcome<T> = { result: T } | { failure: Failure };

/**
 * Makes a call to the shop's services; all of them go through here. It never throws. If the answer
 * to a change is lost, the shop is asked whether it was made before the caller gets a result.
 */
export async function backendCall<T>(call: BackendCall<T>): Promise<T> {
  const begun = Date.now();
  const outcome = await (call.changes ? change(call, call.changes) : attempt(call));
  if ('result' in outcome) return outcome.result;
  const { failure } = outcome;
  const waited = Date.now() - begun;
  const quiet = typeof call.quiet === 'function' ? call.quiet(failure, waited) : call.quiet;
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
    isLate = lateFor(call.url);
    if (!(await locator.find(BaseClientAPI).ready(call.url))) {
      return failed({ kind: 'offline', text: doubtText('you are signed out') });
    }
    // Her session has ended, and a guest would only be refused.
    if (!currentShopper.isKnown && isLate()) return { failure: LATE };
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
    // Another server may decline a request with a web page, for example if photos are too large.
    // Then the shop has changed nothing.
    return failed({ kind: isDeclined ? 'answered' : 'error', text: FAILURE_TEXT });
  }
}

const doubtText = (whether: string) => `We don't know yet whether ${whether}.`;

export const MAYBE_TWICE = 'Done. It may be there twice, as your first try got no answer.';

/** Makes a change. If the shop's answer leaves open whether it was made, the shop is asked. */
async function change<T>(call: BackendCall<T>, changes: Change<T>): Promise<Outcome<T>> {
  const request = JSON.stringify([call.method, call.url, call.body]);
  const earlier = openChanges.get(request) as Change<T> | undefined;
  const outcome = await (earlier?.isAddition ? addAgain(call, earlier) : attempt(call));
  changeSent();
  if ('result' in outcome) {
    openChanges.delete(request);
    return outcome;
  }

  const { failure } = outcome;
  const isLost = isUnheard(failure);
  // What the shop refuses to do again, it may have done the first time.
  const mayBeMade = isLost || (earlier !== undefined && failure.envelope !== undefined);
  if (!mayBeMade && !contradicts(failure, changes)) return outcome;

  const first = earlier ?? changes;
  const found = await lookUp(call, first, mayBeMade ? undefined : failure);
  if (found) openChanges.delete(request);
  else if (isLost) {
    openChanges.set(request, first);
    return { failure: { kind: 'doubtful', text: doubtText(first.whether) } };
  }
  return found?.result === undefined ? outcome : { result: found.result };
}

/** Sends an addition once more, unless the shop says that the first one has arrived. */
async function addAgain<T>(call: BackendCall<T>, first: Change<T>): Promise<Outcome<T>> {
  const found = await lookUp(call, first);
  if (found?.result !== undefined) return { result: found.result };
  const outcome = await attempt(call);
  if (!found && 'result' in outcome) customSnackBar(MAYBE_TWICE);
  return outcome;
}

/**
 * Asks the shop whether a change was made, and tells the shopper if it was. `refusal` is one that
 * contradicts what the app shows.
 */
async function lookUp<T>(call: BackendCall<T>, { find }: Change<T>, refusal?: Failure) {
  // The last toast may no longer be true, and not every success shows a new one in its place.
  customSnackBar(undefined);
  const found = await find?.(refusal !== undefined);
  if (found?.result === undefined) return found;
  if (!refusal) tellSuccess(call, {}, 200);
  else if (call.successToast) customSnackBar(refusal.text);
  return found;
}

function contradicts<T>({ kind, code }: Failure, { contradictions = [] }: Change<T>): boolean {
  if (contradictions === 'any') return kind === 'refused';
  return code !== undefined && contradictions.includes(code);
}

/** Some refusals are only a text, not an object. */
const envelopeOf = (answer: unknown): JsonObject =>
  typeof answer === 'string' ? { message: answer } : asObject(answer, 'answer');

function send<T>({ label, method = 'GET', url, body: sent }: BackendCall<T>): Promise<Response> {
  const client = locator.find(BaseClientAPI);
  headerPrint(`${label}${maskedUrl(url)}`);
  const body = sent instanceof FormData ? sent : sent && JSON.stringify(sent);
  switch (method) {
    case 'GET':
      return client.get(url);
    case 'POST':
      return client.post(url, body);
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
  return successCode === undefined || dataCode({ data: data() }) === successCode;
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
    const words = wordsOf(answerText?.(envelope, status), failureText);
    return { kind: 'answered', ...words, status, envelope };
  }
  const code = dataCode(envelope) ?? refusalCode;
  return {
    kind: 'refused',
    ...wordsOf(invalidField(envelope) ?? dataMessage(envelope) ?? refusalText?.(code), failureText),
    code,
    status,
    envelope,
  };
}

/** The shop's own text, or else the app's. */
const wordsOf = (theirs: string | undefined, ours: string): Pick<Failure, 'text' | 'errorState'> =>
  theirs === undefined ? { text: ours } : { text: theirs, errorState: 'refused' };
