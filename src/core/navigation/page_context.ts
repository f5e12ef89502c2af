import { createContext, use, useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import type { AppNavigator } from './navigator';
import type { PageValue } from './page_value';

export type Transition = 'standard' | 'slide' | 'none';

/** What a route shows: a page that covers the screen, or a sheet or dialog above one. */
export type RouteView = PageValue | ((context: PageContext) => ReactNode);

let routes = 0;

/**
 * The place that code is called from: one page, sheet or dialog of the navigator. Code closes what
 * it opened through this handle, never whatever happens to lie on top.
 */
export class PageContext {
  readonly id = (routes += 1);
  phase: 'entering' | 'shown' | 'leaving' = 'entering';
  /** The page that has taken this one's place and still has to slide over it. */
  coveredBy: PageContext | undefined;
  readonly closed: Promise<unknown>;
  private settle!: (result: unknown) => void;
  private backHandlers: (() => void)[] = [];

  constructor(
    readonly navigator: AppNavigator,
    readonly view: RouteView,
    readonly name: string,
    readonly transition: Transition,
  ) {
    this.closed = new Promise((resolve) => (this.settle = resolve));
  }

  get isPage(): boolean {
    return typeof this.view !== 'function';
  }

  /** Whether it is still open; code that has waited asks before it goes on. */
  get mounted(): boolean {
    return this.phase !== 'leaving';
  }

  /** Closes this very page, sheet or dialog, if it is still open. */
  close(result?: unknown): void {
    this.navigator.close(this, result);
  }

  /** The page itself decides what back means until the returned routine is called. */
  onBack(handler: () => void): () => void {
    this.backHandlers.push(handler);
    return () => {
      this.backHandlers = this.backHandlers.filter((other) => other !== handler);
    };
  }

  back(): void {
    const handler = this.backHandlers.at(-1);
    if (handler) handler();
    else this.close();
  }

  /** For the navigator alone; everybody else calls `close`. */
  leave(result?: unknown, coveredBy?: PageContext): void {
    this.phase = 'leaving';
    this.coveredBy = coveredBy;
    this.settle(result);
  }
}

export const PageContextProvider = createContext<PageContext | null>(null);

export function usePageContext(): PageContext {
  const context = use(PageContextProvider);
  if (!context) throw new Error('This component must stand on a page');
  return context;
}

/** The system's back gesture runs `handler` instead of closing the page. */
export function useBackHandler(handler: () => void): void {
  const context = usePageContext();
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  useEffect(() => context.onBack(() => latest.current()), [context]);
}
