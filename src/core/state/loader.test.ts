import { expect, test } from 'vitest';
import { busyOverlay, whileBusy } from './loader';

test('the screen stays covered until all work has ended, within other work or beside it', async () => {
  let end = () => {};
  const beside = new Promise<void>((resolve) => (end = resolve));
  await whileBusy(async () => {
    await whileBusy(async () => {});
    expect(busyOverlay.value).toBe(true);
    void whileBusy(() => beside);
  });
  expect(busyOverlay.value).toBe(true);
  end();
  await expect.poll(() => busyOverlay.value).toBe(false);
});
