import { firebase, hasFirebase } from './services/firebase';
import { recordCall } from './services/recorder';

export type Permission = 'notification' | 'appTracking';
export type PermissionStatus = 'granted' | 'denied' | 'notSupported';

/**
 * Firebase loads only once the app has fetched ahead. So the system's question doesn't cover the
 * splash, where a shopper couldn't know what it is about.
 */
const phone = () =>
  new Promise<typeof import('./services/firebase_client')>((resolve) => firebase.tell(resolve));

/**
 * What the shopper allows the app to do. Without Firebase no push message can arrive, so she isn't
 * asked.
 */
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
