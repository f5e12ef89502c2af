/** What a deployment decides: read once from the build's environment files. */

const env = import.meta.env;

const text = (value: string | undefined, fallback = ''): string => value || fallback;

const here = typeof location === 'undefined' ? 'http://localhost' : location.origin;

const siteOrigin = text(env.VITE_SITE_ORIGIN, here);
const imageOrigin = text(env.VITE_IMAGE_ORIGIN, siteOrigin);

export const settings = {
  /** True while the app talks to the sandbox; its pages may then watch and steer the app. */
  sandbox: env.VITE_SANDBOX === 'true',

  siteOrigin,
  imageOrigin,
  /** The host whose uploaded pictures come in any size. */
  imageDomain: new URL(imageOrigin).host,
  staticMediaOrigin: text(env.VITE_STATIC_MEDIA_ORIGIN, imageOrigin),

  signatureKey: text(env.VITE_SIGNATURE_KEY),
  signatureSalt: text(env.VITE_SIGNATURE_SALT),
  signatureSeparator: text(env.VITE_SIGNATURE_SEPARATOR),
  signaturePrefix: text(env.VITE_SIGNATURE_PREFIX),
  headerTokenKey: text(env.VITE_HEADER_TOKEN_KEY),
  /** What a test environment sends as X-XP-ID; production sends none. */
  environmentIds: {
    'AppEnvironment.STAGING': text(env.VITE_STAGING_ID),
    'AppEnvironment.PREPRODUCTION': text(env.VITE_PREPRODUCTION_ID),
  } as Record<string, string>,

  /** Empty: the host that the search service gives to the application id. */
  searchOrigin: text(env.VITE_SEARCH_ORIGIN, env.VITE_SANDBOX === 'true' ? here : ''),
  searchAppId: text(env.VITE_SEARCH_APP_ID),
  searchApiKey: text(env.VITE_SEARCH_API_KEY),
  testSearchAppId: text(env.VITE_TEST_SEARCH_APP_ID),
  testSearchApiKey: text(env.VITE_TEST_SEARCH_API_KEY),

  visualSearchOrigin: text(env.VITE_VISUAL_SEARCH_ORIGIN, here),
  visualSearchPhotoKey: text(env.VITE_VISUAL_SEARCH_PHOTO_KEY),
  visualSearchRailKey: text(env.VITE_VISUAL_SEARCH_RAIL_KEY),

  reviewsOrigin: text(env.VITE_REVIEWS_ORIGIN, here),
  /** Where shoppers read the reviews. */
  reviewsSiteOrigin: text(env.VITE_REVIEWS_SITE_ORIGIN, here),
  reviewsApiKey: text(env.VITE_REVIEWS_API_KEY),
  reviewsBusinessUnit: text(env.VITE_REVIEWS_BUSINESS_UNIT),

  remoteConfigUrl: text(env.VITE_REMOTE_CONFIG_URL),

  supportEmail: text(env.VITE_SUPPORT_EMAIL),
  supportWhatsapp: text(env.VITE_SUPPORT_WHATSAPP),
  messagingSendLink: text(env.VITE_MESSAGING_SEND_LINK),
  blogUrl: text(env.VITE_BLOG_URL),
  magazineHost: text(env.VITE_MAGAZINE_HOST),
  storeLink: text(env.VITE_STORE_LINK),
  attributionLinkHost: text(env.VITE_ATTRIBUTION_LINK_HOST),
  privateRelayDomain: text(env.VITE_PRIVATE_RELAY_DOMAIN),

  segmentWriteKey: text(env.VITE_SEGMENT_WRITE_KEY),
  newRelicToken: text(env.VITE_NEW_RELIC_TOKEN),
  engagementAppId: text(env.VITE_ENGAGEMENT_APP_ID),
  attributionApiKey: text(env.VITE_ATTRIBUTION_API_KEY),
  attributionSecret: text(env.VITE_ATTRIBUTION_SECRET),
} as const;
