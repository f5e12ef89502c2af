/*
 * Builds a pair of routes that mail a one-time code and check the one typed in. The calling
 * service supplies its answer envelope, its paths and, if it likes, a further check before
 * sending; the code itself is kept by way of the session between the two requests.
 */
import type { Envelope } from '../http/envelope';
import { emailOf, textOf, type ShopRequest } from '../http/request';
import { post, type Route } from '../http/router';
import { sendCode, verifyCode } from '../state/one_time_codes';

export const NO_EMAIL = 'Please enter a valid e-mail address.';

interface Paths {
  send: string;
  verify: string;
}

/** Two services send one-time codes, each under paths of its own. */
export const codeRoutes = (
  { success, invalid, failure }: Envelope,
  { send, verify }: Paths,
  problemWith: (request: ShopRequest) => string | undefined = () => undefined,
): Route[] => [
  post(send, (request) => {
    const { session, world, body } = request;
    const email = emailOf(body);
    // The caller's check runs only once the address has proved valid, so it may rely on one.
    const problem = email ? problemWith(request) : NO_EMAIL;
    if (problem) return invalid(problem);
    sendCode(world, session, textOf(body, 'intent'), email);
    return success({ message: `We have sent a code to ${email}` });
  }),
  post(verify, ({ session, body }) => {
    // The intent and the address are handed over again with the code, so the app has to repeat
    // both when verifying.
    const right = verifyCode(session, textOf(body, 'intent'), emailOf(body), body.otp);
    return right
      ? success({ message: 'Verified' })
      : failure(400, 'That code is not right. Please check it and try again.');
  }),
];
