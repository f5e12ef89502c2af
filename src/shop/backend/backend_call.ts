import { asObject, isJsonObject, type JsonObject } from '@/core/utils/json_record';
import { controllers } from '@/core/state/registry';
import { customSnackBar } from '@/core/popups/toast';
import { headerPrint } from '@/shop/config/header_print';
import { crashlytics } from '@/platform/services/crashlytics';
import { BaseClientAPI } from './base_client_api';
import { InternetConnection } from '@/core/state/connectivity';
import { FAILURE_TEXT, OFFLINE_TEXT, TIMEOUT_TEXT } from '@/core/state/failure_texts';
import { lateFor } from './late_answer';
import { maskedUrl } from './masked_url';
import { isTimeout, type HttpMethod } from './metered_request';
import { saysRefusal, saysSuccess } from './service_manners';

/** Why a call brought nothing: what the shopper was told, and the shop's own number for it. */
export interface Failure {
  kind: 'offline' | 'refused' | 'answered' | 'timeout' | 'error' | 'late';
  text: string;
  code?: number;
  status?: number;
  /** What the shop has answered, if it has. */
  envelope?: JsonObject;
}

/** Nobody knows whether the shop has done what it was asked for: its answer was lost, or not its own. */
export const isUnheard = ({ kind, status = 0 }: Failure): boolean =>
  kind === 'timeout' || kind === 'error' || status >= 500;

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

/** The one road of a call to the shop's services. It never throws at its caller. */
export async function backendCall<T>(call: BackendCall<T>): Promise<T> {
  let isLate: ReturnType<typeof lateFor> = () => false;
  const failed = (failure: Failure): T => {
    if (isLate(failure.status)) return call.fail(LATE);
    const quiet = typeof call.quiet === 'function' ? call.quiet(failure) : call.quiet;
    if (!quiet) customSnackBar(failure.text);
    return call.fail(failure);
  };
  try {
    if (!(await new InternetConnection().checkInternet())) {
      return failed({ kind: 'offline', text: OFFLINE_TEXT });
    }
    await controllers.find(BaseClientAPI).ready(call.url);
    isLate = lateFor(call.url);
    const answer = await send(call);
    const envelope = envelopeOf(JSON.parse(await answer.text()));
    if (isLate(answer.status)) return call.fail(LATE);
    if (succeeded(call, answer.status, envelope)) return finish(call, envelope, answer);
    return failed(failureOf(call, answer.status, envelope));
  } catch (error) {
    const timeout = isTimeout(error);
    if (!timeout || call.recordTimeout !== false) crashlytics.recordError(error);
    if (timeout) return failed({ kind: 'timeout', text: call.timeoutText ?? TIMEOUT_TEXT });
    return failed({ kind: 'error', text: FAILURE_TEXT });
  }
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

function finish<T>(call: BackendCall<T>, envelope: JsonObject, answer: Response): T {
  const result = call.read(envelope, answer);
  const { successToast } = call;
  if (typeof successToast === 'string') customSnackBar(successToast);
  else if (successToast) customSnackBar(successToast(envelope, answer.status));
  return result;
}

function failureOf<T>(call: BackendCall<T>, status: number, envelope: JsonObject): Failure {
  const { refusalText, refusalCode, answerText, failureText = FAILURE_TEXT } = call;
  if (!saysRefusal(status, envelope)) {
    const text = answerText?.(envelope, status) ?? failureText;
    return { kind: 'answered', text, status, envelope };
  }
  const said = isJsonObject(envelope.data) ? envelope.data.code : undefined;
  const code = typeof said === 'number' ? said : refusalCode;
  return {
    kind: 'refused',
    text: dataMessage(envelope) ?? refusalText?.(code) ?? failureText,
    code,
    status,
    envelope,
  };
}
