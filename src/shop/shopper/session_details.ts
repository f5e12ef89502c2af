import { prefs } from '@/core/state/preferences';
import type { IntroModel } from './intro_model';
import { SideNavigationModel } from './side_navigation_model';
import { webAddressOrNone } from '@/core/utils/web_address';
import { credentialStore } from '@/platform/credential_store';
import { deployment } from '@/platform/deployment';

const legacyKeys = [
  'achievedGoals',
  'newGoals',
  'actionable',
  'comments',
  'questionList',
  'avgRating',
  'tempId',
  'resId',
  'serviceId',
  'clientId',
];

const EMAIL = 'UserEmail';
const PASSWORD = 'UserPassword';

/**
 * The stored parts of a session, which survive a restart of the app. A written value can be read at
 * once.
 */
export const SessionDetails = {
  /** An answer without a trail id leaves the stored one as it is. */
  async saveTrailId(trailId: string | null | undefined): Promise<void> {
    if (trailId) prefs().set('XTrailId', trailId);
  },

  async getTrailID(): Promise<string> {
    return prefs().getString('XTrailId') ?? '';
  },

  async clearTrailID(): Promise<void> {
    prefs().remove('XTrailId');
  },

  /** Removes values that only early versions of the app have used. */
  async clearSessionData(): Promise<void> {
    for (const key of legacyKeys) prefs().remove(key);
  },

  async browseAsGuestCounter(count: number): Promise<void> {
    prefs().set('guestCounter', count);
  },

  async getbrowseAsGuestCounter(): Promise<number> {
    return prefs().getInt('guestCounter') ?? 0;
  },

  async setFirstTimeLoginPopUpState(flag: boolean): Promise<void> {
    prefs().set('firstTimeLoginPop', flag);
  },

  async getFirstTimeLoginPopUpState(): Promise<boolean> {
    return prefs().getBool('firstTimeLoginPop') ?? false;
  },

  async setLocalLoggedOutState(): Promise<void> {
    prefs().set('localLoggedOutState', true);
  },

  async getLocalLoggedOutState(): Promise<boolean> {
    return prefs().getBool('localLoggedOutState') ?? false;
  },

  /** Stores the contacts of the latest answer. Those that it lacks are removed. */
  async saveSupportDetails(whatsApp?: string, email?: string, mobile?: string): Promise<void> {
    const contacts = { whatsAppSupport: whatsApp, emailSupport: email, mobileSupport: mobile };
    for (const [key, contact] of Object.entries(contacts)) {
      if (contact === undefined) prefs().remove(key);
      else prefs().set(key, contact);
    }
  },

  async saveSideNavigation(tree: SideNavigationModel): Promise<void> {
    prefs().set('sideNavigation', JSON.stringify(SideNavigationModel.toJson(tree)));
  },

  /**
   * Stores the screens. The last one's texts and picture are stored separately for the
   * start-shopping page.
   */
  async saveIntroScreens(screens: IntroModel[]): Promise<void> {
    prefs().set('introScreens', JSON.stringify(screens));
    const { header = '', content = '', image = '' } = screens.at(-1) ?? {};
    prefs().set('header', header);
    prefs().set('content', content);
    prefs().set('img', image);
  },

  /** Stores what the sign-in form is filled in with, but never in the plain preferences. */
  async saveLoginDetails(email: string, password: string): Promise<void> {
    await credentialStore.write(EMAIL, email);
    await credentialStore.write(PASSWORD, password);
  },

  async getLoginDetails(): Promise<{ email: string; password: string }> {
    const email = await credentialStore.read(EMAIL);
    const password = await credentialStore.read(PASSWORD);
    return { email: email ?? '', password: password ?? '' };
  },

  async clearPassword(): Promise<void> {
    await credentialStore.remove(PASSWORD);
  },

  async clearLoginDetails(): Promise<void> {
    await credentialStore.remove(EMAIL);
    await credentialStore.remove(PASSWORD);
  },
};

/** A way to reach the shop: what the shopper reads, and what it opens. */
export interface Contact {
  text: string;
  link: string;
}

/** The shop's contacts: those that came with the session, or else those in the build's settings. */
export const SupportDetails = {
  /** A stored text that is no link, such as a bare number, counts as absent. */
  getWhatsAppDetails(): string {
    const stored = prefs().getString('whatsAppSupport') ?? '';
    const builtIn = deployment.supportWhatsapp.replace(/\D/g, '');
    // With this base, only a full address is accepted.
    const link = webAddressOrNone(stored, 'about:blank');
    return new URL(link ?? `${deployment.messagingSendLink}?phone=${builtIn}`).href;
  },

  /** The phone number in that link, with a "+" in front. */
  callSupportWhatsapp(): string {
    const phone = new URL(SupportDetails.getWhatsAppDetails()).searchParams
      .get('phone')
      ?.replace(/\D/g, '');
    return phone ? `+${phone}` : deployment.supportWhatsapp;
  },

  getEmailSupport(): string {
    return prefs().getString('emailSupport') ?? deployment.supportEmail;
  },

  getMobileSupport(): string | undefined {
    return prefs().getString('mobileSupport');
  },

  chat(): Contact {
    return {
      text: SupportDetails.callSupportWhatsapp(),
      link: SupportDetails.getWhatsAppDetails(),
    };
  },

  /** Undefined if the shop has told no number. */
  call(): Contact | undefined {
    const text = SupportDetails.getMobileSupport();
    return text ? { text, link: `tel:${text}` } : undefined;
  },

  mail(): Contact {
    const text = SupportDetails.getEmailSupport();
    return { text, link: `mailto:${text}` };
  },
};
