import { AppLauncher } from '@capacitor/app-launcher';
import { Browser } from '@capacitor/browser';
import { Capacitor } from '@capacitor/core';

/** Opens a web page in a custom tab above the app. */
export async function openCustomTab(url: string): Promise<void> {
  await Browser.open({ url, toolbarColor: '#ffffff' });
}

const schemes = ['http:', 'https:', 'mailto:', 'tel:', 'market:'];

/**
 * Opens a link in the phone's app for it. Links come from outside, and one with another scheme
 * could start any app with any data, so it is refused.
 */
export async function launchUrl(url: string): Promise<void> {
  const { protocol } = new URL(url);
  if (!schemes.includes(protocol)) throw new TypeError(`"${protocol}" is no link to open`);
  if (Capacitor.isNativePlatform()) await AppLauncher.openUrl({ url });
  else window.open(url, '_blank', 'noopener');
}
