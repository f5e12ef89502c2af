import { createContext, use, useLayoutEffect, useRef, type ReactNode } from 'react';
import { globalLoaderShown } from '@/core/state/loader';
import type { AppNavigator } from './navigator';
import type { PageValue } from './page_value';

export type Transition = 'standard' | 'slide' | 'none';

/** What a route shows: a page that covers the screen, or a sheet or dialog above one. */
export type RouteView = PageValue | ((context: PageContext) => ReactNode);

/** `covered`: closed, but still visible until the page above has slid in. */
type Phase = 'entering' | 'shown' | 'covered' | 'leaving';

let routes = 0;

/**
 * The place that code is called from: one page, sheet or dialog of the navigator. Code closes what
 * it opened through this handle, never whatever happens to lie on top.
 */
export class PageContext {
  readonly id = (routes += 1);
  phase: Phase = 'entering';
  /** Whether it has finished sliding in. */
  arrived = false;
  /** Resolves then, or when it closes before. */
  readonly arrival: Promise<void>;
  readonly closed: Promise<unknown>;
  private rest!: () => void;
  private settle!: (result: unknown) => void;
  private backHandlers: (() => void)[] = [];

  constructor(
    readonly navigator: AppNavigator,
    readonly view: RouteView,
    readonly name: string,
    readonly transition: Transition,
    /** Decides what back does, before the page's own handlers. */
    private readonly ruleForBack?: (route: PageContext) => void,
  ) {
    this.arrival = new Promise((resolve) => (this.rest = resolve));
    this.closed = new Promise((resolve) => (this.settle = resolve));
  }

  get isPage(): boolean {
    return typeof this.view !== 'function';
  }

  /** Whether the page, sheet or dialog is still open. Check this after waiting for something. */
  get mounted(): boolean {
    return this.phase === 'entering' || this.phase === 'shown';
  }

  /** Whether this is the same page, opened with the same arguments. */
  shows(page: PageValue): boolean {
    return typeof this.view !== 'function' && this.view.equals(page);
  }

  /** Resolves once nothing lies above this page, or the page has closed. */
  async onTop(): Promise<void> {
    const { navigator } = this;
    while (this.mounted && navigator.current !== this) await navigator.current.closed;
  }

  /** Closes this very page, sheet or dialog, if it is still open. */
  close(result?: unknown): void {
    this.navigator.close(this, result);
  }

  /** Runs `handler` in place of closing the page on back, until the returned function is called. */
  onBack(handler: () => void): () => void {
    this.backHandlers.push(handler);
    return () => {
      this.backHandlers = this.backHandlers.filter((other) => other !== handler);
    };
  }

  back(): void {
    if (globalLoaderShown()) return;
    const handler = this.ruleForBack ?? this.backHandlers.at(-1);
    if (handler) handler(this);
    else this.close();
  }

  /** Only the navigator calls this and `leave`. All other code calls `close`. */
  arrive(): void {
    this.arrived = true;
    if (this.phase === 'entering') this.phase = 'shown';
    this.rest();
  }

  leave(phase: 'covered' | 'leaving', result?: unknown): void {
    this.phase = phase;
    this.rest();
    this.settle(result);
  }
}

export const PageContextProvider = createContext<PageContext | null>(null);

export function usePageContext(): PageContext {
  const context = use(PageContextProvider);
  if (!context) throw new Error('This component must stand on a page');
  return context;
}

/**
 * While there is a `handler`, the system's back gesture runs it instead of closing the page, from
 * the page's first frame on.
 */
export function useBackHandler(handler: (() => void) | undefined): void {
  const context = usePageContext();
  const latest = useRef(handler);
  const isSet = handler !== undefined;
  useLayoutEffect(() => {
    latest.current = handler;
  });
  useLayoutEffect(
    () => (isSet ? context.onBack(() => latest.current?.()) : undefined),
    [context, isSet],
  );
}
