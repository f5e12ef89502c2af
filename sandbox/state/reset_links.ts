import { randomUUID } from 'node:crypto';
import type { Shopper } from './shopper';
import type { World } from './world';

/** A link that was mailed too long ago; it stands in Asha's mail from the start. */
export const EXPIRED_KEY = 'expired';

export const resetLinkOf = ({ id }: Shopper, key: string): string =>
  `/reset-password?id=${id}&key=${key}`;

/** Only the latest link of a shopper is good, and only once. */
export function mailResetLink(world: World, shopper: Shopper): void {
  shopper.resetKey = randomUUID();
  const link = resetLinkOf(shopper, shopper.resetKey);
  world.mail({ to: shopper.email, subject: 'Set a new password', link });
}

export function resetPassword(
  { shoppers }: World,
  id: string,
  key: string,
  password: string,
): Shopper | undefined {
  const shopper = shoppers.find((known) => String(known.id) === id);
  if (!shopper?.resetKey || shopper.resetKey !== key) return undefined;
  shopper.resetKey = '';
  shopper.password = password;
  return shopper;
}
