import type { ReactNode } from 'react';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { PageContext, type RouteView, type Transition } from './page_context';
import type { PageKind, PageValue } from './page_value';

export interface PushOptions {
  name?: string;
  transition?: Transition;
  /** Opens the page even while the very same one is still on its way in. */
  again?: boolean;
  /** Decides what the system's back does on this page, before the page's own handlers. */
  onBack?: (route: PageContext) => void;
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

  /** The page, sheet or dialog on top. */
  get current(): PageContext {
    return this.open.at(-1)!;
  }

  get currentPage(): PageContext {
    return this.open.findLast((route) => route.isPage)!;
  }

  /**
   * Opens a page, and resolves with its result when it closes. If the same page is still sliding
   * in, nothing opens: the shopper has tapped twice.
   */
  push<R>(page: PageValue<R>, options: PushOptions = {}): Promise<R | undefined> {
    const { current } = this;
    const isEcho = current?.phase === 'entering' && current.shows(page);
    if (isEcho && !options.again) return Promise.resolve(undefined);
    return this.add(page, options).closed as Promise<R | undefined>;
  }

  /** Opens the page in place of `route`, or of the page on top. */
  replace(page: PageValue, route?: PageContext, options?: PushOptions): Promise<unknown> {
    const place = route?.mounted && route.isPage ? route : this.currentPage;
    // The app has been rebuilt since, and this navigator is no longer on screen.
    if (!place) return this.push(page, options);
    const next = this.insert(page, this.endOf(place), options);
    this.cover([place, ...this.popupsOf(place)]);
    // Back on home leaves the app, so pages below home would only pile up with every visit.
    if (this.isHome(page)) this.cover(this.open.slice(0, this.open.indexOf(next)));
    this.changed('replace', next);
    return next.closed;
  }

  /** Opens the page above the navigator's first one; everything between them closes. */
  pushUntilFirst(page: PageValue): Promise<unknown> {
    const { open } = this;
    const next = this.insert(page, this.stack.length);
    this.cover(this.isHome(page) ? open : open.slice(1));
    this.changed('push', next);
    return next.closed;
  }

  /**
   * Closes everything above the open home, which stays as it was left. If none is open, opens
   * `another`.
   */
  returnHome(another = this.home()): void {
    this.returnTo(another);
  }

  /**
   * Closes everything above the last open page of the same kind as `another`. If there is none,
   * opens `another`.
   */
  returnTo(another: PageValue): void {
    const { open, currentPage } = this;
    const place = open.findLastIndex(({ view }) => isPageOf(view, another.kind));
    if (place < 0) {
      this.reveal(another);
      return;
    }
    const above = open.slice(place + 1);
    if (above.length === 0) return;
    const top = above.indexOf(currentPage);
    for (const [at, route] of above.entries()) route.leave(at < top ? 'covered' : 'leaving');
    this.changed('pop', currentPage);
  }

  /** Shows a sheet or dialog above everything that is open now. */
  showPopup(view: (context: PageContext) => ReactNode, name = 'popup'): PageContext {
    return this.add(view, { name });
  }

  close(route: PageContext, result?: unknown): void {
    if (!route.mounted) return;
    const last = route.isPage && this.open.filter((other) => other.isPage).length === 1;
    if (last) {
      this.reveal(this.home(), result);
      return;
    }
    for (const popup of this.popupsOf(route)) popup.leave('leaving');
    route.leave('leaving', result);
    this.changed('pop', route);
  }

  back(): void {
    this.current.back();
  }

  /** The view reports that a route has come to rest, or is out of sight. */
  settled(route: PageContext): void {
    if (route.phase === 'leaving') this.stack = this.stack.filter((other) => other !== route);
    else if (route.arrived) return;
    else route.arrive();
    this.dropUnseen();
    this.notifyListeners();
  }

  override dispose(): void {
    for (const route of this.open) route.leave('leaving');
    super.dispose();
  }

  /** Opens a page that wasn't there below the page on top, which slides away. */
  private reveal(page: PageValue, result?: unknown): void {
    const { currentPage: top } = this;
    const next = this.insert(page, this.stack.indexOf(top));
    if (this.isHome(page)) this.cover(this.open.slice(0, this.open.indexOf(next)));
    for (const popup of this.popupsOf(top)) popup.leave('leaving');
    top.leave('leaving', result);
    this.changed('replace', next);
  }

  private isHome(view: RouteView): boolean {
    return isPageOf(view, this.home().kind);
  }

  private add(view: RouteView, options?: PushOptions): PageContext {
    const route = this.insert(view, this.stack.length, options);
    this.changed('push', route);
    return route;
  }

  private insert(view: RouteView, index: number, options: PushOptions = {}): PageContext {
    const { name = typeof view === 'function' ? 'popup' : `/${view.kind.name}` } = options;
    const { transition = 'standard', onBack } = options;
    const route = new PageContext(this, view, name, transition, onBack);
    const isBelowAnother = index < this.stack.length;
    if (route.transition === 'none' || isBelowAnother) route.arrive();
    this.stack = this.stack.toSpliced(index, 0, route);
    return route;
  }

  /**
   * The place in the stack of the next open page. The sheets and dialogs before it belong to
   * `page`.
   */
  private endOf(page: PageContext): number {
    const from = this.stack.indexOf(page) + 1;
    const next = this.stack.findIndex((route, at) => at >= from && route.isPage && route.mounted);
    return next < 0 ? this.stack.length : next;
  }

  private popupsOf(route: PageContext): PageContext[] {
    if (!route.isPage) return [];
    const above = this.stack.slice(this.stack.indexOf(route) + 1, this.endOf(route));
    return above.filter((other) => other.mounted);
  }

  /** Closes these routes at once, but keeps them visible until the page above them has slid in. */
  private cover(routes: PageContext[]): void {
    for (const route of routes) route.leave('covered');
  }

  /** Removes closed routes once a page covers them, or once no page is coming to cover them. */
  private dropUnseen(): void {
    const lid = this.stack.findLastIndex((route) => route.isPage && route.phase === 'shown');
    const cover = this.stack.findLastIndex((route) => route.isPage && route.phase === 'entering');
    this.stack = this.stack.filter(
      ({ mounted, phase }, at) => mounted || (at > lid && (phase === 'leaving' || at < cover)),
    );
  }

  private changed(event: 'push' | 'replace' | 'pop', route: PageContext): void {
    this.dropUnseen();
    this.notifyListeners();
    for (const observer of this.observers) observer(event, route);
  }
}

const isPageOf = (view: RouteView, kind: PageKind): boolean =>
  typeof view !== 'function' && view.kind === kind;
