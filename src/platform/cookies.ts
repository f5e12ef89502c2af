import { Capacitor, CapacitorCookies } from '@capacitor/core';

/**
 * Signs the shopper out of the web pages that the app has shown, such as those of banks. The app
 * itself keeps nothing in cookies. A browser's cookies are its user's affair.
 */
export async function forgetCookies(): Promise<void> {
  if (Capacitor.isNativePlatform()) await CapacitorCookies.clearAllCookies();
}
