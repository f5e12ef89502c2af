import { beforeEach, describe, expect, it, vi } from 'vitest';
import { loadingView, popOutloadingView } from '@/core/state/loader';
import { AppNavigator } from './navigator';
import { page } from './page_value';

const kind = (name: string) => page<{ url?: string }>(name, async () => ({ default: () => null }));
const Home = kind('Home');
const List = kind('List');
const Product = kind('Product');

let navigator: AppNavigator;
const open = () => navigator.routes.filter((route) => route.mounted).map((route) => route.name);
const settle = () => {
  for (const route of navigator.routes) navigator.settled(route);
};

beforeEach(() => {
  navigator = new AppNavigator(Home(), () => Home());
});

describe('AppNavigator', () => {
  it("gives a page's result to the code that opened the page", async () => {
    const result = navigator.push(Product());
    expect(open()).toEqual(['/Home', '/Product']);
    navigator.current.close('bought');
    await expect(result).resolves.toBe('bought');
    expect(open()).toEqual(['/Home']);
  });

  it('closes the page that was meant, even if another lies on top', () => {
    void navigator.push(List());
    const list = navigator.current;
    void navigator.push(Product());
    list.close();
    list.close();
    expect(open()).toEqual(['/Home', '/Product']);
  });

  it('closes all pages but the first when a page is opened above the first', () => {
    void navigator.push(List());
    void navigator.push(Product());
    void navigator.pushUntilFirst(List());
    expect(open()).toEqual(['/Home', '/List']);
    // Covered pages stay visible until the new page has slid in.
    expect(navigator.routes).toHaveLength(4);
    settle();
    expect(navigator.routes).toHaveLength(2);
  });

  it('keeps nothing below a new home, however it is opened', async () => {
    const sheet = navigator.showPopup(() => null, 'sheet');
    for (const openHome of [
      () => navigator.replace(Home()),
      () => navigator.pushUntilFirst(Home()),
    ]) {
      const before = navigator.current;
      void navigator.push(List());
      void navigator.push(Product());
      void openHome();
      settle();
      expect(navigator.routes.map(({ name }) => name)).toEqual(['/Home']);
      expect(before.mounted).toBe(false);
    }
    await sheet.closed;
  });

  it('returns to the open home, and opens a new one only if none is open', async () => {
    const home = navigator.current;
    const sheet = navigator.showPopup(() => null, 'sheet');
    const list = navigator.push(List());
    void navigator.push(Product());
    settle();
    navigator.returnHome();
    // The page on top slides away above home, with nothing in between.
    expect(navigator.routes.map(({ phase }) => phase)).toEqual(['shown', 'leaving']);
    expect(navigator.current).toBe(home);
    await Promise.all([sheet.closed, list]);

    void navigator.replace(Product());
    navigator.returnHome();
    expect(open()).toEqual(['/Home']);
    expect(home.mounted).toBe(false);
  });

  it.each(['standard', 'none'] as const)(
    'removes a page that is replaced while it slides in (%s)',
    (transition) => {
      void navigator.push(List());
      void navigator.replace(Product());
      void navigator.replace(List(), undefined, { transition });
      navigator.settled(navigator.current);
      expect(navigator.routes.map(({ name }) => name)).toEqual(['/Home', '/List']);
    },
  );

  it('shows the page below at once when back closes a page that was sliding in over another', () => {
    void navigator.push(List());
    settle();
    void navigator.replace(Product());
    expect(navigator.routes).toHaveLength(3);
    navigator.back();
    expect(navigator.routes.map(({ phase }) => phase)).toEqual(['shown', 'leaving']);
  });

  it('opens a page once, even if it is opened again while it slides in', async () => {
    const sale = () => Product({ url: '/sale' });
    void navigator.push(sale());
    await expect(navigator.push(sale())).resolves.toBeUndefined();
    expect(open()).toEqual(['/Home', '/Product']);
    void navigator.push(Product({ url: '/new' }));
    settle();
    void navigator.push(Product({ url: '/new' }));
    expect(open()).toHaveLength(4);
  });

  it('opens home when the last page would close', () => {
    void navigator.replace(Product());
    expect(open()).toEqual(['/Product']);
    navigator.back();
    expect(open()).toEqual(['/Home']);
  });

  it('closes sheets and dialogs with the page that they belong to', async () => {
    void navigator.push(List());
    const list = navigator.current;
    const sheet = navigator.showPopup(() => null, 'sheet');
    void navigator.push(Product());
    void navigator.replace(Product(), list);
    await sheet.closed;
    expect(open()).toEqual(['/Home', '/Product', '/Product']);
  });

  it('lets the page on top decide what back does', () => {
    void navigator.push(List());
    const decide = vi.fn();
    const forget = navigator.current.onBack(decide);
    navigator.back();
    expect(decide).toHaveBeenCalledOnce();
    expect(open()).toEqual(['/Home', '/List']);
    forget();
    navigator.back();
    expect(open()).toEqual(['/Home']);

    const rule = vi.fn();
    void navigator.push(List(), { onBack: rule });
    navigator.current.onBack(decide);
    navigator.back();
    expect(rule).toHaveBeenCalledWith(navigator.current);
    expect(decide).toHaveBeenCalledOnce();
  });

  it('ignores back while the busy overlay is shown', () => {
    void navigator.push(List());
    loadingView();
    navigator.back();
    expect(open()).toEqual(['/Home', '/List']);
    popOutloadingView();
    navigator.back();
    expect(open()).toEqual(['/Home']);
  });

  it('closes every open page when the app is rebuilt', async () => {
    const result = navigator.push(List());
    const list = navigator.current;
    navigator.dispose();
    await expect(result).resolves.toBeUndefined();
    expect(list.mounted).toBe(false);
    expect(() => void navigator.replace(Product(), list)).not.toThrow();
  });
});
