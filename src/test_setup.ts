import 'fake-indexeddb/auto';
import { afterEach } from 'vitest';
import { forgetRecordedCalls } from '@/platform/recorder';

// happy-dom never rests.
globalThis.requestIdleCallback ??= () => 0;
globalThis.cancelIdleCallback ??= () => undefined;

afterEach(forgetRecordedCalls);
