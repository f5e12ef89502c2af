interface Scheduler {
  postTask(task: () => void, options: { priority: 'background' | 'user-blocking' }): Promise<void>;
}

const { scheduler } = globalThis as { scheduler?: Scheduler };

/**
 * Resolves once the next frame has been drawn, so that slow work doesn't delay the response to a
 * tap.
 */
export function afterFrame(): Promise<void> {
  if (scheduler) return scheduler.postTask(() => undefined, { priority: 'background' });
  return new Promise((resolve) => setTimeout(resolve, 0));
}

/**
 * Calls `move` as soon as the next frame has been drawn, before anything else changes the page.
 * Moving the focus at any other time makes the browser lay out the whole page once more.
 */
export function whileLaidOut(move: () => void): void {
  requestAnimationFrame(() => {
    if (scheduler) void scheduler.postTask(move, { priority: 'user-blocking' });
    else setTimeout(move, 0);
  });
}
