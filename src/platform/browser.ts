import { AppLauncher } from '@capacitor/app-launcher';
import { Browser } from '@capacitor/browser';
import { Capacitor } from '@capacitor/core';

/** Opens a web page in a custom tab above the app. */
export async function openCustomTab(url: string): Promise<void> {
  await Browser.open({ url, toolbarColor: '#ffffff' });
}

/** Hands a link to whatever app of the phone is made for it. */
export async function launchUrl(url: string): Promise<void> {
  if (Capacitor.isNativePlatform()) await AppLauncher.openUrl({ url });
  else window.open(url, '_blank', 'noopener');
}
