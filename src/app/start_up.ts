import { EngagementService } from '@/shop/tracking/engagement_service';
import { DeepLink, globalDeepLinkPending } from '@/shop/links/deep_link';
import { NotificationController } from '@/shop/links/notification_controller';
import type { PageContext } from '@/core/navigation/page_context';
import { AppHome, Maintenance } from '@/shop/navigation/pages';
import { routePushReplace } from '@/shop/navigation/router';
import { openSession } from '@/shop/account/session';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { remoteConfigGlobal, RemoteConfigVemra } from '@/shop/config/remote_config_vemra';
import { locator } from '@/core/state/registry';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { diagnostic } from '@/core/utils/log';
import { within } from '@/core/utils/within';
import { connection } from '@/platform/connection';
import { phone, readPackageInfo } from '@/platform/device';
import { crashlytics } from '@/platform/services/crashlytics';

/** How long the splash waits to hear whether a maintenance is over. */
const PATIENCE = 5000;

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
    // Without a connection, the call above may end before this page has been told that it is
    // offline.
    const type = await connection.current().catch(() => undefined);
    if (type === 'none') this.connectionChanged(true);
    // An earlier run may have heard of the maintenance, and it may be over by now.
    if (checkForMaintemce()) await within(PATIENCE, RemoteConfigVemra.refresh());
    if (outdated()) return;
    locator.register(NotificationController, new NotificationController());
    // The link that started the app opens once: it waits until its page can be shown.
    if (!this.offline && !checkForMaintemce()) await DeepLink.checkDeepLink(this.context);
    void ProfileProvider.autoCompleteCountryState();
    void DeepLink.subscribeDeepLink();
    if (!outdated()) await this.navigationPage();
  }

  private async readPackage(): Promise<void> {
    try {
      phone.globalPackageInfo = await readPackageInfo();
    } catch (error) {
      crashlytics.recordError(error);
      diagnostic('issue with getting package information');
    }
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
    if (globalDeepLinkPending.value) return;
    const user = currentShopper.details;
    if (user) void UserTrackingDetails.identityUserTracking(user);
    void UserTrackingDetails.trackScreen('Home Page');
    // Home replaces the splash without sliding in.
    void this.context.navigator.replace(AppHome(), this.context, { transition: 'none' });
  }
}
