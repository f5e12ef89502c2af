import type { ReactNode } from 'react';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { PageContext, type RouteView, type Transition } from './page_context';
import type { PageValue } from './page_value';

export interface PushOptions {
  name?: string;
  transition?: Transition;
}

export type NavigatorObserver = (event: 'push' | 'replace' | 'pop', route: PageContext) => void;

/**
 * The stack of open pages, with the sheets and dialogs between them. Covered pages stay mounted.
 */
export class AppNavigator extends ChangeNotifier {
  private stack: PageContext[] = [];

  constructor(
    first: PageValue,
    /** Opens when the last page would close, so that the app is never blank. */
    private readonly home: () => PageValue,
    private readonly observers: NavigatorObserver[] = [],
  ) {
    super();
    this.add(first, { transition: 'none' });
  }

  /** From the first page to the top, those on their way out included. */
  get routes(): readonly PageContext[] {
    return this.stack;
  }

  private get open(): PageContext[] {
    return this.stack.filter((route) => route.mounted);
  }

  /** The top-most page, sheet or dialog. */
  get current(): PageContext {
    return this.open.at(-1)!;
  }

  get currentPage(): PageContext {
    return this.open.findLast((route) => route.isPage)!;
  }

  push(page: PageValue, options?: PushOptions): Promise<unknown> {
    return this.add(page, options).closed;
  }

  /** Puts the page where `route` stands, or where the top-most page stands. */
  replace(page: PageValue, route?: PageContext, options?: PushOptions): Promise<unknown> {
    const place = route?.mounted && route.isPage ? route : this.currentPage;
    const above = this.stack.indexOf(place) + 1;
    const next = this.insert(page, above, options);
    this.retire([place, ...this.popupsAbove(above + 1)], next);
    this.changed('replace', next);
    return next.closed;
  }

  /** Opens the page above the navigator's first one; everything between them closes. */
  pushUntilFirst(page: PageValue, options?: PushOptions): Promise<unknown> {
    const between = this.open.slice(1);
    const next = this.insert(page, this.stack.length, options);
    this.retire(between, next);
    this.changed('push', next);
    return next.closed;
  }

  /** Shows a sheet or dialog above everything that is open now. */
  showPopup(view: (context: PageContext) => ReactNode, name = 'popup'): PageContext {
    return this.add(view, { name });
  }

  close(route: PageContext, result?: unknown): void {
    if (!route.mounted) return;
    const last = route.isPage && this.open.filter((other) => other.isPage).length === 1;
    if (last) {
      void this.replace(this.home(), route);
      return;
    }
    const index = this.stack.indexOf(route);
    const popups = route.isPage ? this.popupsAbove(index + 1) : [];
    for (const popup of popups) popup.leave();
    route.leave(result);
    this.changed('pop', route);
  }

  back(): void {
    this.current.back();
  }

  /** The view reports that a route has slid in, or out. */
  settled(route: PageContext): void {
    if (route.phase === 'shown') return;
    if (route.phase === 'entering') route.phase = 'shown';
    else this.drop((other) => other === route);
    this.drop((other) => other.coveredBy === route);
    this.notifyListeners();
  }

  override dispose(): void {
    for (const route of this.open) route.leave();
    super.dispose();
  }

  private add(view: RouteView, options?: PushOptions): PageContext {
    const route = this.insert(view, this.stack.length, options);
    this.changed('push', route);
    return route;
  }

  private insert(view: RouteView, index: number, options: PushOptions = {}): PageContext {
    const { name = typeof view === 'function' ? 'popup' : `/${view.kind.name}` } = options;
    const route = new PageContext(this, view, name, options.transition ?? 'standard');
    if (route.transition === 'none') route.phase = 'shown';
    this.stack = this.stack.toSpliced(index, 0, route);
    return route;
  }

  /** Sheets and dialogs belong to the page below them. */
  private popupsAbove(index: number): PageContext[] {
    const next = this.stack.findIndex((route, at) => at >= index && route.isPage);
    return this.stack.slice(index, next < 0 ? undefined : next).filter((route) => route.mounted);
  }

  /** These are over at once, but stay to be seen until the page above them has slid in. */
  private retire(routes: PageContext[], cover: PageContext): void {
    for (const route of routes) route.leave(undefined, cover);
    if (cover.phase === 'shown') this.drop((route) => routes.includes(route));
  }

  private drop(test: (route: PageContext) => boolean): void {
    this.stack = this.stack.filter((route) => !test(route));
  }

  private changed(event: 'push' | 'replace' | 'pop', route: PageContext): void {
    this.notifyListeners();
    for (const observer of this.observers) observer(event, route);
  }
}
