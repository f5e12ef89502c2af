import { Capacitor } from '@capacitor/core';
import { Keyboard } from '@capacitor/keyboard';

export function hideKeyBoard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  // The phone refuses where none is open.
  if (Capacitor.isNativePlatform()) Keyboard.hide().catch(() => undefined);
}
