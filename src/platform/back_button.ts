import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';

/**
 * Tells of the phone's back gesture and of the browser's back button alike.
 *
 * In a browser one entry of our own always lies on top of the page's history: going back consumes
 * it, the app decides what that means, and the entry is laid anew. Leaving the app goes back past it.
 */
export function onSystemBack(listener: () => void): () => void {
  if (Capacitor.isNativePlatform()) {
    const handle = App.addListener('backButton', listener);
    return () => void handle.then((registered) => registered.remove());
  }
  const guard = () => history.pushState({ vemra: 'guard' }, '');
  let leaving = false;
  const popped = () => {
    if (leaving) return;
    guard();
    listener();
  };
  const leave = () => {
    leaving = true;
    history.go(-2);
    // Without an earlier page in the history the browser stays here, and back must work as before.
    setTimeout(() => (leaving = false), 500);
  };
  if ((history.state as { vemra?: string } | null)?.vemra !== 'guard') guard();
  window.addEventListener('popstate', popped);
  window.addEventListener('vemra-exit', leave);
  return () => {
    window.removeEventListener('popstate', popped);
    window.removeEventListener('vemra-exit', leave);
  };
}
