import type { PageValue } from '@/core/navigation/page_value';
import { WebViewContainer } from './pages';
import { deployment } from '@/platform/deployment';

/** A page of the shop's web site, without the site's own header and footer. */
export const sitePage = (title: string, path: string): PageValue =>
  WebViewContainer({ url: `${deployment.siteOrigin}${path}?view=app`, title });

/** How the shop's loyalty points are earned and spent. */
export const loyaltyTerms = (title: string): PageValue => sitePage(title, '/loyalty-referral-tc');
