import { Capacitor } from '@capacitor/core';
import { AndroidSettings, NativeSettings } from 'capacitor-native-settings';
import { recordCall } from './services/recorder';

/** Opens what the phone's own settings say of this app: there, a refused permission is given. */
export async function openAppSettings(): Promise<void> {
  if (!Capacitor.isNativePlatform()) recordCall('Phone', 'open the app’s settings', {});
  else await NativeSettings.openAndroid({ option: AndroidSettings.ApplicationDetails });
}
