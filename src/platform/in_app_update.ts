import { Capacitor } from '@capacitor/core';
import { sandboxParameter } from './sandbox';

interface UpdateInfo {
  updateAvailable: boolean;
  immediateUpdateAllowed: boolean;
}

/** Updates from the phone's app store, without leaving the app. */
interface InAppUpdate {
  check(): Promise<UpdateInfo>;
  /** False when the shopper has refused the update or it has failed. */
  performImmediateUpdate(): Promise<boolean>;
}

const onPhone: InAppUpdate = {
  async check() {
    const { AppUpdate, AppUpdateAvailability } = await import('@capawesome/capacitor-app-update');
    const { updateAvailability, immediateUpdateAllowed = false } =
      await AppUpdate.getAppUpdateInfo();
    const updateAvailable = updateAvailability === AppUpdateAvailability.UPDATE_AVAILABLE;
    return { updateAvailable, immediateUpdateAllowed };
  },
  async performImmediateUpdate() {
    const { AppUpdate, AppUpdateResultCode } = await import('@capawesome/capacitor-app-update');
    const { code } = await AppUpdate.performImmediateUpdate();
    return code !== AppUpdateResultCode.CANCELED && code !== AppUpdateResultCode.FAILED;
  },
};

/**
 * In the sandbox "?update" in the address stands for an available update, and "?update=refused" for
 * one that the shopper refuses.
 */
const pretended = () => sandboxParameter('update');

const inBrowser: InAppUpdate = {
  async check() {
    const available = pretended() !== undefined;
    return { updateAvailable: available, immediateUpdateAllowed: available };
  },
  performImmediateUpdate: async () => pretended() !== 'refused',
};

export const inAppUpdate = Capacitor.isNativePlatform() ? onPhone : inBrowser;
