import { ValueNotifier } from './change_notifier';

/** The one blocking overlay; the root draws it. */
export const busyOverlay = new ValueNotifier(false);

/** What the screen is covered for. */
const underWay = new Set<() => Promise<unknown>>();

export const globalLoaderShown = (): boolean => busyOverlay.value;

export function loadingView(): void {
  busyOverlay.value = true;
}

export function popOutloadingView(): void {
  underWay.clear();
  busyOverlay.value = false;
}

/** Covers the screen until the work has ended, even if it fails, and all other such work with it. */
export async function whileBusy<T>(work: () => Promise<T>): Promise<T> {
  underWay.add(work);
  loadingView();
  try {
    return await work();
  } finally {
    underWay.delete(work);
    if (underWay.size === 0) popOutloadingView();
  }
}
