import { LoginProvider } from '@/core/providers/login_provider';
import { SessionDetails } from '@/core/services/session_details';
import { settings } from '@/platform/settings';

const ownPaths = ['/korvex/', '/velquor/', '/r4/'];

let ending = false;
/** The session that was fetched here last. */
let fetched: string | undefined;

/**
 * The shop answered that it no longer knows the session: the app fetches a new one and starts over
 * as a guest. Answers that were under way for the old session, and those to the calls made here,
 * change nothing any more.
 */
export async function answeredForbidden(url: string, trailId: string | undefined): Promise<void> {
  if (ending || !isOwnService(url)) return;
  const session = new SessionDetails();
  const current = await session.getTrailID();
  if (trailId !== undefined && trailId !== current) return;
  ending = true;
  try {
    const isNew = !current || (current === fetched && (await session.checkGuest()));
    await session.clearTrailID();
    await new LoginProvider().getIntroScreenList();
    fetched = await session.getTrailID();
    // Nobody has signed in since: a shop that refuses everything must not open home for ever.
    if (isNew) {
      ending = false;
      return;
    }
    const { sessionExpired } = await import('./session_expired');
    void sessionExpired().finally(() => (ending = false));
  } catch (error) {
    ending = false;
    throw error;
  }
}

const isOwnService = (url: string): boolean =>
  ownPaths.some((path) => url.startsWith(settings.siteOrigin + path));
