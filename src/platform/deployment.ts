/** What a deployment decides: read once from the build's environment files. */

const text = (value: string | undefined, fallback = ''): string => value || fallback;

const here = typeof location === 'undefined' ? 'http://localhost' : location.origin;

const siteOrigin = text(import.meta.env.VITE_SITE_ORIGIN, here);
const imageOrigin = text(import.meta.env.VITE_IMAGE_ORIGIN, siteOrigin);

const collector = __SANDBOX__ ? `${here}/collector` : undefined;

export const deployment = {
  /** A release never logs its requests. */
  isDebug: import.meta.env.DEV && import.meta.env.VITE_DEBUG === 'true',

  siteOrigin,
  imageOrigin,
  /** The host whose uploaded pictures come in any size. */
  imageDomain: new URL(imageOrigin).host,
  staticMediaOrigin: text(import.meta.env.VITE_STATIC_MEDIA_ORIGIN, imageOrigin),

  signatureKey: text(import.meta.env.VITE_SIGNATURE_KEY),
  signatureSalt: text(import.meta.env.VITE_SIGNATURE_SALT),
  signatureSeparator: text(import.meta.env.VITE_SIGNATURE_SEPARATOR),
  signaturePrefix: text(import.meta.env.VITE_SIGNATURE_PREFIX),
  headerTokenKey: text(import.meta.env.VITE_HEADER_TOKEN_KEY),
  /** What a test environment sends as X-XP-ID; production sends none. */
  environmentIds: {
    'AppEnvironment.STAGING': text(import.meta.env.VITE_STAGING_ID),
    'AppEnvironment.PREPRODUCTION': text(import.meta.env.VITE_PREPRODUCTION_ID),
  } as Record<string, string>,

  /** Empty: the host that the search service gives to the application id. */
  searchOrigin: text(import.meta.env.VITE_SEARCH_ORIGIN, __SANDBOX__ ? here : ''),
  searchAppId: text(import.meta.env.VITE_SEARCH_APP_ID),
  searchApiKey: text(import.meta.env.VITE_SEARCH_API_KEY),

  /** Shows how to give the app a permission that was refused. */
  permissionFilm: `${text(import.meta.env.VITE_VIDEO_ORIGIN, siteOrigin)}/uploads/videos/2020/Android-Access.mp4`,

  visualSearchOrigin: text(import.meta.env.VITE_VISUAL_SEARCH_ORIGIN, here),
  visualSearchPhotoKey: text(import.meta.env.VITE_VISUAL_SEARCH_PHOTO_KEY),
  visualSearchRailKey: text(import.meta.env.VITE_VISUAL_SEARCH_RAIL_KEY),

  sizeFinderOrigin: text(import.meta.env.VITE_SIZE_FINDER_ORIGIN, here),
  sizeFinderKey: text(import.meta.env.VITE_SIZE_FINDER_KEY),

  reviewsOrigin: text(import.meta.env.VITE_REVIEWS_ORIGIN, here),
  /** Where shoppers read the reviews. */
  reviewsSiteOrigin: text(import.meta.env.VITE_REVIEWS_SITE_ORIGIN, here),
  reviewsApiKey: text(import.meta.env.VITE_REVIEWS_API_KEY),
  reviewsBusinessUnit: text(import.meta.env.VITE_REVIEWS_BUSINESS_UNIT),

  remoteConfigUrl: text(
    import.meta.env.VITE_REMOTE_CONFIG_URL,
    __SANDBOX__ ? '/sandbox/remote-config' : '',
  ),

  /** The registered name of the company that packs the goods. */
  companyName: text(import.meta.env.VITE_COMPANY_NAME),
  supportEmail: text(import.meta.env.VITE_SUPPORT_EMAIL),
  supportWhatsapp: text(import.meta.env.VITE_SUPPORT_WHATSAPP),
  messagingSendLink: text(import.meta.env.VITE_MESSAGING_SEND_LINK),
  blogUrl: text(import.meta.env.VITE_BLOG_URL),
  magazineHost: text(import.meta.env.VITE_MAGAZINE_HOST),
  storeLink: text(import.meta.env.VITE_STORE_LINK),
  attributionLinkHost: text(import.meta.env.VITE_ATTRIBUTION_LINK_HOST),
  privateRelayDomain: text(import.meta.env.VITE_PRIVATE_RELAY_DOMAIN),

  /**
   * A service without a key is off. In the sandbox, all that report events do so to its collector.
   */
  googleClientId: text(import.meta.env.VITE_GOOGLE_CLIENT_ID),
  segmentOrigin: collector ?? text(import.meta.env.VITE_SEGMENT_ORIGIN, 'https://api.segment.io'),
  segmentWriteKey: text(import.meta.env.VITE_SEGMENT_WRITE_KEY),
  newRelicOrigin:
    collector ?? text(import.meta.env.VITE_NEW_RELIC_ORIGIN, 'https://bam.nr-data.net'),
  newRelicToken: text(import.meta.env.VITE_NEW_RELIC_TOKEN),
  newRelicApplicationId: text(import.meta.env.VITE_NEW_RELIC_APPLICATION_ID),
  visualSearchTrackerOrigin:
    collector ??
    text(import.meta.env.VITE_VISUAL_SEARCH_TRACKER_ORIGIN, 'https://analytics.data.visenze.com'),
} as const;
