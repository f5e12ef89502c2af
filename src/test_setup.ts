import 'fake-indexeddb/auto';
import { afterEach } from 'vitest';
import { forgetRecordedCalls } from '@/platform/recorder';

afterEach(forgetRecordedCalls);
