/**
 * The keys of all that the app stores on the phone, by what removes it. Their texts never change,
 * because phones hold values under them.
 */

/** Removed when her session ends, whether she signs out or the shop has ended it. */
const untilSessionEnds = {
  userDetails: 'userDetails',
  recentlyViewed: 'recently-viewed',
  signUpSheet: 'show_signup_bottom_sheet',
};

/**
 * Removed when she signs out, or someone else signs in. If only her session has ended, she finds it
 * again. The same holds for every key that isn't in this file.
 */
const untilSignOut = {
  /** Whose session has ended without a sign-out. */
  lastCustomer: 'LastCustomerId',
  email: 'email_address',
  searches: 'search_history',
  /** Begins the keys of listings. The rest tells who has asked for what. */
  listing: 'vemracache',
  /** Begins the keys of the measurements for a product's size. */
  measurements: 'custom_size_',
  /** The number of the order of which she has heard last. */
  toldOrder: 'told-order',
  /** Since when she wants to be signed out. */
  leavingSince: 'leaving-since',
};

/** Removed by neither: it says nothing of her, or is written anew for the next person. */
const staying = {
  trailId: 'XTrailId',
  customerId: 'CustomerId',
  loginStatus: 'loginStatus',
  guest: 'browseAsGuest',
  guestCounter: 'guestCounter',
  firstSignInSheetDone: 'firstTimeLoginPop',
  hasSignedOut: 'localLoggedOutState',
  /** Only she hears of her order when she is back. Her notes in it are removed. */
  orderUnderWay: 'order-under-way',

  headerToken: 'r4token',
  headerTokenTime: 'r4tokenTime',
  whatsAppSupport: 'whatsAppSupport',
  emailSupport: 'emailSupport',
  mobileSupport: 'mobileSupport',
  sideNavigation: 'sideNavigation',
  introScreens: 'introScreens',
  introHeader: 'header',
  introContent: 'content',
  introImage: 'img',
  countries: 'countries',
  shopReviews: 'trustReviewData',
  shopReviewsTime: 'trustReviewTime',
  pictureRatios: 'pictureRatios',

  updateAnswered: 'isUpdateChecked',
  orderSeen: 'orderPageVisited',
  ratingAnswered: 'thankYouVisted',
  ratingAnsweredAt: 'inAppReviewTime',
};

/** These stay, too. Each begins the keys of several values. */
const stayingGroups = {
  landingPage: 'landing/',
};

export const storedKeys = { ...untilSessionEnds, ...untilSignOut, ...staying, ...stayingGroups };

/** In the protected store. */
export const credentialKeys = {
  /** Fills in her next sign-in. Removed when someone else signs in. */
  email: 'UserEmail',
  /** Removed when she signs out, too. */
  password: 'UserPassword',
};

/** Only early versions of the app have used them. */
const disused = [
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

export const removedWithSession = [...Object.values(untilSessionEnds), ...disused];

export const isRemovedBySignOut = (key: string): boolean =>
  !Object.values(staying).includes(key) &&
  !Object.values(stayingGroups).some((group) => key.startsWith(group));
