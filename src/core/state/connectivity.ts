import { createContext, use } from 'react';
import { ValueNotifier } from './change_notifier';
import { useValue } from './use_model';
import { connection, type ConnectionType } from '@/platform/connection';

export enum ConnectivityStatus {
  WiFi = 'ConnectivityStatus.WiFi',
  Cellular = 'ConnectivityStatus.Cellular',
  Offline = 'ConnectivityStatus.Offline',
}

const statuses: Record<ConnectionType, ConnectivityStatus> = {
  wifi: ConnectivityStatus.WiFi,
  mobile: ConnectivityStatus.Cellular,
  other: ConnectivityStatus.Offline,
  none: ConnectivityStatus.Offline,
};

/** The kind of connection. Until the first change is reported, mobile data is assumed. */
export class ConnectivityService {
  readonly status = new ValueNotifier(ConnectivityStatus.Cellular);
  readonly dispose = connection.onChange((type) => {
    this.status.value = statuses[type];
  });
}

export const ConnectivityProvider = createContext<ValueNotifier<ConnectivityStatus>>(
  new ValueNotifier(ConnectivityStatus.Cellular),
);

export function useConnectivity(): ConnectivityStatus {
  return useValue(use(ConnectivityProvider));
}

export const useIsOffline = (): boolean => useConnectivity() === ConnectivityStatus.Offline;

export const InternetConnection = {
  async checkInternet(): Promise<boolean> {
    const type = await connection.current().catch(() => 'none' as const);
    return type === 'wifi' || type === 'mobile';
  },
};
