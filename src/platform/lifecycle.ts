import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';

export type LifecycleState = 'paused' | 'resumed';

export const lifecycle = {
  onChange(listener: (state: LifecycleState) => void): () => void {
    const handle = App.addListener('appStateChange', ({ isActive }) =>
      listener(isActive ? 'resumed' : 'paused'),
    );
    return () => void handle.then((registered) => registered.remove());
  },

  /** Leaves the app. A browser can't close a tab that it did not open: it goes back instead. */
  exit(): void {
    if (Capacitor.isNativePlatform()) void App.exitApp();
    else window.dispatchEvent(new Event('vemra-exit'));
  },
};
