/*
 * Computes digests and HMACs in script, returning raw bytes that digests.ts turns into hexadecimal
 * when crypto.subtle is missing.
 */
import { hmac as signed } from '@noble/hashes/hmac.js';
import { sha384, sha512 } from '@noble/hashes/sha2.js';

const hashes = { 'SHA-384': sha384, 'SHA-512': sha512 };

type Hash = keyof typeof hashes;

export const hmac = (hash: Hash, key: Uint8Array, bytes: Uint8Array): Uint8Array =>
  signed(hashes[hash], key, bytes);

export const digest = (hash: Hash, bytes: Uint8Array): Uint8Array => hashes[hash](bytes);
