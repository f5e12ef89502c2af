import { ValueNotifier } from '@/core/state/change_notifier';

const SHOW_AFTER = 100;

export interface Toast {
  id: number;
  message: string;
}

/** The toast on screen; the root draws it. */
export const toastOnScreen = new ValueNotifier<Toast | undefined>(undefined);

let toasts = 0;
let waiting: ReturnType<typeof setTimeout> | undefined;

/** Shows a short message at the foot of the screen, in place of the one that is there. */
export function customSnackBar(message: string | undefined): void {
  toastOnScreen.value = undefined;
  clearTimeout(waiting);
  if (!message || message === 'null') return;
  waiting = setTimeout(() => {
    toastOnScreen.value = { id: (toasts += 1), message };
  }, SHOW_AFTER);
}
