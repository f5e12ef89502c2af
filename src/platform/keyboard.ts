import { Capacitor } from '@capacitor/core';
import { Keyboard } from '@capacitor/keyboard';

export function hideKeyBoard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  // The phone refuses where none is open.
  if (Capacitor.isNativePlatform()) Keyboard.hide().catch(() => undefined);
}

/** The keyboard takes its room from the page: what is typed into stays in sight above it. */
export function keepFieldInSight(): () => void {
  const resized = () => {
    const field = document.activeElement;
    if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'nearest' });
  };
  window.addEventListener('resize', resized);
  return () => window.removeEventListener('resize', resized);
}
