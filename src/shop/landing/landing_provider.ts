/*
 * Fetches landing pages and reviews, and sends enquiries and newsletter requests. Pages and
 * reviews are looked up in storage first; a stored answer that is missing or unreadable leads to a
 * request, and the new answer is stored once it has been read successfully. Requests to the shop
 * go through `backendCall`, those for reviews directly through `BaseClientAPI`. Failures come back
 * as values, such as an `error` text or false, so callers have to look at the result.
 */
import {
  subcribeNewsLetterAPI,
  supportMessaegApi,
  unsubcribeNewsLetterAPI,
} from '@/shop/backend/api_urls';
import { AppConfig } from '@/shop/config/app_config';
import { prefs } from '@/core/state/preferences';
import { LandingViewModel } from './landing_model';
import { TrustReview } from './trust_review';
import {
  backendCall,
  dataMessage,
  errorOf,
  invalidField,
  topMessage,
} from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { BaseClientAPI } from '@/shop/backend/base_client_api';
import { cachePagesGlobal } from '@/shop/backend/cache_pages';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { locator } from '@/core/state/registry';
import { landingPlace } from './landing_page_tracking';
import { track } from '@/shop/tracking/track';
import { localTimeText, minutesSince } from '@/core/utils/local_time';
import type { ResponseMessage } from '@/shop/backend/response_message';
import { customSnackBar } from '@/core/popups/toast';
import { diagnostic } from '@/core/utils/log';
import { insights } from '@/shop/account/insights';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { deployment } from '@/platform/deployment';

/**
 * The greatest age at which stored reviews are used: at 30 minutes they still are, at 31 they are
 * fetched again.
 */
const REVIEW_MINUTES = 30;

const THANKS = 'Thanks for submitting';

/** The calls behind the landing pages. */
export const LandingNetworkProvider = {
  /** `fresh` skips the page in the cache. */
  async getlandingPage(path: string, { fresh = false } = {}): Promise<LandingViewModel> {
    // "/countries" and "countries" thus share one address and one stored page. Only one leading
    // slash is removed.
    const key = path.replace(/^\//, '');
    return (
      (fresh ? undefined : cachedPage(key)) ??
      backendCall<LandingViewModel>({
        label: 'landing Home Api : ',
        url: `${AppConfig.staticBaseUrl}/${key}`,
        // With a status other than 200 only a text inside `data` counts. A 404 that just says "Not
        // Found" at the top therefore gives the general failure text.
        answerText: (envelope, status) => (status === 200 ? topMessage : dataMessage)(envelope),
        recordTimeout: false,
        quiet: true,
        // The page must be read before it is stored: an unreadable one throws here and leaves the
        // stored page as it was. The envelope is stored as received because `cachedPage` passes it
        // through `fromJson` again. A `fresh` page is stored too.
        read(envelope) {
          const page = LandingViewModel.fromJson(envelope);
          cachePagesGlobal.cacheHomeOtherPage(cacheKey(key), JSON.stringify(envelope));
          return page;
        },
        fail: errorOf,
      })
    );
  },

  /** What shoppers say about the shop, from the outside service that collects it. */
  async fetchReviews(): Promise<TrustReview> {
    const { reviewsOrigin, reviewsBusinessUnit, reviewsApiKey } = deployment;
    try {
      const known = storedReviews();
      if (known) return known;
      const answer = await locator
        .find(BaseClientAPI)
        .get(`${reviewsOrigin}/v1/business-units/${reviewsBusinessUnit}/reviews?&tagValue=fav`, {
          ApiKey: reviewsApiKey,
        });
      // Another status shows a toast here and also gives an error; an exception only gives the
      // error.
      if (answer.status !== 200) {
        customSnackBar(FAILURE_TEXT);
        diagnostic('Failed to fetch reviews');
        return { error: FAILURE_TEXT };
      }
      // Taken as a text because the text itself is stored. It is parsed first, so a body that
      // can't be read never replaces stored reviews.
      const body = await answer.text();
      const reviews = TrustReview.fromJson(JSON.parse(body));
      prefs().set(storedKeys.shopReviews, body);
      // Stored along with the reviews, as `storedReviews` judges their age by it.
      prefs().set(storedKeys.shopReviewsTime, localTimeText());
      return reviews;
    } catch {
      return { error: FAILURE_TEXT };
    }
  },

  /** Sends the enquiry of a landing page. Gives true if the shop has accepted it. */
  submitWeddingOutfit(
    email: string,
    pageName: string,
    message: string,
    mobile: string,
    blockIndex: number,
    title: string,
  ): Promise<boolean> {
    return backendCall<boolean>({
      label: '',
      method: 'POST',
      url: supportMessaegApi(),
      body: { message, email, mobile },
      successToast: THANKS,
      answerText: invalidField,
      recordTimeout: false,
      changes: { whether: 'your message has reached us' },
      // Runs for an accepted enquiry, so refused ones are not tracked here. `landingPlace` counts
      // from 0: block 4 is reported as row 5, column 1.
      read() {
        const place = landingPlace(blockIndex, pageName, 0, '');
        track('Wedding Outfit in Mind Submitted', 'Landing Page', title, place);
        return true;
      },
      fail: () => false,
    });
  },

  getSubscription(email: string): Promise<ResponseMessage> {
    return newsletter(subcribeNewsLetterAPI(), email, true);
  },

  getUnSubscription(email: string): Promise<ResponseMessage> {
    return newsletter(unsubcribeNewsLetterAPI(), email, false);
  },
};

/**
 * The server chooses the paths of pages. The prefix keeps them from overwriting the app's own
 * preferences.
 */
const cacheKey = (key: string) => storedKeys.landingPage + key;

function cachedPage(key: string): LandingViewModel | undefined {
  // Undefined makes `getlandingPage` go on to the server.
  if (!remoteConfigGlobal.getBool('landing_cache')) return undefined;
  return readable(cachePagesGlobal.checkCacheHomePage(cacheKey(key)), LandingViewModel);
}

function storedReviews(): TrustReview | undefined {
  const fresh = minutesSince(prefs().getString(storedKeys.shopReviewsTime) ?? '') <= REVIEW_MINUTES;
  return fresh ? readable(prefs().getString(storedKeys.shopReviews), TrustReview) : undefined;
}

/** A stored answer; undefined if it can't be read. */
function readable<T>(stored: string | undefined, shape: { fromJson(json: unknown): T }) {
  if (!stored) return undefined;
  try {
    // Broken JSON and JSON of the wrong shape both end in the catch, and the caller then fetches a
    // new answer.
    return shape.fromJson(JSON.parse(stored));
  } catch {
    return undefined;
  }
}

/**
 * Serves both subscribing and unsubscribing; `isWanted` tells which state the shopper asked for.
 * On the shopper's own address, a `newsletterSubscribed` equal to it counts as success.
 */
function newsletter(url: string, email: string, isWanted: boolean): Promise<ResponseMessage> {
  const whether = `you ${isWanted ? 'get' : 'still get'} our e-mails`;
  // False for a guest without details, whose address is undefined.
  const isHers = email === currentShopper.details?.email;
  return backendCall<ResponseMessage>({
    label: 'Newsletter : ',
    method: 'POST',
    url,
    body: { email },
    answerText: dataMessage,
    recordTimeout: false,
    quiet: ({ kind }) => kind !== 'timeout',
    // The shop says only of the shopper's own address whether it is subscribed.
    changes: isHers
      ? insights.change(whether, ({ newsletterSubscribed }) =>
          newsletterSubscribed === isWanted ? { message: '', success: THANKS } : undefined,
        )
      : { whether },
    // A success has an empty `message` and a text in `success`; a failure has only a `message`.
    read: (envelope) => ({ message: '', success: dataMessage(envelope) ?? THANKS }),
    fail: ({ text }) => ({ message: text }),
  });
}
