import type { UserLogin } from '@/shop/shopper/user_login';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { afterFrame } from '@/core/utils/after_frame';
import { known } from '@/core/utils/texts';
import { diagnostic } from '@/core/utils/log';
import { permissions } from '@/platform/permissions';
import { crashlytics } from '@/platform/services/crashlytics';
import { FacebookEvents } from '@/platform/services/facebook_events';
import { firebaseAnalytics } from '@/platform/services/firebase_analytics';
import { firebaseMessaging } from '@/platform/services/firebase_messaging';
import { MoEngage, MoEngageInbox, type InAppMessage } from '@/platform/services/moengage';
import { segment } from '@/platform/services/segment';
import { singular, type SingularConfig, type SingularLink } from '@/platform/services/singular';
import type { EventName, PropertiesOf } from './events';
import { trackFacebookEvent } from './facebook_step';
import { quietly } from '@/core/utils/quietly';
import {
  addAdvertisingToProperties,
  getAdTrackingMap,
  getAnonyID,
  visitorIds,
  type Properties,
} from './visitor';

const moEngagePlugin = new MoEngage({ deliverClicksInForeground: false });
export const moEngageInbox = new MoEngageInbox();

/**
 * Shows the in-app message for a screen, if there is one. `contexts` are the names of the screen.
 */
export function showInAppMessages(...contexts: string[]): void {
  moEngagePlugin.setCurrentContext(contexts);
  moEngagePlugin.showInApp();
}

interface EventOptions {
  /** The GA4 name of the event. Without it, Firebase gets the event's own name. */
  fbaseAnalyEveName?: string;
  /** The properties for Firebase if the event has a GA4 name. */
  parameters?: Properties;
}

/** The code that opens links from these services. It is loaded with the first link. */
type IncomingLinks = () => Promise<{
  openSingularLink(link: SingularLink): Promise<void>;
  openInAppLink(message: InAppMessage): Promise<void>;
}>;

interface ScreenProperties {
  title?: string;
  id?: number | string;
  page_no?: number;
}

/** The push token of this phone, or "NA" if it has none. */
let globalPushToken = 'NA';

/** Firebase refuses events whose names are longer or have other characters. */
const firebaseName = (name: string) => name.replaceAll(/\W/g, '_').slice(0, 40);

const userProperties = [
  'name',
  'email',
  'mobile_number',
  'dob',
  'gender',
  'anonymousId',
  'trail_id',
];

/**
 * All events go to the analytics and engagement services through here. Nothing here throws, and no
 * caller needs to wait.
 */
export const EngagementService = {
  singularConfig: undefined as SingularConfig | undefined,
  /** Set by `initFb`. Until then Facebook gets no events. */
  facebookAppEvents: undefined as FacebookEvents | undefined,

  /**
   * Sends an event to Facebook, Firebase and Segment. The ids of the shopper are added to the given
   * `properties` object.
   */
  trackEvent<N extends EventName>(
    name: N,
    properties: PropertiesOf<N>,
    options: EventOptions = {},
  ): Promise<void> {
    return quietly(async () => {
      await afterFrame();
      Object.assign(properties, await visitorIds());
      await addAdvertisingToProperties(properties);
      const { facebookAppEvents } = EngagementService;
      if (facebookAppEvents) {
        void quietly(() => trackFacebookEvent(facebookAppEvents, name, properties));
      }
      const logged = quietly(() => logToFirebase(name, properties, options));
      if (!options.fbaseAnalyEveName) await logged;
      void quietly(() => segment.track(name, properties));
    });
  },

  trackScreen(name: string, { title, id, page_no }: ScreenProperties = {}): Promise<void> {
    return quietly(async () => {
      await afterFrame();
      await firebaseAnalytics.logEvent('screen_view', {
        screen_name: name,
        userId: currentShopper.customerId,
        title: title ?? '',
        id: id ?? 0,
        page_no: page_no ?? 0,
      });
    });
  },

  identify(userId: string, traits: Properties): Promise<void> {
    return quietly(async () => {
      const { anonymousId, trail_id } = await visitorIds();
      const all = { ...traits, anonymousId, trail_id };
      await identifyToFirebase(userId, all);
      await segment.identify(userId, all);
    });
  },

  loginUser(user: UserLogin): void {
    const id = known(user.customer_id);
    if (!id) return;
    moEngagePlugin.setAlias(id);
    singular.setCustomUserId(id);
  },

  async logoutUserTrack(): Promise<void> {
    await EngagementService.trackEvent('Logout Clicked', { event_category: 'Logout' });
    EngagementService.anotherVisitor();
    await becomeGuest();
  },

  async sessionExpired(): Promise<void> {
    await EngagementService.trackEvent('Session Expired', { event_category: 'Session' });
    await becomeGuest();
  },

  /**
   * Gives the following events a new anonymous id, so that they can't be linked to the last
   * shopper.
   */
  anotherVisitor(): void {
    void quietly(() => segment.reset());
  },

  /** Starts the services. Call this before the first screen is shown. */
  async initialize(incomingLinks: IncomingLinks): Promise<void> {
    await quietly(() => startMoEngage(incomingLinks));
    EngagementService.singularConfig = {
      enableLogging: true,
      skAdNetworkEnabled: true,
      manualSkanConversionManagement: false,
      linkHandler: async (link) => (await incomingLinks()).openSingularLink(link),
    };
    await quietly(initSegmentDefaultOptions);
    await getFirebaseMessageToken();
  },

  initFb(): Promise<void> {
    return quietly(async () => {
      const tracking = await permissions.status('appTracking');
      EngagementService.facebookAppEvents = FacebookEvents;
      FacebookEvents.setAdvertiserTracking(tracking === 'granted', { collectId: true });
      FacebookEvents.setAutoLogAppEvents(true);
    });
  },

  startSingular(): void {
    const config = EngagementService.singularConfig;
    if (!config) return;
    singular.start(config);
    singular.registerDeviceTokenForUninstall(globalPushToken);
    void quietly(askForNotificationPermission);
  },

  twentySecondEvent(): void {
    moEngagePlugin.trackEvent('session_time_20sec');
  },
};

/** The only properties that Firebase gets for an event without a GA4 name. */
function defaultParameters(properties: Properties): Properties {
  const parameters: Properties = { event_category: properties.event_category ?? null };
  for (const key of ['event_label', 'Result_Load', 'section_name']) {
    const value = properties[key];
    if (value != null) parameters[key] = value;
  }
  return parameters;
}

function logToFirebase(name: string, properties: Properties, options: EventOptions): Promise<void> {
  const { fbaseAnalyEveName, parameters } = options;
  return firebaseAnalytics.logEvent(firebaseName(fbaseAnalyEveName ?? name), {
    userId: properties.customer_id,
    ...(fbaseAnalyEveName ? parameters : defaultParameters(properties)),
  });
}

async function identifyToFirebase(userId: string, traits: Properties): Promise<void> {
  await firebaseAnalytics.setUserId(userId);
  for (const name of userProperties) {
    const value = traits[name];
    await firebaseAnalytics.setUserProperty(name, value == null ? null : String(value));
  }
}

function becomeGuest(): Promise<void> {
  return quietly(async () => {
    moEngagePlugin.logout();
    singular.unsetCustomUserId();
    const anonymousId = await getAnonyID();
    await identifyToFirebase('0', {
      name: 'Guest User',
      email: 'guest',
      dob: '00-00-0000',
      mobile_number: '0',
      gender: 'guest',
      anonymousId,
      trail_id: anonymousId,
    });
  });
}

const report = (what: string) => (message: { campaignId?: unknown }) =>
  diagnostic(`${what} : ${String(message.campaignId)}`);

async function startMoEngage(incomingLinks: IncomingLinks): Promise<void> {
  moEngagePlugin.callbacks = {
    onPushClick: report('Push clicked'),
    onInAppShown: report('In-app message shown'),
    onInAppDismiss: report('In-app message dismissed'),
    onInAppClick: async (message) => {
      report('In-app message clicked')(message);
      await (await incomingLinks()).openInAppLink(message);
    },
  };
  moEngagePlugin.initialise();
  moEngagePlugin.registerForPushNotification();
  moEngagePlugin.showInApp();
  const { isKnown, customerId } = currentShopper;
  moEngagePlugin.setUniqueId(isKnown ? customerId : await getAnonyID());
}

async function initSegmentDefaultOptions(): Promise<void> {
  const device = await getAdTrackingMap();
  if (Object.keys(device).length) segment.setDefaultOptions({ context: { device } });
}

async function getFirebaseMessageToken(): Promise<void> {
  try {
    globalPushToken = (await firebaseMessaging.getToken()) ?? 'NA';
  } catch (error) {
    crashlytics.recordError(error, { fatal: true });
    globalPushToken = 'NA';
  }
}

async function askForNotificationPermission(): Promise<void> {
  const notification = await permissions.status('notification');
  const appTracking = await permissions.status('appTracking');
  if (notification === 'denied' || appTracking === 'denied') {
    await permissions.request(['notification', 'appTracking']);
  }
  if ((await permissions.status('notification')) === 'granted') {
    moEngagePlugin.pushPermissionResponse(true);
  }
}
