import { Capacitor } from '@capacitor/core';
import { Keyboard } from '@capacitor/keyboard';

export function hideKeyBoard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  // The phone reports an error if no keyboard is open.
  if (Capacitor.isNativePlatform()) Keyboard.hide().catch(() => undefined);
}

/**
 * An opening keyboard makes the page smaller. This scrolls the field with the focus back into view.
 */
export function keepFieldInSight(): () => void {
  const resized = () => {
    const field = document.activeElement;
    if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'nearest' });
  };
  window.addEventListener('resize', resized);
  return () => window.removeEventListener('resize', resized);
}

/**
 * Notes whether the Tab key moves the focus. For everybody else, a frame around it only confuses: once
 * they have typed, the browser would draw one around the button to which they return.
 */
export function noteTabKey(): () => void {
  const root = document.documentElement;
  const pressed = ({ key }: KeyboardEvent) => {
    if (key === 'Tab') root.dataset.tab = '';
  };
  const touched = () => delete root.dataset.tab;
  window.addEventListener('keydown', pressed, true);
  window.addEventListener('pointerdown', touched, true);
  return () => {
    window.removeEventListener('keydown', pressed, true);
    window.removeEventListener('pointerdown', touched, true);
  };
}
