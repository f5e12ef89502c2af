import { get, set } from 'idb-keyval';
import { createStore } from '../database';
import { crashlytics } from './crashlytics';
import { firebase, hasFirebase } from './firebase';
import { recordCall } from './recorder';

const TOKEN = 'token';

export const firebaseMessaging = {
  /**
   * The address under which push messages reach this device; undefined without Firebase. The app's
   * first screen waits for this answer, so it is the address that the last run stored. Today's is
   * fetched later, for the next run.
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
