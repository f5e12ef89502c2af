import { LoginProvider } from '@/core/providers/login_provider';
import { SessionDetails } from '@/core/services/session_details';
import { settings } from '@/platform/settings';

const ownPaths = ['/korvex/', '/velquor/', '/r4/'];

let ending = false;

/**
 * The shop answered that it no longer knows the session: the app fetches a new one and starts over
 * as a guest. Answers that were under way for the old session, and those to the calls made here,
 * change nothing any more.
 */
export async function answeredForbidden(url: string, trailId: string | undefined): Promise<void> {
  if (ending || !isOwnService(url)) return;
  const session = new SessionDetails();
  if (trailId !== undefined && trailId !== (await session.getTrailID())) return;
  ending = true;
  try {
    await session.clearTrailID();
    await new LoginProvider().getIntroScreenList();
    const { sessionExpired } = await import('./session_expired');
    void sessionExpired().finally(() => (ending = false));
  } catch (error) {
    ending = false;
    throw error;
  }
}

const isOwnService = (url: string): boolean =>
  ownPaths.some((path) => url.startsWith(settings.siteOrigin + path));
