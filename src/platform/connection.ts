import { Capacitor } from '@capacitor/core';
import { Network, type ConnectionStatus } from '@capacitor/network';

export type ConnectionType = 'wifi' | 'mobile' | 'other' | 'none';

/**
 * A browser can't tell WiFi from a cable or mobile data: while it is online, it counts as WiFi.
 *
 * `connected` isn't asked: Android says no until a check at Google's servers has succeeded, which the
 * filters of some hotels never let through.
 */
function typeOf({ connectionType }: ConnectionStatus): ConnectionType {
  if (connectionType === 'none') return 'none';
  if (!Capacitor.isNativePlatform() || connectionType === 'wifi') return 'wifi';
  return connectionType === 'cellular' ? 'mobile' : 'other';
}

export const connection = {
  async current(): Promise<ConnectionType> {
    return typeOf(await Network.getStatus());
  },

  /** Reports every change. If there is no connection at the start, reports that as well. */
  onChange(listener: (type: ConnectionType) => void): () => void {
    const handle = Network.addListener('networkStatusChange', (status) => listener(typeOf(status)));
    void connection.current().then(
      (type) => type === 'none' && listener(type),
      () => undefined,
    );
    return () => void handle.then((registered) => registered.remove());
  },
};
