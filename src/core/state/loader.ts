import { ValueNotifier } from './change_notifier';

/** The one blocking overlay; the root draws it. */
export const busyOverlay = new ValueNotifier(false);

export const globalLoaderShown = (): boolean => busyOverlay.value;

export function loadingView(): void {
  busyOverlay.value = true;
}

export function popOutloadingView(): void {
  busyOverlay.value = false;
}

/** Covers the screen until the work has ended, even if it fails. */
export async function whileBusy<T>(work: () => Promise<T>): Promise<T> {
  loadingView();
  try {
    return await work();
  } finally {
    popOutloadingView();
  }
}
