import type { Session } from './session';

/** No mail leaves the sandbox, so every code is this one. */
export const ONE_TIME_CODE = 246_810;

const keyOf = (intent: string, email: string) => `${intent} ${email}`;

export function sendCode({ codes }: Session, intent: string, email: string): void {
  codes.set(keyOf(intent, email), { verified: false });
}

/** The app sends the code as a number; a text is taken as well. */
export function verifyCode(
  { codes }: Session,
  intent: string,
  email: string,
  given: unknown,
): boolean {
  const sent = codes.get(keyOf(intent, email));
  if (!sent || Number(given) !== ONE_TIME_CODE) return false;
  sent.verified = true;
  return true;
}

export const isVerified = ({ codes }: Session, intent: string, email: string): boolean =>
  codes.get(keyOf(intent, email))?.verified ?? false;
