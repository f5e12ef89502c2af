import { Capacitor } from '@capacitor/core';
import { Network, type ConnectionStatus } from '@capacitor/network';

export type ConnectionType = 'wifi' | 'mobile' | 'other' | 'none';

/** A browser does not know its cable from its radio: while it is online it counts as WiFi. */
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

  /** Tells of every change, and at once of a connection that is missing from the start. */
  onChange(listener: (type: ConnectionType) => void): () => void {
    const handle = Network.addListener('networkStatusChange', (status) => listener(typeOf(status)));
    void connection.current().then(
      (type) => type === 'none' && listener(type),
      () => undefined,
    );
    return () => void handle.then((registered) => registered.remove());
  },
};
