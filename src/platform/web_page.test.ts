import { expect, test, vi } from 'vitest';
import { openWebPage } from './web_page';

/**
 * Hoisted because `vi.mock` runs before the imports, and web_page.ts registers its plugin while it
 * loads.
 */
const phone = vi.hoisted(() => ({
  open: vi.fn(async (_request: object, _tell: (event: object | null) => void) => 'page 1'),
  place: vi.fn(),
  close: vi.fn(),
}));

vi.mock('@capacitor/core', () => ({
  Capacitor: { isNativePlatform: () => true },
  registerPlugin: () => phone,
}));

test('on a phone a web page fills the room that the app leaves for it, and reports what happens on it', async () => {
  vi.stubGlobal('devicePixelRatio', 2.5);
  const place = document.createElement('div');
  vi.spyOn(place, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 56.3, 360, 600));
  const listener = { started: vi.fn(), finished: vi.fn(), failed: vi.fn(), posted: vi.fn() };
  const request = { url: 'https://shop.example/pay', title: 'Payment', channel: 'Gateway' };

  const page = openWebPage(place, request, listener);
  const [asked, tell] = phone.open.mock.calls[0]!;
  expect(asked).toBe(request);
  for (const event of Object.keys(listener)) tell({ event, text: `${event} it` });
  tell(null);
  for (const [event, heard] of Object.entries(listener)) {
    expect(heard).toHaveBeenCalledExactlyOnceWith(`${event} it`);
  }

  page.show(true);
  // Edges are scaled by 2.5 and rounded before subtracting: top 56.3 gives 140.75, so 141; bottom
  // 656.3 gives 1640.75, so 1641; the height is 1641 - 141 = 1500.
  const room = { id: 'page 1', x: 0, y: 141, width: 900, height: 1500 };
  await vi.waitFor(() => expect(phone.place).toHaveBeenLastCalledWith({ ...room, visible: true }));
  page.show(false);
  await vi.waitFor(() => expect(phone.place).toHaveBeenLastCalledWith({ ...room, visible: false }));
  page.close();
  await vi.waitFor(() => expect(phone.close).toHaveBeenCalledExactlyOnceWith({ id: 'page 1' }));
  vi.unstubAllGlobals();
});
