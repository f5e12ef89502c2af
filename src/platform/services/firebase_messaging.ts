import { recordCall } from './recorder';

export const firebaseMessaging = {
  /** The address under which push messages reach this device; none where there is no such service. */
  async getToken(): Promise<string | undefined> {
    recordCall('Firebase Messaging', 'getToken');
    return undefined;
  },
};
