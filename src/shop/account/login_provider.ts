/*
 * Signs shoppers in and out, registers them, and loads what the app needs at its start and after a
 * sign-in. Password, code, registration and Google sign-ins all pass through signIn, which alone
 * makes the user of the answer the current shopper; the public methods add tracking and, except
 * for registration, load the bag counts. Calls that answer with just a text go through ask.
 * Failures come back as values with an error or message, so callers check success or error instead
 * of catching. Calls that change something at the shop name that change in `changes`, for the case
 * that the answer is lost.
 */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import {
  accountsInsightsApi,
  bootstrapAPI,
  forgotPasswordApi,
  loginApi,
  logoutApi,
  optSendApi,
  otpVerifyApi,
  registerApi,
  socialAccountLoginApi,
} from '@/shop/backend/api_urls';
import { AppConfig } from '@/shop/config/app_config';
import { quietly } from '@/core/utils/quietly';
import { AccountInsightsModel } from '@/shop/shopper/account_insights_model';
import { IntroModelList } from './intro_model_list';
import { dataOf, type JsonObject } from '@/core/utils/json_record';
import { Registration } from './registration';
import { makeRoomFor } from './forget_shopper';
import { leaving } from './leaving';
import { rememberedSignIn } from './remembered_sign_in';
import { SocialLoginModel } from './social_login_model';
import { UserLogin } from '@/shop/shopper/user_login';
import {
  backendCall,
  dataMessage,
  invalidField,
  isUnheard,
  topMessage,
  type BackendCall,
  type Failure,
} from '@/shop/backend/backend_call';
import { BaseClientAPI } from '@/shop/backend/base_client_api';
import { changesSoFar, PATIENCE } from '@/shop/backend/owner';
import { prefs } from '@/core/state/preferences';
import { locator } from '@/core/state/registry';
import { InternetConnection } from '@/core/state/connectivity';
import { FAILURE_TEXT, OFFLINE_TEXT, TIMEOUT_TEXT } from '@/core/state/failure_texts';
import { isTimeout, REQUEST_LIMIT } from '@/shop/backend/metered_request';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { globalEmailSubscribed } from '@/shop/shopper/email_subscription';
import { SessionDetails } from '@/shop/shopper/session_details';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { takeLocation } from './take_location';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { base64OfText } from '@/core/utils/base64';
import type { ResponseMessage } from '@/shop/backend/response_message';
import { known } from '@/core/utils/texts';
import { within } from '@/core/utils/within';
import { googleSignIn } from '@/platform/google_sign_in';
import { crashlytics } from '@/platform/services/crashlytics';

const SIGNED_OUT: ResponseMessage = { message: '', success: 'Logged Out Successfully' };

/**
 * What differs from call to call. signIn and ask add the method, the reading of the answer and the
 * handling of failures.
 */
type Call<T> = Pick<BackendCall<T>, 'label' | 'url' | 'body' | 'answerText' | 'changes'>;

/**
 * If the shop refuses an entry of a form, the status isn't 200 and the reason is beside the entry.
 */
const refusedEntry = (envelope: JsonObject, status: number) =>
  status === 200 ? dataMessage(envelope) : invalidField(envelope);

/**
 * Without a password, the shopper has already proved with a code that the e-mail address is hers.
 */
const loginCall = (email: string, password: string | undefined) => ({
  label: 'Login : ',
  url: loginApi(),
  body: password
    ? { email, password: base64OfText(password), type: 'password' }
    : { email, type: 'otp' },
  answerText: refusedEntry,
});

/** The calls of the account service. */
export const LoginProvider = {
  /** The bootstrap: a session, the shopper's country and currency, contacts and the side menu. */
  getIntroScreenList(): Promise<IntroModelList> {
    // Only a 403 means that the shop has refused the session. After other failures, `refused` is
    // false and the session may still be good.
    const isRefused = ({ status }: Failure) => status === 403;
    // Read before the request leaves, so that the answer can be matched with the session it was
    // asked for. If another id is stored by then, the answer is dropped and neither location nor
    // menu is touched.
    const trailId = prefs().getString(storedKeys.trailId);
    return backendCall<IntroModelList>({
      label: 'Intro List Api hit : ',
      url: bootstrapAPI(),
      answerText: (envelope, status) =>
        status === 200 ? dataMessage(envelope) : topMessage(envelope),
      timeoutText: FAILURE_TEXT,
      // After a lost sign-out, she has read that nobody knows yet whether she is signed out.
      quiet: (failure) => isRefused(failure) || leaving.isWanted,
      read: (envelope, answer) => {
        // She has signed in since, or a later question was answered first.
        if (prefs().getString(storedKeys.trailId) !== trailId) return {};
        const boot = IntroModelList.fromJson(envelope);
        void SessionDetails.saveTrailId(answer.headers.get('x-trail-id'));
        takeLocation(boot);
        LoginProvider.keepForLater(boot);
        return boot;
      },
      fail: (failure) => ({ refused: isRefused(failure) }),
    });
  },

  /** Updates the counts, hearts and bag checks of the whole app. */
  async getBagCount(): Promise<AccountInsightsModel> {
    // Taken before the request, for the comparison when the answer arrives.
    const changes = changesSoFar();
    return backendCall<AccountInsightsModel | Promise<AccountInsightsModel>>({
      label: 'Bag Count : ',
      url: accountsInsightsApi(),
      answerText: (envelope, status) => (status === 200 ? topMessage(envelope) : undefined),
      timeoutText: FAILURE_TEXT,
      // Failures that the shop has answered are never shown, being offline is, and the rest, such
      // as a timeout, only in debug mode.
      quiet: ({ kind }) => kind === 'answered' || (kind !== 'offline' && !AppConfig.isDebug),
      // If the count of changes was 4 at the request and is 5 now, the old answer is thrown away
      // and the counts are asked for again. The new call notes the 5, so it ends as soon as no
      // change comes in between.
      read(envelope) {
        // These counts may be older than a change that the shop has confirmed since.
        if (changes !== changesSoFar()) return LoginProvider.getBagCount();
        const insights = AccountInsightsModel.fromJson(envelope);
        // Without data, the counts and hearts of the app stay as they were.
        if (insights.data) {
          BagCount.adopt(insights.data);
          globalEmailSubscribed.value = insights.data.newsletterSubscribed;
        }
        return insights;
      },
      fail: ({ status, text }) => ({
        error: status === 401 || status === 403 ? 'Logged Out Successfully' : text,
      }),
    });
  },

  async loginWithCredentials(
    email: string,
    password: string | undefined,
    fromCart: boolean,
  ): Promise<UserLogin> {
    // An empty password counts as none, just as in loginCall, so the tracked method agrees with
    // the type that is sent.
    const method = password ? 'email' : 'OTP';
    const user = await LoginProvider.signIn({
      ...loginCall(email, password),
      refused(failure) {
        const message = dataMessage(failure.envelope ?? {}) ?? FAILURE_TEXT;
        void UserTrackingDetails.trackSigningFailure(email, fromCart, message, method);
        // With a 403 the shop has refused her session, not the password.
        const isJudged = !isUnheard(failure) && failure.status !== 403;
        // Only the remembered password itself is forgotten when the shop turns it down. If she
        // mistypes another one, the remembered one stays. The first check keeps a sign-in by code
        // out of this.
        const isRemembered = password && password === rememberedSignIn.passwordOf(email);
        if (isRemembered && isJudged) void rememberedSignIn.forgetPassword();
      },
    });
    if (!user.success) return user;
    // The pages that open next show these counts, so they are waited for, but with a limit. The
    // result isn't looked at: she is signed in even if the counts fail to load.
    await within(PATIENCE, LoginProvider.getBagCount());
    void UserTrackingDetails.identityUserTracking(user);
    void UserTrackingDetails.trackSingInSuccess(
      user.customer_id ?? '',
      known(user.email) ?? '',
      fromCart,
      method,
    );
    return user;
  },

  // A success signs the shopper in as well, because the call goes through signIn. Unlike the other
  // ways in, it doesn't load the bag counts.
  async registrationApi(registration: Registration, fromCart: boolean): Promise<UserLogin> {
    const { email } = registration;
    const user = await LoginProvider.signIn({
      label: 'Registration : ',
      url: registerApi(),
      body: Registration.toJson(registration),
      changes: {
        whether: 'your account was made',
        // If the account was made, the shopper can sign in to it.
        async find() {
          // Tells a clear no from silence. signIn calls `refused` only if the shop has answered
          // with an envelope, so after a lost connection this stays false.
          let isRefused = false;
          // There is nothing else that she could do, so she waits as long as it takes.
          const user = await LoginProvider.signIn({
            ...loginCall(email, registration.password),
            refused: (failure) => (isRefused = !isUnheard(failure)),
          });
          // There are three outcomes: a user means that the account exists, an empty object that
          // the shop knows no such account, and undefined that nobody can tell yet.
          if (user.success) return { result: user };
          return isRefused ? {} : undefined;
        },
      },
      answerText: (envelope, status) =>
        status === 400 ? invalidField(envelope) : dataMessage(envelope),
      refused: ({ text }) => UserTrackingDetails.trackSingUpFailure(email, fromCart, text, 'email'),
    });
    if (!user.success) return user;
    void UserTrackingDetails.identityUserTracking(user);
    void UserTrackingDetails.trackSingUpSuccess(known(user.email) ?? '', fromCart, 'email');
    return user;
  },

  /**
   * Signs in with an account that Google has confirmed. If the shop doesn't know the account, it
   * registers it.
   */
  async socialLoginApi(
    fromCart: boolean,
    isSignIn: boolean,
    account: SocialLoginModel,
    { fromPopup }: { fromPopup?: string } = {},
  ): Promise<UserLogin> {
    const { email = '', type = '' } = account;
    const user = await LoginProvider.signIn({
      label: 'Social login : ',
      url: socialAccountLoginApi(),
      body: SocialLoginModel.toJson(account),
      answerText: dataMessage,
      // Before an answer names the action, only the page that she came from tells whether this was
      // meant as a sign-in or a registration.
      refused: ({ text }) =>
        isSignIn
          ? UserTrackingDetails.trackSigningFailure(email, fromCart, text, type)
          : UserTrackingDetails.trackSingUpFailure(email, fromCart, text, type),
    });
    if (!user.success) return user;
    await within(PATIENCE, LoginProvider.getBagCount());
    void UserTrackingDetails.identityUserTracking(user);
    const ownEmail = known(user.email) ?? '';
    // The shop's answer decides here, not isSignIn: a shopper who wanted to sign in may just have
    // been registered.
    if (user.action === 'login') {
      const id = user.customer_id ?? '';
      void UserTrackingDetails.trackSingInSuccess(id, ownEmail, fromCart, type, { fromPopup });
    } else void UserTrackingDetails.trackSingUpSuccess(ownEmail, fromCart, type);
    return user;
  },

  // Gets the account from Google only; the shop hears of it when the result is passed to
  // socialLoginApi. Callers must check `error` first, since the other fields are missing then.
  async loginGoogle(fromCart: boolean, isSignIn: boolean): Promise<SocialLoginModel> {
    if (!(await InternetConnection.checkInternet())) return { error: OFFLINE_TEXT };
    try {
      // An earlier Google account is signed out first, so that the sign-in below starts afresh. If
      // that fails, the sign-in goes ahead.
      await quietly(() => googleSignIn.signOut());
      const account = await googleSignIn.signIn(AbortSignal.timeout(REQUEST_LIMIT));
      // No account means that she has closed Google's dialog. This is tracked but not recorded as
      // an error.
      if (!account) {
        UserTrackingDetails.trackCommonAuthEvent(isSignIn ? 'Login Failure' : 'Signup Failure', {
          fromCart,
          label: 'Google Sign In Cancelled',
        });
        return { error: 'Google Login Failed' };
      }
      return {
        email: account.email,
        token: account.idToken,
        name: account.displayName,
        type: 'gmail',
        social_id: bytesToHex(md5(utf8ToBytes(account.id))),
      };
    } catch (error) {
      // The signal above ends a sign-in that takes too long. That is expected now and then, so it
      // isn't reported to Crashlytics.
      if (isTimeout(error)) return { error: TIMEOUT_TEXT };
      crashlytics.recordError(error);
      return { error: FAILURE_TEXT };
    }
  },

  /** `intent` names what the code is for. */
  sendOTP(email: string, intent: string): Promise<ResponseMessage> {
    return LoginProvider.ask({
      label: 'Sending a code : ',
      url: optSendApi(intent),
      body: { intent, communicator: 'email', email },
      answerText: refusedEntry,
      changes: { whether: 'a code is on its way' },
    });
  },

  verifyOTP(email: string, intent: string, otp: number): Promise<ResponseMessage> {
    return LoginProvider.ask({
      label: 'Verifying a code : ',
      url: otpVerifyApi(intent),
      body: { intent, communicator: 'email', email, otp },
      answerText: dataMessage,
      changes: { whether: 'your code was accepted' },
    });
  },

  forgetPasswordApi(email: string): Promise<ResponseMessage> {
    return LoginProvider.ask({
      label: 'Forgotten password : ',
      url: forgotPasswordApi(),
      body: { email },
      answerText: dataMessage,
      changes: { whether: 'a mail is on its way' },
    });
  },

  /** Signs out at the shop only. The caller removes the shopper's data from the device. */
  logout(): Promise<ResponseMessage> {
    // The shop doesn't close a session that has ended before, but she is signed out all the same.
    const isOut = ({ status }: Failure) => status === 403 || currentShopper.isGuest;
    // A failure for which isOut holds is neither shown nor returned as one: she wanted to be
    // signed out, and she is.
    return backendCall<ResponseMessage>({
      label: 'Logout : ',
      method: 'POST',
      url: logoutApi(),
      body: {},
      answerText: topMessage,
      quiet: isOut,
      changes: {
        whether: 'you are signed out',
        // If the answer is lost, the session itself is asked. Still signed in means that the
        // sign-out didn't happen, hence the empty object; undefined leaves the question open.
        async find() {
          const isIn = await locator.find(BaseClientAPI).session.isStillIn();
          return isIn === undefined ? undefined : isIn ? {} : { result: SIGNED_OUT };
        },
      },
      read: () => SIGNED_OUT,
      fail: (failure) => (isOut(failure) ? SIGNED_OUT : { message: failure.text }),
    });
  },

  /** A success signs the shopper in everywhere in the app. A failure changes nothing. */
  signIn({
    refused,
    ...call
  }: Call<UserLogin> & { refused: (failure: Failure) => unknown }): Promise<UserLogin> {
    return backendCall<UserLogin>({
      ...call,
      method: 'POST',
      quiet: true,
      recordTimeout: false,
      // The order matters. An answer without a customer id throws before anything is changed.
      // makeRoomFor compares the user with the last customer, so it must run before signedIn
      // replaces her, and it clears stored data, so the new session id is saved after it.
      read: (envelope, answer) => {
        const user = UserLogin.fromJson(dataOf(envelope));
        if (!known(user.customer_id)) throw new TypeError('The answer names no customer');
        makeRoomFor(user);
        void SessionDetails.saveTrailId(answer.headers.get('x-trail-id'));
        currentShopper.signedIn(user);
        return user;
      },
      fail(failure) {
        // Without an envelope the shop has judged nothing, so a lost connection is neither tracked
        // as a refusal nor costs her the remembered password.
        if (failure.envelope) refused(failure);
        return { error: failure.text };
      },
    });
  },

  /** For calls that answer with a text. The caller shows it. */
  ask(call: Call<ResponseMessage>): Promise<ResponseMessage> {
    // Shows no toast of its own, since the caller shows the text. On success `message` is empty
    // and the text is in `success`; on failure it is in `message`.
    return backendCall<ResponseMessage>({
      ...call,
      method: 'POST',
      quiet: true,
      recordTimeout: false,
      read: (envelope) => ({ message: '', success: dataMessage(envelope) }),
      // An empty text would count as a success.
      fail: ({ text }) => ({ message: text || FAILURE_TEXT }),
    });
  },

  // Stores the contacts, screens and menu for later use. If the answer has no readable screens or
  // menu, those stored earlier are kept rather than overwritten with nothing.
  keepForLater(boot: IntroModelList): void {
    const { whatsappLink, supportEmail, supportMobile } = boot;
    void SessionDetails.saveSupportDetails(whatsappLink, supportEmail, supportMobile);
    if (boot.introductoryScreens) void SessionDetails.saveIntroScreens(boot.introductoryScreens);
    if (boot.sideNavigation) void SessionDetails.saveSideNavigation(boot.sideNavigation);
  },
};
