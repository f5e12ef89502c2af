import { prefs } from '@/core/state/preferences';
import type { IntroModel } from './intro_model';
import { SideNavigationModel } from './side_navigation_model';
import { credentialKeys, removedWithSession, storedKeys } from './stored_keys';
import { webAddressOrNone } from '@/core/utils/web_address';
import { credentialStore } from '@/platform/credential_store';
import { deployment } from '@/platform/deployment';

/**
 * The stored parts of a session, which survive a restart of the app. A written value can be read at
 * once.
 */
export const SessionDetails = {
  /** An answer without a trail id leaves the stored one as it is. */
  async saveTrailId(trailId: string | null | undefined): Promise<void> {
    if (trailId) prefs().set(storedKeys.trailId, trailId);
  },

  async getTrailID(): Promise<string> {
    return prefs().getString(storedKeys.trailId) ?? '';
  },

  async clearTrailID(): Promise<void> {
    prefs().remove(storedKeys.trailId);
  },

  /** Removes what goes with every session. */
  async clearSessionData(): Promise<void> {
    for (const key of removedWithSession) prefs().remove(key);
  },

  async browseAsGuestCounter(count: number): Promise<void> {
    prefs().set(storedKeys.guestCounter, count);
  },

  async getbrowseAsGuestCounter(): Promise<number> {
    return prefs().getInt(storedKeys.guestCounter) ?? 0;
  },

  async setFirstTimeLoginPopUpState(flag: boolean): Promise<void> {
    prefs().set(storedKeys.firstSignInSheetDone, flag);
  },

  async getFirstTimeLoginPopUpState(): Promise<boolean> {
    return prefs().getBool(storedKeys.firstSignInSheetDone) ?? false;
  },

  async setLocalLoggedOutState(): Promise<void> {
    prefs().set(storedKeys.hasSignedOut, true);
  },

  async getLocalLoggedOutState(): Promise<boolean> {
    return prefs().getBool(storedKeys.hasSignedOut) ?? false;
  },

  /** Stores the contacts of the latest answer. Those that it lacks are removed. */
  async saveSupportDetails(whatsApp?: string, email?: string, mobile?: string): Promise<void> {
    const contacts = {
      [storedKeys.whatsAppSupport]: whatsApp,
      [storedKeys.emailSupport]: email,
      [storedKeys.mobileSupport]: mobile,
    };
    for (const [key, contact] of Object.entries(contacts)) {
      if (contact === undefined) prefs().remove(key);
      else prefs().set(key, contact);
    }
  },

  async saveSideNavigation(tree: SideNavigationModel): Promise<void> {
    prefs().set(storedKeys.sideNavigation, JSON.stringify(SideNavigationModel.toJson(tree)));
  },

  /**
   * Stores the screens. The last one's texts and picture are stored separately for the
   * start-shopping page.
   */
  async saveIntroScreens(screens: IntroModel[]): Promise<void> {
    prefs().set(storedKeys.introScreens, JSON.stringify(screens));
    const { header = '', content = '', image = '' } = screens.at(-1) ?? {};
    prefs().set(storedKeys.introHeader, header);
    prefs().set(storedKeys.introContent, content);
    prefs().set(storedKeys.introImage, image);
  },

  /** Stores what the sign-in form is filled in with, but never in the plain preferences. */
  async saveLoginDetails(email: string, password: string): Promise<void> {
    await credentialStore.write(credentialKeys.email, email);
    await credentialStore.write(credentialKeys.password, password);
  },

  async getLoginDetails(): Promise<{ email: string; password: string }> {
    const email = await credentialStore.read(credentialKeys.email);
    const password = await credentialStore.read(credentialKeys.password);
    return { email: email ?? '', password: password ?? '' };
  },

  async clearPassword(): Promise<void> {
    await credentialStore.remove(credentialKeys.password);
  },

  async clearLoginDetails(): Promise<void> {
    await credentialStore.remove(credentialKeys.email);
    await credentialStore.remove(credentialKeys.password);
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
    const stored = prefs().getString(storedKeys.whatsAppSupport) ?? '';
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
    return prefs().getString(storedKeys.emailSupport) ?? deployment.supportEmail;
  },

  getMobileSupport(): string | undefined {
    return prefs().getString(storedKeys.mobileSupport);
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
