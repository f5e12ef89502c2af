import { Capacitor } from '@capacitor/core';
import { LateClient } from './late_client';

/** Only the phone's app has Firebase, and only if the shop has configured it. */
export const hasFirebase = Capacitor.isPluginAvailable('FirebaseAnalytics');

export const firebase = new LateClient(hasFirebase ? () => import('./firebase_client') : undefined);
