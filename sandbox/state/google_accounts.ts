import { createHash } from 'node:crypto';

export interface GoogleAccount {
  id: string;
  email: string;
  displayName: string;
  idToken: string;
}

const account = (id: string, email: string, displayName: string): GoogleAccount => ({
  id,
  email,
  displayName,
  idToken: createHash('sha256').update(`google ${email}`).digest('hex'),
});

/** One has an account at the shop, the other has none yet. */
export const googleAccounts: readonly GoogleAccount[] = [
  account('108204268033311374519', 'asha@vemrastyle.example', 'Asha Raman'),
  account('113774519010820426803', 'noor@vemrastyle.example', 'Noor Khanna'),
];

export const isConfirmed = (email: string, token: string): boolean =>
  googleAccounts.some((known) => known.email === email && known.idToken === token);
