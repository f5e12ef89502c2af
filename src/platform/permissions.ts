import { recordCall } from './services/recorder';

export type Permission = 'notification' | 'appTracking';
export type PermissionStatus = 'granted' | 'denied' | 'notSupported';

/** What the shopper allows the app. There is nobody to ask here, so what is asked stays denied. */
export const permissions = {
  async status(permission: Permission): Promise<PermissionStatus> {
    return permission === 'appTracking' ? 'notSupported' : 'denied';
  },

  async request(wanted: Permission[]): Promise<void> {
    recordCall('Permissions', 'request', { wanted });
  },
};
