import { HeaderFile } from '@/core/api/header_file';
import { asObject, isJsonObject, type JsonObject } from '@/core/models/json_record';
import { controllers } from '@/core/state/registry';
import { customSnackBar } from '@/core/utils/toast_msg';
import { headerPrint } from '@/core/utils/writer';
import { crashlytics } from '@/platform/services/crashlytics';
import { BaseClientAPI } from './base_client_api';
import { InternetConnection } from './connectivity';
import { maskedUrl } from './masked_url';
import { isTimeout, type HttpMethod } from './metered_request';

export const OFFLINE_TEXT = "You don't have an active internet connection";
export const FAILURE_TEXT = 'Something Went Wrong. Please try after some time!';
export const TIMEOUT_TEXT = 'Request Timeout, Please try after some time';

/** Why a call brought nothing: what the shopper was told, and the shop's own number for it. */
export interface Failure {
  kind: 'offline' | 'refused' | 'answered' | 'timeout' | 'error';
  text: string;
  code?: number;
  status?: number;
}

type TextOf = (envelope: JsonObject, status: number) => string | undefined;

export const topMessage: TextOf = ({ message }) => (message == null ? undefined : String(message));

export const dataMessage: TextOf = ({ data }) => {
  const message = isJsonObject(data) ? data.message : undefined;
  return message == null ? undefined : String(message);
};

/** For calls that take an answer without data for a failure of its own. */
export const requiredDataMessage: TextOf = (envelope, status) =>
  dataMessage({ data: asObject(envelope.data, 'data') }, status);

/** Most calls take "success" and "blocker" in whatever case; some insist on one. */
export type SuccessWord = 'any case' | 'Success' | 'success';

export interface BackendCall<T> {
  /** What the debug log says before the URL. */
  label: string;
  method?: HttpMethod;
  url: string;
  body?: object;
  /** Off for the short paths that the client completes with the static-pages service. */
  isNode?: boolean;

  successWord?: SuccessWord;
  /** Where the word that tells a success stands. */
  successIn?: 'envelope' | 'data';
  /** A success must carry this number in its data. */
  successCode?: number;
  successToast?: string | TextOf;
  read(envelope: JsonObject, answer: Response): T;

  /**
   * How the service refuses for a business reason: with "blocker" in an HTTP 202 or in a 200, with
   * the latter or any 202, or not at all.
   */
  refusal?: 'accepted' | 'inside 200' | 'inside 200 or any 202' | 'none';
  /** The number of a refusal that names none. */
  refusalCode?: number;
  /** What the shopper reads after any other answer; the generic text where it finds none. */
  answerText?: TextOf;
  failureText?: string;
  timeoutText?: string;
  /** Time-outs are recorded unless a call keeps them apart. */
  recordTimeout?: boolean;
  /** No toast: never, or for these kinds of failure. */
  quiet?: boolean | Failure['kind'][];
  /** Runs as soon as an answer is there, whatever it says. */
  onAnswer?(): void;
  fail(failure: Failure): T;
}

/** The one road of a call to the shop's services. It never throws at its caller. */
export async function backendCall<T>(call: BackendCall<T>): Promise<T> {
  const failed = (failure: Failure): T => {
    const quiet = Array.isArray(call.quiet) ? call.quiet.includes(failure.kind) : call.quiet;
    if (!quiet) customSnackBar(failure.text);
    return call.fail(failure);
  };
  try {
    const answer = await send(call);
    if (!answer) return failed({ kind: 'offline', text: OFFLINE_TEXT });
    call.onAnswer?.();
    const { status } = answer;
    const envelope = asObject(JSON.parse(await answer.text()), 'answer');
    if (succeeded(call, status, envelope)) return finish(call, envelope, answer);
    return failed(failureOf(call, status, envelope));
  } catch (error) {
    const timeout = isTimeout(error);
    if (!timeout || call.recordTimeout !== false) crashlytics.recordError(error);
    if (timeout) return failed({ kind: 'timeout', text: call.timeoutText ?? TIMEOUT_TEXT });
    return failed({ kind: 'error', text: FAILURE_TEXT });
  }
}

/** Nothing is sent, and nothing comes back, without a connection. */
async function send<T>(call: BackendCall<T>): Promise<Response | undefined> {
  const { method = 'GET', url, isNode = true } = call;
  const client = controllers.find(BaseClientAPI);
  headerPrint(`${call.label}${maskedUrl(url)}`);
  const headers = await new HeaderFile().getHeaderDetails();
  const body = call.body && JSON.stringify(call.body);
  if (!(await new InternetConnection().checkInternet())) return undefined;
  switch (method) {
    case 'GET':
      return client.get(url, { headers, isNode });
    case 'POST':
      return client.post(url, { headers, isNode, body });
    case 'PUT':
      return client.put(url, body, { headers });
    case 'DELETE':
      return client.delete(url, body, headers);
  }
}

function succeeded<T>(call: BackendCall<T>, status: number, envelope: JsonObject): boolean {
  const { successIn = 'envelope', successCode } = call;
  const word = messageOf(envelope);
  if (status !== 200) return false;
  const told = successIn === 'data' ? messageOf(asObject(envelope.data, 'data')) : word;
  if (!says(call, told, 'Success')) return false;
  return successCode === undefined || asObject(envelope.data, 'data').code === successCode;
}

function messageOf({ message }: JsonObject): string {
  if (typeof message !== 'string') throw new TypeError('The answer has no message');
  return message;
}

function says<T>(call: BackendCall<T>, word: string, wanted: 'Success' | 'Blocker'): boolean {
  const { successWord = 'any case' } = call;
  if (successWord === 'any case') return word.toLowerCase() === wanted.toLowerCase();
  return word === (successWord === 'success' ? wanted.toLowerCase() : wanted);
}

function refused<T>(call: BackendCall<T>, status: number, envelope: JsonObject): boolean {
  const { refusal = 'accepted' } = call;
  if (refusal === 'none') return false;
  if (refusal === 'inside 200 or any 202' && status === 202) return true;
  const refusedWith = refusal === 'accepted' ? 202 : 200;
  return status === refusedWith && says(call, messageOf(envelope), 'Blocker');
}

function finish<T>(call: BackendCall<T>, envelope: JsonObject, answer: Response): T {
  const result = call.read(envelope, answer);
  const { successToast } = call;
  if (typeof successToast === 'string') customSnackBar(successToast);
  else if (successToast) customSnackBar(successToast(envelope, answer.status));
  return result;
}

function failureOf<T>(call: BackendCall<T>, status: number, envelope: JsonObject): Failure {
  const { refusalCode, answerText, failureText = FAILURE_TEXT } = call;
  if (!refused(call, status, envelope)) {
    return { kind: 'answered', text: answerText?.(envelope, status) ?? failureText, status };
  }
  const code = isJsonObject(envelope.data) ? envelope.data.code : undefined;
  return {
    kind: 'refused',
    text: dataMessage(envelope, status) ?? failureText,
    code: typeof code === 'number' ? code : refusalCode,
    status,
  };
}
