import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';
import { sandboxChannel, sandboxParameter } from './sandbox';

let launchLink: Promise<string | undefined> | undefined;

/**
 * Links from outside: the one that started the app, and those that arrive while it runs. In the
 * sandbox "?link=…" in the address starts the app by a link, and its events page opens later ones.
 */
export const appLinks = {
  initial(): Promise<string | undefined> {
    launchLink ??= Capacitor.isNativePlatform()
      ? App.getLaunchUrl().then((launch) => launch?.url)
      : Promise.resolve(sandboxParameter('link'));
    return launchLink;
  },

  async listen(listener: (url: string) => void): Promise<void> {
    if (Capacitor.isNativePlatform()) {
      // Android hands the link of a cold start to the listener as well.
      let repeated = await appLinks.initial().catch(() => undefined);
      await App.addListener('appUrlOpen', ({ url }) => {
        if (url !== repeated) listener(url);
        repeated = undefined;
      });
      return;
    }
    sandboxChannel?.addEventListener('message', (event: MessageEvent<{ openLink?: string }>) => {
      if (event.data?.openLink) listener(event.data.openLink);
    });
  },
};
