import { beforeEach, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { EnviromentService } from '@/shop/config/enviroment_service';
import { shopperForgotten } from '@/shop/account/forget_shopper';
import { forgetDoubts } from '@/shop/backend/owner';
import { globalSessionOpen } from '@/shop/account/session';
import { prefs } from '@/core/state/preferences';
import { localTimeText } from '@/core/utils/local_time';
import { toastOnScreen } from '@/core/popups/toast';
import { connection } from '@/platform/connection';

/**
 * Prepares tests of backend calls: a started app that is online and has a header token, and a
 * `fetch` whose answers the test sets.
 */
export function testBackend() {
  const sent = vi.fn<typeof fetch>();

  beforeEach(async () => {
    await setupLocator();
    // The database answers in its own time, which tests with a stopped clock don't wait for.
    vi.spyOn(prefs(), 'flush').mockResolvedValue();
    EnviromentService.production();
    globalSessionOpen.value = true;
    prefs().clear();
    prefs().set('r4token', 'token');
    prefs().set('r4tokenTime', localTimeText());
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
    vi.stubGlobal('fetch', sent);
    vi.spyOn(connection, 'current').mockResolvedValue('wifi');
    toastOnScreen.value = undefined;
    forgetDoubts();
    shopperForgotten.notifyListeners();
    sent.mockReset();
    return () => {
      vi.useRealTimers();
      vi.unstubAllGlobals();
    };
  });

  return {
    sent,
    answer(status: number, body: unknown): void {
      const text = typeof body === 'string' ? body : JSON.stringify(body);
      sent.mockImplementation(async () => new Response(text, { status }));
    },
    async toast(): Promise<string | undefined> {
      await vi.advanceTimersByTimeAsync(150);
      return toastOnScreen.value?.message;
    },
  };
}
