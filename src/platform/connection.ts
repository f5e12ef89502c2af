import { Capacitor } from '@capacitor/core';
import { Network, type ConnectionStatus } from '@capacitor/network';

export type ConnectionType = 'wifi' | 'mobile' | 'other' | 'none';

/** A browser can't tell WiFi from a cable or mobile data: while it is online, it counts as WiFi. */
function typeOf(status: ConnectionStatus): ConnectionType {
  if (!status.connected || status.connectionType === 'none') return 'none';
  if (!Capacitor.isNativePlatform()) return 'wifi';
  if (status.connectionType === 'wifi') return 'wifi';
  return status.connectionType === 'cellular' ? 'mobile' : 'other';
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
