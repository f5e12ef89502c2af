/*
 * Asks the store whether an update exists, shows the update sheet if one can be installed at once,
 * and acts on the answer. A check first drops out for an unreadable build number or a debug run,
 * then races the store against a timer. The remote minimum decides whether the shopper may wait.
 * Once the sheet is shown, the check ends only when it has closed.
 */
import { AppConfig } from '@/shop/config/app_config';
import { phone } from '@/platform/device';
import { prefs } from '@/core/state/preferences';
import type { PageContext } from '@/core/navigation/page_context';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { track } from '@/shop/tracking/track';
import { inAppUpdate } from '@/platform/in_app_update';
import { lifecycle } from '@/platform/lifecycle';
import { crashlytics } from '@/platform/services/crashlytics';

const answered = storedKeys.updateAnswered;

/**
 * In milliseconds. Other questions to the shopper wait for this check, so a slow store counts as
 * having no update.
 */
const STORE_MAY_TAKE = 3000;

/**
 * Stays true until the sheet has closed, since the check awaits `offer`; an overlapping call
 * returns at once.
 */
let checking = false;

/**
 * Offers an update from the store once in a run. If the installed version is too old, the shopper
 * can't postpone it.
 */
export async function checkInAppUpdate(context: PageContext): Promise<void> {
  const build = Number.parseInt(phone.globalPackageInfo?.buildNumber ?? '', 10);
  if (checking || Number.isNaN(build) || AppConfig.isDebug) return;
  checking = true;
  try {
    const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, STORE_MAY_TAKE));
    const update = await Promise.race([inAppUpdate.check(), tooLate]);
    if (!update?.updateAvailable || !update.immediateUpdateAllowed || prefs().getBool(answered))
      return;
    // With a minimum of 120, build 120 may still wait and build 119 may not.
    const mayWait = build >= remoteConfigGlobal.getInt('min_android_version_code');
    await offer(context, mayWait);
  } catch (error) {
    crashlytics.recordError(error);
  } finally {
    checking = false;
  }
}

async function offer(context: PageContext, mayWait: boolean): Promise<void> {
  const { showUpdateDialog } = await import('./update_sheet');
  // Reads `sheet`, which is assigned further down, so this must not run before `showUpdateDialog`
  // has returned.
  const later = () => {
    prefs().set(answered, true);
    sheet.close();
  };
  const update = async () => {
    // A rejected update counts as one that was not made: it is put off if it may wait, and
    // otherwise the app exits.
    const updated = await inAppUpdate.performImmediateUpdate().catch(() => false);
    if (updated) return;
    if (mayWait) later();
    else lifecycle.exit();
  };
  const sheet = showUpdateDialog(
    context,
    mayWait,
    () => {
      trackAnswer('Later');
      later();
    },
    () => {
      trackAnswer('Update');
      void update();
    },
  );
  await sheet.closed;
}

function trackAnswer(label: string): void {
  track('Android In App Update Layer', 'In App Update Layer', label);
}
