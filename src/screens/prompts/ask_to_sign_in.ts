import type { PageContext } from '@/core/navigation/page_context';
import { track } from '@/shop/tracking/track';
import { deployment } from '@/platform/deployment';
import { openSheet } from '@/screens/sheets/open_sheet';

/** Asks a guest to sign in before a page of the shop's site, which then opens. */
export const askToSignIn = (context: PageContext, reason: string, path: string): Promise<unknown> =>
  openSheet(context, (sheets) => {
    track('Lets Get Personal Modal Shown', reason, '');
    return sheets.getLoginBottomSheet(context, deployment.siteOrigin + path);
  });
