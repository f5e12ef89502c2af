import 'fake-indexeddb/auto';
import { afterEach } from 'vitest';
import { forgetRecordedCalls } from '@/platform/services/recorder';

afterEach(forgetRecordedCalls);
