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
 * Calls `move`, which moves the focus, right after the next frame. At any other time, the browser
 * may have to lay out the whole page for it.
 */
export function whileLaidOut(move: () => void): void {
  requestAnimationFrame(() => {
    if (scheduler) void scheduler.postTask(move, { priority: 'user-blocking' });
    else setTimeout(move, 0);
  });
}
