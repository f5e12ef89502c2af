import type { Session } from './session';
import type { World } from './world';

/** Every code is this one. The app sends it as a number, which has no zero in front. */
export const ONE_TIME_CODE = '012345';

const keyOf = (intent: string, email: string) => `${intent} ${email}`;

export function sendCode(world: World, { codes }: Session, intent: string, email: string): void {
  codes.set(keyOf(intent, email), { verified: false });
  const purpose = intent.replaceAll('_', ' ');
  world.mail({ to: email, subject: `Your code: ${purpose}`, code: ONE_TIME_CODE });
}

export function verifyCode(
  { codes }: Session,
  intent: string,
  email: string,
  given: unknown,
): boolean {
  const sent = codes.get(keyOf(intent, email));
  if (!sent || Number(given) !== Number(ONE_TIME_CODE)) return false;
  sent.verified = true;
  return true;
}

export const isVerified = ({ codes }: Session, intent: string, email: string): boolean =>
  codes.get(keyOf(intent, email))?.verified ?? false;

export function forgetCode({ codes }: Session, intent: string, email: string): void {
  codes.delete(keyOf(intent, email));
}
