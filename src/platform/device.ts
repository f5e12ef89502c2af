import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';
import { Device } from '@capacitor/device';

export interface PackageInfo {
  /** The version name, such as "6.4.0". */
  version: string;
  buildNumber: string;
}

export interface DeviceInfo {
  id: string;
  model: string;
  brand: string;
  osVersion: string;
}

interface Phone {
  globalPackageInfo?: PackageInfo;
  globalDeviceBrand?: string;
}

/** What is known so far about the phone and the installed app. */
export const phone: Phone = {};

declare const __APP_VERSION__: string;
declare const __APP_BUILD__: string;

export async function readPackageInfo(): Promise<PackageInfo> {
  if (!Capacitor.isNativePlatform())
    return { version: __APP_VERSION__, buildNumber: __APP_BUILD__ };
  const { version, build } = await App.getInfo();
  return { version, buildNumber: build };
}

let known: Promise<DeviceInfo> | undefined;

/** A device does not change while the app runs, so it is asked once. */
export function readDeviceInfo(): Promise<DeviceInfo> {
  known ??= askDevice().catch((error: unknown) => {
    known = undefined;
    throw error;
  });
  return known;
}

async function askDevice(): Promise<DeviceInfo> {
  const [info, { identifier }] = await Promise.all([Device.getInfo(), Device.getId()]);
  const { model, manufacturer: brand, osVersion } = info;
  return { id: identifier, model, brand, osVersion };
}

let screenSize: { width: number; height: number } | undefined;
globalThis.addEventListener?.('resize', () => (screenSize = undefined));

/**
 * The app's whole window in physical pixels. The size is kept until the window changes, because
 * measuring makes the browser lay out the page at once.
 */
export function physicalScreen(): { width: number; height: number } {
  const ratio = window.devicePixelRatio || 1;
  screenSize ??= {
    width: Math.round(window.innerWidth * ratio),
    height: Math.round(window.innerHeight * ratio),
  };
  return screenSize;
}
