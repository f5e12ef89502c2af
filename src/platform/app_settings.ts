import { Capacitor } from '@capacitor/core';
import { AndroidSettings, NativeSettings } from 'capacitor-native-settings';
import { recordCall } from './services/recorder';

/**
 * Opens the phone's settings for this app, where the shopper can grant a permission that she
 * refused.
 */
export async function openAppSettings(): Promise<void> {
  if (!Capacitor.isNativePlatform()) recordCall('Phone', 'open the app’s settings', {});
  else await NativeSettings.openAndroid({ option: AndroidSettings.ApplicationDetails });
}
