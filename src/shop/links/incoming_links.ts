/*
 * Passes links from the attribution service and from in-app messages on to openLink. Both kinds
 * are first translated by a helper from singular_link, and nothing opens if that gives no address.
 * An attribution link is tracked before the check for deferred links, so links that are left to
 * the other listener are counted as well.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import { track } from '@/shop/tracking/track';
import { diagnostic } from '@/core/utils/log';
import type { InAppMessage } from '@/platform/services/moengage';
import type { SingularLink } from '@/platform/services/singular';
import { maskedLink } from '@/core/utils/masked_link';
import { openLink } from './open_link';
import { getSingularDeepLink, linkToOpen, utmSource } from './singular_link';

/** Opens a link from the attribution service. */
export async function openSingularLink(incoming: SingularLink): Promise<void> {
  const { link, passthrough, isDeferred } = incoming;
  diagnostic(`Attribution link : ${maskedLink(link ?? 'none')}`);
  diagnostic(`Attribution link is deferred : ${isDeferred}`);
  if (!link) return;

  const deeplink = maskedLink(link);
  const passed = maskedLink(passthrough ?? 'null');
  void EngagementService.trackEvent('Deeplink', {
    event_category: 'singularLinksHandler',
    data: `isDeferred : ${isDeferred} , deeplink :  ${deeplink},  passthrough : ${passed}`,
  });
  // All other links also reach the listener for app links, which opens them.
  if (!isDeferred) return;

  // A part of the source is enough and case doesn't matter, so "Criteo_App" counts too. A link
  // without a source takes the other branch.
  if (utmSource(link)?.toLowerCase().includes('criteo')) criteoEventHandler();
  else diagnostic('not from citeo-source');
  const url = linkToOpen(link);
  if (url) openLink(url);
}

function criteoEventHandler(): void {
  diagnostic('**** Installed from Criteo *****');
  track('Application Installed Custom', '', '', {
    event_values: { first_launch: 'true', install_is_attributed: '1' },
  });
}

export async function openInAppLink({ action }: InAppMessage): Promise<void> {
  // A message without an action stops here too, because its type is then undefined.
  if (action?.type !== 'navigation' || action.navigationType !== 'deepLink') return;
  const url = getSingularDeepLink(action.url);
  if (url) openLink(url);
}
