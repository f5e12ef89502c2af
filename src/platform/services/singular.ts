import { recordCall } from './recorder';

const client = 'Singular';

export interface SingularLink {
  link: string | undefined;
  passthrough: string | undefined;
  /** The link led to the store first, and the app was installed through it. */
  isDeferred: boolean;
}

export interface SingularConfig {
  enableLogging: boolean;
  skAdNetworkEnabled: boolean;
  manualSkanConversionManagement: boolean;
  linkHandler?: (link: SingularLink) => void | Promise<void>;
}

/** Attribution: which campaign brought the shopper. */
export const singular = {
  start(config: SingularConfig): void {
    const { enableLogging, skAdNetworkEnabled, manualSkanConversionManagement } = config;
    recordCall(client, 'start', {
      enableLogging,
      skAdNetworkEnabled,
      manualSkanConversionManagement,
    });
  },

  registerDeviceTokenForUninstall(token: string): void {
    recordCall(client, 'registerDeviceTokenForUninstall', { token });
  },

  setCustomUserId(id: string): void {
    recordCall(client, 'setCustomUserId', { id });
  },

  unsetCustomUserId(): void {
    recordCall(client, 'unsetCustomUserId');
  },
};
