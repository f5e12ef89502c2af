import type {
  FirebaseRemoteConfigPlugin,
  SetSettingsOptions,
} from '@capacitor-firebase/remote-config';
import { registerPlugin } from '@capacitor/core';

const firebase = registerPlugin<FirebaseRemoteConfigPlugin>('FirebaseRemoteConfig');

/** The source of a value that was set in Firebase's console. */
const REMOTE = 2;

/** What is set in Firebase's console for these keys. */
export async function fetchFirebaseValues(
  keys: readonly string[],
  timings: SetSettingsOptions,
): Promise<Record<string, string>> {
  await firebase.setSettings(timings);
  await firebase.fetchAndActivate();
  const answers = await Promise.all(keys.map((key) => firebase.getString({ key })));
  const found = answers.flatMap(({ value, source }, index) =>
    source === REMOTE ? [[keys[index], value]] : [],
  );
  return Object.fromEntries(found) as Record<string, string>;
}
