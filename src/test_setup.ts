import 'fake-indexeddb/auto';
import { createHash, createHmac } from 'node:crypto';
import { afterEach, vi } from 'vitest';
import { forgetRecordedCalls } from '@/platform/services/recorder';

afterEach(forgetRecordedCalls);

// A busy machine takes its time to load the code that a test waits for.
const { waitFor } = vi;
vi.waitFor = (check, options = 15_000) => waitFor(check, options);

// No browser, so no idle time: nothing is fetched ahead.
globalThis.requestIdleCallback ??= () => 0;

// Web Crypto answers in its own time, which tests with a stopped clock don't wait for.
vi.mock('@/platform/digests', () => ({
  hmac: async (hash: string, key: string, text: string) =>
    createHmac(hash.replace('-', ''), key).update(text).digest('hex'),
  sha512: async (text: string) => createHash('sha512').update(text).digest('hex'),
}));
