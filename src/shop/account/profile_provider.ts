/*
 * Sends the requests of the account area and the address form through `backendCall`, and turns
 * each answer into a model or a short result. A refusal or failure comes back in that result, as
 * an `error`, a `message` or a missing value, so callers look at its fields. The methods that put
 * the customer's id into a url ask `isSentToSignIn` first, directly or through `ofShopper` or
 * `balanceCall`. Calls that change something describe it in `changes`, in some cases with a way to
 * look up whether it has happened. Profile answers pass through `keptDetails`, which also updates
 * the current shopper.
 */
import {
  addProdWishlistApi,
  autoCompletePincodeApi,
  changePasswordApi,
  chechoutAddressListApi,
  checkOutAddApi,
  checkOutUpdateAddApi,
  countriesApi,
  deleteAccountIOSPutApi,
  getPointsApi,
  getWishlistNodeApi,
  loyaltyPointsApi,
  profileGetApi,
  removeAddressApi,
  resetPasswordApi,
  stateCountryApi,
  transationHistoryApi,
} from '@/shop/backend/api_urls';
import { AddressModel } from './address_model';
import { PinCodeListModel } from './pin_code_list_model';
import { ProfileAddress } from './profile_address';
import { CountryCurrencyList } from '@/shop/country/country_currency_list';
import {
  dataOf,
  ints,
  isSameJson,
  list,
  required,
  textForm,
  type JsonObject,
} from '@/core/utils/json_record';
import { PointsList } from './points_list';
import { TransactionHistory } from './transaction_history';
import { UserLogin } from '@/shop/shopper/user_login';
import { EMPTY_WISHLIST, WishlistListingModel } from './wishlist_listing_model';
import type { PageContext } from '@/core/navigation/page_context';
import {
  backendCall,
  dataCode,
  dataMessage,
  errorOf,
  invalidField,
  topMessage,
  type BackendCall,
  type Failure,
} from '@/shop/backend/backend_call';
import { Owner, PATIENCE } from '@/shop/backend/owner';
import { saysSuccessInAnyCase } from '@/shop/backend/service_manners';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { cacheCountryPage } from '@/shop/country/cached_countries';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { base64OfText } from '@/core/utils/base64';
import type { ResponseMessage, VemraResponseMessage } from '@/shop/backend/response_message';
import { addresses, hasAddress, isKept, type AddressEntry } from './addresses';
import { insights } from './insights';
import { rememberedSignIn } from './remembered_sign_in';
import { saveEmailLocally } from './email_address';
import { known } from '@/core/utils/texts';
import { LOGGED_OUT, ToastMsg } from './toast_msg';
import { customSnackBar } from '@/core/popups/toast';

const WRONG_PASSWORD = 708;
const LINK_EXPIRED = 'Password Reset Link Expired or Invalid';

const NO_ADDRESS = 'No Address Found';
/** How the shop says that the shopper has no address yet. */
const noAddressTexts = [NO_ADDRESS, 'Address Not Found'];

const wishlistItems = required(list('wishlist_items', ints));

/**
 * `addition` and `removal` have the same keys, so that `addRemoveProToWishlist` can pick one of
 * them and use its parts without asking again which it is.
 */
const addition = {
  method: 'POST',
  successCode: 1503,
  whether: 'it is on your wishlist',
  done: 'Added to your Wishlist',
  failureText: 'Failed to add to your Wishlist',
} as const;

const removal = {
  method: 'PUT',
  successCode: 1504,
  whether: 'it is still on your wishlist',
  done: 'Removed from your Wishlist',
  failureText: 'Failed to remove from your Wishlist',
} as const;

/** The calls behind the account area and the address form. */
export const ProfileProvider = {
  /** The countries that the shop ships to or, with a country's id, its states. */
  autoCompleteCountryState({
    countryID,
  }: { countryID?: number } = {}): Promise<CountryCurrencyList> {
    const states = countryID !== undefined;
    return backendCall<CountryCurrencyList>({
      label: `Getting List of ${states ? 'state' : 'Country'} `,
      url: states ? stateCountryApi(countryID) : countriesApi(),
      succeeds: saysSuccessInAnyCase,
      answerText: dataMessage,
      recordTimeout: false,
      read(envelope) {
        const countries = CountryCurrencyList.fromJson(envelope);
        // States are read into the same model as countries, so without this condition the states
        // of one country would be handed to the cache as the list of countries.
        if (!states) cacheCountryPage(countries);
        return countries;
      },
      fail: ({ text }) => ({ message: text }),
    });
  },

  /**
   * The places that a postal code belongs to; none if the shop doesn't know the code or can't be
   * reached.
   */
  autoCompletePincode(postalCode: string): Promise<PinCodeListModel> {
    return backendCall<PinCodeListModel>({
      label: 'Getting List of pincodes ',
      url: autoCompletePincodeApi(postalCode),
      recordTimeout: false,
      quiet: true,
      read: (envelope) => PinCodeListModel.fromJson(envelope),
      // A failure gives a model without `data`, so a caller must be ready for that as well as for
      // an empty list.
      fail: () => ({}),
    });
  },

  getCheckoutAddressList(): Promise<ProfileAddress> {
    return backendCall<ProfileAddress>({
      label: 'Getting Checkout Address : ',
      url: chechoutAddressListApi(),
      // With status 200, a missing message is replaced by NO_ADDRESS. `saysNoAddress` then holds,
      // and `fail` gives two empty lists instead of an error. With any other status no text is
      // taken from the answer.
      answerText: (envelope, status) =>
        status === 200 ? (dataMessage(envelope) ?? NO_ADDRESS) : undefined,
      recordTimeout: false,
      // By then, the page has long offered to try again.
      quiet: (failure, waited) => waited >= PATIENCE || saysNoAddress(failure),
      read: (envelope) => ProfileAddress.fromJson(envelope),
      fail: (failure) =>
        saysNoAddress(failure)
          ? { data: { shippingAddresses: [], billingAddresses: [] } }
          : errorOf(failure),
    });
  },

  addUpadteAddress(address: AddressEntry, isEdit: boolean): Promise<VemraResponseMessage> {
    // There is no page context here to open the sign-in page with, unlike in `removeAddress`. A
    // guest gets a toast and an error, and nothing is sent.
    if (currentShopper.isGuest) {
      customSnackBar(LOGGED_OUT);
      return Promise.resolve({ error: LOGGED_OUT });
    }
    const success = `Your Address ${isEdit ? 'Updated' : 'Added'} Successfully`;
    // Used in two places: by `read` for a normal answer, and by `changes` once `isKept` finds the
    // address in the book. Either way the e-mail address is handed on for storing, an absent one
    // as an empty text.
    const saved = () => {
      saveEmailLocally(address.email ?? '');
      return { error: '', success };
    };
    return backendCall<VemraResponseMessage>({
      label: `${isEdit ? 'Updating' : 'Adding'} Address : `,
      method: isEdit ? 'PUT' : 'POST',
      url: isEdit ? checkOutUpdateAddApi(address.id ?? 0) : checkOutAddApi(),
      body: { ...AddressModel.toJson({ ...address, selected: false }), selected: null },
      answerText: (envelope, status) =>
        status === 200 ? invalidField(envelope) : dataMessage(envelope),
      recordTimeout: false,
      successToast: success,
      changes: {
        ...addresses.change(
          'your address was saved',
          (book) => (isKept(address, book) ? saved() : undefined),
          'any',
        ),
        isAddition: !isEdit,
      },
      read: saved,
      fail: errorOf,
    });
  },

  async removeAddress(context: PageContext, addressId: number): Promise<ResponseMessage> {
    // Has to come before the url is built, since that takes the customer's id from the current
    // shopper.
    if (await isSentToSignIn(context)) return { message: LOGGED_OUT };
    const success = 'Your Address Removed Successfully';
    const result = await backendCall<ResponseMessage>({
      label: 'Removing Address : ',
      method: 'POST',
      url: removeAddressApi(currentShopper.customerId, addressId),
      answerText: dataMessage,
      timeoutText: FAILURE_TEXT,
      changes: addresses.change(
        'your address was removed',
        (book) => (hasAddress(book, addressId) ? undefined : { message: '', success }),
        'any',
      ),
      read: () => ({ message: '', success }),
      fail: ({ text }) => ({ message: text }),
    });
    // `success` is set by a normal answer, and also when the address book no longer has the
    // address. A failure has only a `message`, so it shows no toast here.
    if (result.success) ToastMsg.getLoginSuccess(result.success);
    return result;
  },

  async accountDetails(context: PageContext): Promise<UserLogin> {
    const user = await ofShopper(context, (customerId) => ({
      label: 'Getting profile : ',
      method: 'GET',
      url: profileGetApi(customerId),
      failureText: 'Failed to fetch Account Details',
      read: keptDetails,
    }));
    // The tracking isn't awaited, so the caller gets the details without waiting for it.
    if (user.success) void UserTrackingDetails.identityUserTracking(user);
    return user;
  },

  /** `filledFields` is the number of details that the shopper has filled in. */
  async updateAccountDetails(
    context: PageContext,
    user: UserLogin,
    filledFields: number,
  ): Promise<UserLogin> {
    // No method is given, so `ofShopper` uses PUT on the url that `accountDetails` reads with GET.
    // The lookup in `changes` compares the two request bodies, not the models, so only fields that
    // are sent can make a difference.
    const saved = await ofShopper(context, (customerId) => ({
      label: 'Updating the profile : ',
      url: profileGetApi(customerId),
      body: UserLogin.toBody(user),
      answerText: invalidField,
      changes: details.change('your details are saved', (kept) =>
        isSameJson(UserLogin.toBody(kept), UserLogin.toBody(user)) ? kept : undefined,
      ),
      read: keptDetails,
    }));
    // A failure is returned as it is, before the toast and the tracking. What follows uses
    // `saved`, the details as the shop answered them, not what was typed.
    if (!saved.success) return saved;
    ToastMsg.getLoginSuccess('Details updated successfully');
    UserTrackingDetails.trackProfileUpdated(saved, filledFields);
    void UserTrackingDetails.identityUserTracking(saved);
    return saved;
  },

  async changePassword(context: PageContext, current: string, changed: string): Promise<UserLogin> {
    const result = await ofShopper(context, (customerId) => ({
      label: 'Changing the password : ',
      url: changePasswordApi(customerId),
      body: { current_password: base64OfText(current), new_password: base64OfText(changed) },
      // The shop's message is passed on as it is for a wrong current password, told by the code
      // 708 in the data. Any other refusal is left to `invalidField`.
      answerText: (envelope) =>
        dataCode(envelope) === WRONG_PASSWORD ? dataMessage(envelope) : invalidField(envelope),
      changes: {
        whether: 'your password has changed',
        // The sign-in page would otherwise still fill in the password, which may be the old one.
        find: async () => void (await rememberedSignIn.forget()),
      },
      read: () => ({ success: 'Password Changed Successfully' }),
    }));
    if (result.success) ToastMsg.getLoginSuccess(result.success);
    return result;
  },

  async deleteAccountReq(context: PageContext): Promise<ResponseMessage> {
    if (await isSentToSignIn(context)) return { message: 'Logged Out Successfully' };
    const success =
      'We have received your account deletion request and your data will be removed as soon as possible and no later than 30 days.';
    // Success means only that the request was received. This method itself neither signs the
    // shopper out nor clears anything on the device.
    return backendCall<ResponseMessage>({
      label: 'Deleting Account : ',
      method: 'PUT',
      url: deleteAccountIOSPutApi(currentShopper.customerId),
      body: {},
      answerText: topMessage,
      recordTimeout: false,
      successToast: success,
      changes: { whether: 'your request has arrived' },
      read: () => ({ message: '', success }),
      fail: ({ text }) => ({ message: text }),
    });
  },

  /**
   * Sets a new password with the two values of a reset link. Gives the account that it belongs to.
   */
  resetPassword(id: string, key: string, password: string): Promise<PasswordReset> {
    return backendCall<PasswordReset>({
      label: 'Resetting the password : ',
      method: 'PUT',
      url: resetPasswordApi(),
      body: { password: base64OfText(password), reset_key: key, id },
      recordTimeout: false,
      quiet: true,
      changes: { whether: 'your password has changed' },
      read: (envelope) => ({ message: '', email: known(textForm(dataOf(envelope).email)) }),
      fail({ kind, status, text }) {
        // An empty text would count as a success.
        if (kind !== 'refused') return { message: text || FAILURE_TEXT };
        // The shop's own text isn't used for a refusal. One with status 200 is taken for a link
        // that no longer works, while one with status 500, for example, gives the general text.
        return { message: status === 200 ? LINK_EXPIRED : FAILURE_TEXT };
      },
    });
  },

  /** The shopper's wallet and credit. */
  getPointsList(context: PageContext): Promise<Partial<PointsList>> {
    return balanceCall(context, getPointsApi, PointsList);
  },

  getLoyaltyPointsList(context: PageContext): Promise<Partial<PointsList>> {
    return balanceCall(context, loyaltyPointsApi, PointsList);
  },

  getTransactionHistory(context: PageContext, isLoyalty: boolean): Promise<TransactionHistory> {
    const url = (customerId: string) => transationHistoryApi(customerId, isLoyalty);
    return balanceCall(context, url, TransactionHistory);
  },

  /** One page of the wishlist, counted from 1. An empty one counts as a failure. */
  getWishListNode(page: number): Promise<WishlistListingModel> {
    return backendCall<WishlistListingModel>({
      label: 'Wishlisting-Node : ',
      url: getWishlistNodeApi(page),
      answerText: (envelope, status) => (status === 200 ? topMessage(envelope) : undefined),
      quiet: true,
      recordTimeout: false,
      read(envelope) {
        const answer = WishlistListingModel.fromJson(envelope);
        // Missing data and a list of length 0 both fail this test and give the shared
        // EMPTY_WISHLIST; a list with one product is enough to give the answer itself.
        return answer.data?.list.length ? answer : EMPTY_WISHLIST;
      },
      // A refusal that has the empty wishlist's own text gives the same object as an empty list
      // does in `read`, so callers have a single case to handle.
      fail: (failure) =>
        failure.text === EMPTY_WISHLIST.error ? EMPTY_WISHLIST : errorOf(failure),
    });
  },

  /** Gives the ids of all products on the changed wishlist, or undefined if the shop refuses. */
  async addRemoveProToWishlist(
    context: PageContext,
    isWished: boolean,
    productId: number,
    showToast = true,
  ): Promise<number[] | undefined> {
    if (await isSentToSignIn(context)) return undefined;
    // `isWished` is the state before the change: true picks the removal, false the addition. The
    // lookup in `changes` gives undefined while the product is still in that state. When product 5
    // is added, ids [3] give false === false, so undefined; ids [3, 5] give true === false, so the
    // ids are returned. Missing ids count as an empty wishlist.
    const { method, successCode, done, failureText, whether } = isWished ? removal : addition;
    return backendCall<number[] | undefined>({
      label: 'Wishlist : ',
      method,
      url: addProdWishlistApi(isWished, productId),
      body: {},
      successCode,
      successToast: showToast ? (envelope) => dataMessage(envelope) ?? done : undefined,
      answerText: dataMessage,
      failureText,
      recordTimeout: false,
      changes: insights.change(whether, ({ wishlistItems: ids = [] }) =>
        ids.includes(productId) === isWished ? undefined : ids,
      ),
      read(envelope) {
        const data = dataOf(envelope);
        return wishlistItems.read(data.wishlist_items, data);
      },
      fail: () => undefined,
    });
  },
};

type PasswordReset = ResponseMessage & { email?: string };

/**
 * Both conditions must hold: 'Address Not Found' with status 404, for example, stays an error.
 */
const saysNoAddress = ({ status, text }: Failure) =>
  status === 200 && noAddressTexts.includes(text);

/** Sends the shopper to the sign-in page if she has been signed out since. Gives true if so. */
export async function isSentToSignIn(context: PageContext): Promise<boolean> {
  if (!currentShopper.isGuest) return false;
  // Callers stop when they get true, so by then the shopper has been told and no request is sent
  // in her name.
  await ToastMsg.getSessionOutMessd(context);
  return true;
}

/** Loads a balance, such as the loyalty points, or its history. */
async function balanceCall<T extends { error?: string }>(
  context: PageContext,
  urlOf: (customerId: string) => string,
  shape: { fromJson(answer: unknown): T },
): Promise<T | { error: string }> {
  if (await isSentToSignIn(context)) return { error: LOGGED_OUT };
  return backendCall<T | { error: string }>({
    label: 'Getting the balances : ',
    url: urlOf(currentShopper.customerId),
    answerText: dataMessage,
    recordTimeout: false,
    read: (envelope) => shape.fromJson(envelope),
    fail: errorOf,
  });
}

/** A call about the signed-in shopper's own account. */
async function ofShopper(
  context: PageContext,
  callOf: (customerId: string) => Omit<BackendCall<UserLogin>, 'fail'>,
): Promise<UserLogin> {
  if (await isSentToSignIn(context)) return { error: LOGGED_OUT };
  // The order of the fields matters. PUT and `recordTimeout` are defaults that `callOf` can
  // replace, as `accountDetails` does with GET, while `fail` comes last and is the same for every
  // caller.
  return backendCall<UserLogin>({
    method: 'PUT',
    recordTimeout: false,
    ...callOf(currentShopper.customerId),
    fail: errorOf,
  });
}

/** The shopper's name, phone number and birthday. */
const details = new Owner(async () => {
  // Lets `details.change` look up what the shop has kept. There is no page context here, so it
  // runs quietly and doesn't lead to the sign-in page.
  const user = await backendCall<UserLogin>({
    label: 'Getting profile : ',
    url: profileGetApi(currentShopper.customerId),
    quiet: true,
    read: keptDetails,
    fail: errorOf,
  });
  return user.success ? user : undefined;
});

/** Reads the shopper's details and stores them on the device. */
function keptDetails(envelope: JsonObject): UserLogin {
  const user = UserLogin.fromJson(dataOf(envelope));
  // This happens on every reading, also when `details` only looks something up. It comes after
  // `fromJson`, so an answer that can't be read leaves the stored details as they were.
  currentShopper.keepDetails(user);
  return user;
}
