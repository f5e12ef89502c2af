import { recordCall } from './recorder';
import { settings } from './settings';

export type UpdateResult = 'success' | 'refused' | 'failed';

export interface UpdateInfo {
  updateAvailable: boolean;
  immediateUpdateAllowed: boolean;
}

/** In the sandbox "?update=refused" in the address stands for an update that ends like that. */
const pretended = (): string | null =>
  settings.sandbox ? new URLSearchParams(location.search).get('update') : null;

/** Updates from the phone's app store, without leaving the app. */
export const inAppUpdate = {
  async check(): Promise<UpdateInfo> {
    const available = pretended() !== null;
    return { updateAvailable: available, immediateUpdateAllowed: available };
  },

  async performImmediateUpdate(): Promise<UpdateResult> {
    recordCall('In-app update', 'performImmediateUpdate');
    const result = pretended();
    return result === 'success' || result === 'refused' ? result : 'failed';
  },
};
