import { createStore, get, set } from 'idb-keyval';
import { crashlytics } from './crashlytics';
import { firebase, hasFirebase } from './firebase';
import { recordCall } from './recorder';

const TOKEN = 'token';

export const firebaseMessaging = {
  /**
   * The address under which push messages reach this device; none where there is no such service.
   * The app's first screen waits for it, so it is the one of the last run. The next run gets today's.
   */
  async getToken(): Promise<string | undefined> {
    recordCall('Firebase Messaging', 'getToken');
    if (!hasFirebase) return undefined;
    const store = createStore('vemra-messaging', 'values');
    firebase.tell(async ({ messaging }) => {
      try {
        await set(TOKEN, (await messaging.getToken()).token, store);
      } catch (error) {
        crashlytics.recordError(error, { fatal: true });
      }
    });
    return get<string>(TOKEN, store);
  },
};
