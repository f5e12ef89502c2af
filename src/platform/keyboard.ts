import { Capacitor } from '@capacitor/core';
import { Keyboard } from '@capacitor/keyboard';

export function hideKeyBoard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  if (Capacitor.isNativePlatform()) void Keyboard.hide();
}
