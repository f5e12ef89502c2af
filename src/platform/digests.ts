import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

type Hash = 'SHA-384' | 'SHA-512';

/**
 * The browser works out digests beside the page, but only on the phone itself, on localhost and over
 * HTTPS. Elsewhere a library does it.
 */
const { subtle } = crypto as { subtle?: SubtleCrypto };
const library = () => import('./digests_in_script');

/** The signature of a text with a key, in hexadecimal digits. */
export async function hmac(hash: Hash, key: string, text: string): Promise<string> {
  const [keyBytes, bytes] = [utf8ToBytes(key), utf8ToBytes(text)];
  if (!subtle) return bytesToHex((await library()).hmac(hash, keyBytes, bytes));
  const algorithm = { name: 'HMAC', hash };
  const signer = await subtle.importKey('raw', keyBytes, algorithm, false, ['sign']);
  return bytesToHex(new Uint8Array(await subtle.sign(algorithm, signer, bytes)));
}

/** The SHA-512 digest of a text, in hexadecimal digits. */
export async function sha512(text: string): Promise<string> {
  const bytes = utf8ToBytes(text);
  if (!subtle) return bytesToHex((await library()).digest('SHA-512', bytes));
  return bytesToHex(new Uint8Array(await subtle.digest('SHA-512', bytes)));
}
