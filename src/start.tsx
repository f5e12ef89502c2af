import '@/styles/tokens.css';
import '@/styles/base.css';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { reportErrorsToCrashlytics, startMonitoring } from '@/app/error_hooks';
import { InitApp } from '@/app/init_app';
import { rebuildApp, runningApp } from '@/app/restart';
import { setupLocator } from '@/app/setup_locator';
import AppHome from '@/app/home/app_home';
import SplashScreen from '@/app/splash_screen';
import { EnviromentService } from '@/shop/config/enviroment_service';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { NavigationService } from '@/core/navigation/navigation_service';
import * as pages from '@/shop/navigation/pages';
import { BaseClientAPI } from '@/shop/backend/base_client_api';
import { RemoteConfigVemra } from '@/shop/config/remote_config_vemra';
import { locator } from '@/core/state/registry';
import { idle } from '@/core/utils/idle';
import { quietly } from '@/core/utils/quietly';
import { crashlytics } from '@/platform/services/crashlytics';
import { firebaseAnalytics } from '@/platform/services/firebase_analytics';
import { segment } from '@/platform/services/segment';
import { deployment } from '@/platform/deployment';
import { preloadBlocks } from '@/screens/landing/blocks/family';
import HomePage from '@/screens/landing/home_page';

/** The steps of every start, in this order. Until they are done, the page shows the logo. */
async function main(): Promise<void> {
  await setupLocator();
  void RemoteConfigVemra.initConfig();
  EnviromentService.production();
  await segment.configure({
    writeKey: deployment.segmentWriteKey,
    trackApplicationLifecycleEvents: true,
    debug: false,
  });
  reportErrorsToCrashlytics();
  await EngagementService.initialize(() => import('@/shop/links/incoming_links'));
  void crashlytics.setCollectionEnabled(true);
  void firebaseAnalytics.setCollectionEnabled(true);
  await startMonitoring();
  // Every run needs these pages, so their code is part of the first file and doesn't load
  // separately.
  pages.SplashScreen.provide(SplashScreen);
  pages.AppHome.provide(AppHome);
  pages.HomePage.provide(HomePage);
  locator.find(NavigationService).rebuildApp = rebuildApp;
  rebuildApp();
  if (__SANDBOX__) openToTests();
  createRoot(document.getElementById('root')!).render(
    <StrictMode>
      <InitApp />
    </StrictMode>,
  );
  // The splash only shows a picture, so the fonts can load later.
  void quietly(loadFonts);
  // While the app waits for the shop's answer about the session, there is time to load blocks.
  void idle().then(preloadBlocks);
  void quietly(followEarlierOrder);
}

/** Home's first texts would begin in another font if these were only loaded for them. */
async function loadFonts(): Promise<void> {
  await import('@/styles/fonts.css');
  await Promise.all([
    document.fonts.load('1em "Playfair Display Variable"'),
    document.fonts.load('1em "Roboto Variable"', 'a₹'),
  ]);
}

/**
 * Once the splash has closed, asks about an order that an earlier run has left in doubt. During
 * maintenance, the news must not open the shop: it comes with the first start afterwards.
 */
async function followEarlierOrder(): Promise<void> {
  const { navigator } = runningApp.value!;
  await navigator.current.closed;
  if (navigator.currentPage.shows(pages.Maintenance())) return;
  await idle();
  const { followOrders } = await import('@/screens/checkout/order_news');
  followOrders();
}

/** Lets the end-to-end tests open a page or send a request directly. */
function openToTests(): void {
  const client = locator.find(BaseClientAPI);
  Object.assign(window, { vemra: { client, pages, app: runningApp } });
}

void main();
