import { firebase, hasFirebase } from './services/firebase';
import { recordCall } from './services/recorder';

export type Permission = 'notification' | 'appTracking';
export type PermissionStatus = 'granted' | 'denied' | 'notSupported';

/** It comes once home stands still: a question that covers the logo says nothing to a shopper. */
const phone = () =>
  new Promise<typeof import('./services/firebase_client')>((resolve) => firebase.tell(resolve));

/** What the shopper allows the app. Where no message can arrive, nobody is asked. */
export const permissions = {
  async status(permission: Permission): Promise<PermissionStatus> {
    if (permission === 'appTracking') return 'notSupported';
    if (!hasFirebase) return 'denied';
    const { receive } = await (await phone()).messaging.checkPermissions();
    return receive === 'granted' ? 'granted' : 'denied';
  },

  async request(wanted: Permission[]): Promise<void> {
    recordCall('Permissions', 'request', { wanted });
    if (hasFirebase && wanted.includes('notification')) {
      await (await phone()).messaging.requestPermissions();
    }
  },
};
