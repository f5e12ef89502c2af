import { EngagementService } from '@/core/engagement/engagement_service';
import { DeepLink } from '@/core/engagement/links/deep_link';
import { NotificationController } from '@/core/engagement/notification_controller';
import { globalData } from '@/core/global/global_data';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { AppHome, Maintenance } from '@/core/navigation/pages';
import { routePushReplace } from '@/core/navigation/router';
import { openSession } from '@/core/networking/session';
import { ProfileProvider } from '@/core/providers/profile_provider';
import { currentShopper } from '@/core/services/current_shopper';
import { remoteConfigGlobal } from '@/core/services/remote_config_vemra';
import { controllers } from '@/core/state/registry';
import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';
import { diagnostic } from '@/core/utils/writer';
import { connection } from '@/platform/connection';
import { readPackageInfo } from '@/platform/device';
import { crashlytics } from '@/platform/services/crashlytics';

let maintenance = false;

/** Whether the shop is closed for maintenance; the last known answer when it can't be read. */
export function checkForMaintemce(): boolean {
  try {
    maintenance = remoteConfigGlobal.getBool('maint_mode_android');
  } catch (error) {
    crashlytics.recordError(error);
    diagnostic(String(error));
  }
  return maintenance;
}

/** The start-up run of one splash. Only the newest run chooses the first screen. */
export class StartUp {
  private readonly deepLink = new DeepLink();
  private offline = false;
  private wasOffline = false;
  private latestRun = 0;

  constructor(private readonly context: PageContext) {}

  /** A lost connection stops the choice of the first screen; its return starts the run again. */
  connectionChanged(offline: boolean): void {
    this.offline = offline;
    if (offline) this.wasOffline = true;
    else if (this.wasOffline && this.context.mounted) {
      this.wasOffline = false;
      void this.run();
    }
  }

  async run(): Promise<void> {
    const run = (this.latestRun += 1);
    const outdated = () => run !== this.latestRun || !this.context.mounted;

    await this.readPackage();
    EngagementService.startSingular();
    void EngagementService.initFb();
    if (outdated()) return;

    await openSession();
    // Without a connection this is over sooner than the page has heard of it.
    const type = await connection.current().catch(() => undefined);
    if (type === 'none') this.connectionChanged(true);
    if (outdated()) return;
    this.registerNotifications();
    // The link that started the app opens once: it waits until its page can be shown.
    if (!this.offline) await this.deepLink.checkDeepLink(this.context);
    void new ProfileProvider().autoCompleteCountryState();
    void this.deepLink.subscribeDeepLink();
    if (!outdated()) await this.navigationPage();
  }

  private async readPackage(): Promise<void> {
    try {
      globalData.globalPackageInfo = await readPackageInfo();
    } catch (error) {
      crashlytics.recordError(error);
      diagnostic('issue with getting package information');
    }
  }

  private registerNotifications(): void {
    const controller = controllers.register(NotificationController, new NotificationController());
    globalData.globalNotificationController = controller;
  }

  private async navigationPage(): Promise<void> {
    if (this.offline) {
      diagnostic('no routing !! You are offline');
      return;
    }
    if (checkForMaintemce()) {
      void routePushReplace(this.context, Maintenance());
      return;
    }
    if (globalData.globalDeepLinkPending) return;
    const user = currentShopper.details;
    if (user) void new UserTrackingDetails().identityUserTracking(user);
    void new UserTrackingDetails().trackScreen('Home Page');
    // Home takes the logo's place; it doesn't slide in from somewhere.
    void this.context.navigator.replace(AppHome(), this.context, { transition: 'none' });
  }
}
