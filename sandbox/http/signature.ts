/*
 * Computes a request's signature and checks the one it came with. Three digests are chained, each
 * passing its hex text to the next: the timestamp goes into the first, the device id into the
 * second.
 */
import { createHash, createHmac, timingSafeEqual } from 'node:crypto';
import type { Env } from './request';

/** The signature that the app must send with every request, in the header X-HM. */
export function signatureOf(env: Env, timestamp: string, deviceId: string): string {
  const key = env.VITE_SIGNATURE_KEY ?? '';
  const salted = `${key}${env.VITE_SIGNATURE_SEPARATOR ?? ''}${env.VITE_SIGNATURE_SALT ?? ''}`;
  const inner = createHmac('sha512', salted).update(timestamp).digest('hex');
  const middle = createHash('md5')
    .update(`${env.VITE_SIGNATURE_PREFIX ?? ''}${inner}${deviceId}`)
    .digest('hex');
  return createHmac('sha384', key).update(middle).digest('hex');
}

export function isSigned(env: Env, header: (name: string) => string): boolean {
  const given = Buffer.from(header('x-hm'));
  const wanted = Buffer.from(signatureOf(env, header('x-ts'), header('x-device-id')));
  // The lengths are compared first because timingSafeEqual throws on buffers of unequal length.
  return given.length === wanted.length && timingSafeEqual(given, wanted);
}
