import { Capacitor } from '@capacitor/core';
import { LateClient } from './late_client';

/** Firebase is a part of the phone's app, and only where the shop has configured it. */
export const hasFirebase = Capacitor.isPluginAvailable('FirebaseAnalytics');

export const firebase = new LateClient(hasFirebase ? () => import('./firebase_client') : undefined);
