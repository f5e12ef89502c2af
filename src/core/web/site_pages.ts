import type { PageValue } from '@/core/navigation/navigator/page_value';
import { WebViewContainer } from '@/core/navigation/pages';
import { settings } from '@/platform/settings';

/** How the shop's loyalty points are earned and spent. */
export const loyaltyTerms = (title: string): PageValue =>
  WebViewContainer({ url: `${settings.siteOrigin}/loyalty-referral-tc?view=app`, title });
