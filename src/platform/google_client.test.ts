/*
 * Runs signIn against a mocked plugin: a confirmed account, a cancelled choice, a missing id
 * token, a plugin failure and an expired signal. Each queued login answer serves one call, so it
 * is set just before its signIn.
 */
import { expect, test, vi } from 'vitest';
import { signIn } from './google_client';

/**
 * Hoisted because vi.mock moves above the imports and its factory needs this object. The logout
 * mock must return a promise, since signIn's code chains a catch to it.
 */
const SocialLogin = vi.hoisted(() => ({
  initialize: vi.fn(),
  login: vi.fn(),
  logout: vi.fn(async () => undefined),
}));
vi.mock('@capgo/capacitor-social-login', () => ({ SocialLogin }));

const never = new AbortController().signal;

test('signing in with Google gives an account that Google confirms, nothing if the shopper leaves, or else an error', async () => {
  const profile = { id: '1077', email: 'asha@shop.in', name: 'Asha' };
  // Google often gives no access token, and the shop needs none.
  const result = { responseType: 'online', accessToken: null, idToken: 'a.b.c', profile };
  SocialLogin.login.mockResolvedValueOnce({ provider: 'google', result });
  const account = { id: '1077', email: 'asha@shop.in', displayName: 'Asha', idToken: 'a.b.c' };
  expect(await signIn(never)).toEqual(account);
  expect(SocialLogin.logout).toHaveBeenCalledOnce();

  // The code alone marks a cancellation; the message isn't compared.
  const closed = Object.assign(new Error('Cancelled by user'), { code: 'USER_CANCELLED' });
  SocialLogin.login.mockRejectedValueOnce(closed);
  expect(await signIn(never)).toBeUndefined();

  const unproved = { provider: 'google', result: { ...result, idToken: undefined } };
  SocialLogin.login.mockResolvedValueOnce(unproved);
  await expect(signIn(never)).rejects.toThrow('not confirmed');
  SocialLogin.login.mockRejectedValueOnce(new Error('Google Sign-In failed: no credentials'));
  await expect(signIn(never)).rejects.toThrow('no credentials');

  // This login never settles, so only the 10 ms timeout can end the race.
  SocialLogin.login.mockReturnValueOnce(new Promise(() => undefined));
  await expect(signIn(AbortSignal.timeout(10))).rejects.toThrow(/time/i);
});
