/*
 * Starts the app: services are set up one after another, then the app is built and React draws it
 * into the page. Steps marked `void` run alongside, while awaited ones hold up what follows. The
 * first render therefore comes only after the locator, Segment, engagement and monitoring steps
 * have finished.
 */
import '@/styles/tokens.css';
import '@/styles/base.css';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { reportErrorsToCrashlytics, startMonitoring } from '@/app/error_hooks';
import { InitApp } from '@/app/init_app';
import { rebuildApp, runningApp } from '@/app/restart';
import { setupLocator } from '@/app/setup_locator';
import { EnviromentService } from '@/core/config/enviroment_service';
import { EngagementService } from '@/core/engagement/engagement_service';
import { RemoteConfigVemra } from '@/core/services/remote_config_vemra';
import { crashlytics } from '@/platform/crashlytics';
import { firebaseAnalytics } from '@/platform/firebase_analytics';
import { segment } from '@/platform/segment';
import { settings } from '@/platform/settings';
import { makeStatusBarTransparent } from '@/platform/status_bar';

/** The steps of every start, in their order. The page shows the logo from its first byte on. */
async function main(): Promise<void> {
  void makeStatusBarTransparent();
  await setupLocator();
  void RemoteConfigVemra.initConfig();
  EnviromentService.production();
  await segment.configure({
    writeKey: settings.segmentWriteKey,
    trackApplicationLifecycleEvents: true,
    debug: false,
  });
  reportErrorsToCrashlytics();
  await EngagementService.initialize();
  void crashlytics.setCollectionEnabled(true);
  void firebaseAnalytics.setCollectionEnabled(true);
  await startMonitoring();
  // The app is built before `runningApp` is handed to the window in a sandbox, and before React
  // renders `InitApp`.
  rebuildApp();
  if (settings.sandbox) Object.assign(window, { vemra: runningApp });
  createRoot(document.getElementById('root')!).render(
    <StrictMode>
      <InitApp />
    </StrictMode>,
  );
  // Requested after the render call, so that fetching the fonts' styles does not delay it.
  void import('@/styles/fonts.css');
}

void main();
