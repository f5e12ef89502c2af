import { Capacitor } from '@capacitor/core';
import { del, get, set } from 'idb-keyval';
import { createStore } from './database';

/**
 * The protected store for what must never lie in the plain preferences. On the phone the entries
 * are encrypted with a key of the system's key store. A browser has no key store: there they are
 * encrypted with a key that no script can read out.
 */
export interface CredentialStore {
  read(name: string): Promise<string | undefined>;
  write(name: string, value: string): Promise<void>;
  remove(name: string): Promise<void>;
}

const onPhone: CredentialStore = {
  async read(name) {
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    const value = await SecureStorage.get(name, false);
    return typeof value === 'string' ? value : undefined;
  },
  async write(name, value) {
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    await SecureStorage.set(name, value, false);
  },
  async remove(name) {
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    await SecureStorage.remove(name);
  },
};

const KEY = 'key';
const algorithm = 'AES-GCM';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const store = createStore('vemra-credentials', 'values');

async function sealingKey(): Promise<CryptoKey> {
  const known = await get<CryptoKey>(KEY, store);
  if (known) return known;
  const created = await crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await set(KEY, created, store);
  return created;
}

const inBrowser: CredentialStore = {
  async read(name) {
    const sealed = await get<Sealed>(`entry ${name}`, store);
    if (!sealed) return undefined;
    const key = await sealingKey();
    const data = await crypto.subtle.decrypt({ name: algorithm, iv: sealed.iv }, key, sealed.data);
    return new TextDecoder().decode(data);
  },
  async write(name, value) {
    const key = await sealingKey();
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: algorithm, iv },
      key,
      new TextEncoder().encode(value),
    );
    await set(`entry ${name}`, { iv, data } satisfies Sealed, store);
  },
  remove: (name) => del(`entry ${name}`, store),
};

export const credentialStore: CredentialStore = Capacitor.isNativePlatform() ? onPhone : inBrowser;
