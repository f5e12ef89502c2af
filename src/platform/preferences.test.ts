import { IDBFactory } from 'fake-indexeddb';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

const lost = new DOMException('The file is gone', 'NotReadableError');
const full = new DOMException('The phone is full', 'QuotaExceededError');
const broken = new DOMException('No way in', 'UnknownError');

beforeEach(() => vi.stubGlobal('indexedDB', new IDBFactory()));
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** The preferences as the next start of the app finds them. */
async function open() {
  vi.resetModules();
  return (await import('./preferences')).Preferences.open();
}

test('preferences are still there after a restart, and cleared ones are not', async () => {
  const first = await open();
  first.set('trail', 'one');
  first.set('guest', true);
  first.clear();
  first.set('trail', 'two');
  first.set('searches', ['saree', 'kurta']);
  first.remove('guest');
  await first.flush();
  const sizes = ['S'];
  first.set('sizes', sizes);
  await first.flush();
  sizes.push('M');
  first.set('sizes', sizes);
  await first.flush();

  const next = await open();
  expect(next.keys.toSorted()).toEqual(['searches', 'sizes', 'trail']);
  expect(next.getString('trail')).toBe('two');
  expect(next.getStringList('searches')).toEqual(['saree', 'kurta']);
  expect(next.getStringList('sizes')).toEqual(['S', 'M']);
});

test('a value that the web view has lost is deleted, and the others are still there', async () => {
  const first = await open();
  for (const key of ['trail', 'page', 'user']) first.set(key, key);
  await first.flush();

  const { get } = IDBObjectStore.prototype;
  const readAll = vi.spyOn(IDBObjectStore.prototype, 'getAll').mockImplementation(() => {
    throw lost;
  });
  vi.spyOn(IDBObjectStore.prototype, 'get').mockImplementation(function read(this, key) {
    if (key === 'page') throw lost;
    return get.call(this, key);
  });
  expect((await open()).keys).toEqual(['trail', 'user']);
  readAll.mockRestore();
  expect((await open()).keys).toEqual(['trail', 'user']);
});

test('if the web view can never open its databases again, the app gets new ones', async () => {
  const place = { indexedDB: new IDBFactory() };
  vi.stubGlobal('navigator', { storageBuckets: { open: async () => place } });
  const refuse = () => {
    const request = { error: broken, onerror: () => undefined };
    queueMicrotask(() => request.onerror());
    return request;
  };
  for (const trail of [undefined, 'new']) {
    vi.stubGlobal('indexedDB', { open: refuse });
    const preferences = await open();
    expect(preferences.getString('trail')).toBe(trail);
    preferences.set('trail', 'new');
    await preferences.flush();
  }
});

test('the app starts without a database that never answers', async () => {
  vi.stubGlobal('indexedDB', { open: () => ({}) });
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const opening = open();
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  vi.runAllTimers();
  const preferences = await opening;
  preferences.set('trail', 'one');
  expect(preferences.getString('trail')).toBe('one');
});

test('on a full phone all else is stored, what a shopper leaves goes, and the rest is tried again', async () => {
  const preferences = await open();
  preferences.set('user', 'Asha');
  await preferences.flush();

  const { put } = IDBObjectStore.prototype;
  const writing = vi
    .spyOn(IDBObjectStore.prototype, 'put')
    .mockImplementation(function write(this, value, key) {
      if (value === 'large') throw full;
      return put.call(this, value, key);
    });
  preferences.remove('user');
  preferences.set('page', 'large');
  preferences.set('trail', 'one');
  await preferences.flush();
  expect((await open()).keys).toEqual(['trail']);

  writing.mockRestore();
  document.dispatchEvent(new Event('visibilitychange'));
  await preferences.flush();
  expect((await open()).keys).toEqual(['page', 'trail']);
});
