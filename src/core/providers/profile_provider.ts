import { addProdWishlistApi, countriesApi, stateCountryApi } from '@/core/api/api_urls';
import { CountryCurrencyList } from '@/core/models/country_currency_list';
import { dataOf, ints, list } from '@/core/models/json_record';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { backendCall, dataMessage } from '@/core/networking/backend_call';
import { cachePagesGlobal } from '@/core/services/cache_pages';
import { currentShopper } from '@/core/services/current_shopper';
import { ToastMsg } from '@/core/utils/toast_msg';

const wishlistItems = list('wishlist_items', ints);

const addition = {
  method: 'POST',
  successCode: 1503,
  done: 'Added to your Wishlist',
  failureText: 'Failed to add to your Wishlist',
} as const;

const removal = {
  method: 'PUT',
  successCode: 1504,
  done: 'Removed from your Wishlist',
  failureText: 'Failed to remove from your Wishlist',
} as const;

/** The calls behind the account area and the address form. */
export class ProfileProvider {
  /** The countries that the shop ships to or, with a country's id, its states. */
  autoCompleteCountryState({
    countryID,
  }: { countryID?: number } = {}): Promise<CountryCurrencyList> {
    const states = countryID !== undefined;
    return backendCall<CountryCurrencyList>({
      label: `Getting List of ${states ? 'state' : 'Country'} `,
      url: states ? stateCountryApi(countryID) : countriesApi(),
      answerText: dataMessage,
      recordTimeout: false,
      read(envelope) {
        const countries = CountryCurrencyList.fromJson(envelope);
        if (!states) cachePagesGlobal.cacheCountryPage(countries);
        return countries;
      },
      fail: ({ text }) => ({ message: text }),
    });
  }

  /** Gives all that is on the wishlist from now on, or nothing when the shop refuses. */
  async addRemoveProToWishlist(
    context: PageContext,
    isWished: boolean,
    productId: number,
    showToast = true,
  ): Promise<number[] | undefined> {
    if (currentShopper.isGuest) {
      await new ToastMsg().getSessionOutMessd(context);
      return undefined;
    }
    const { method, successCode, done, failureText } = isWished ? removal : addition;
    return backendCall<number[] | undefined>({
      label: 'Wishlist : ',
      method,
      url: addProdWishlistApi(isWished, productId),
      body: {},
      successCode,
      successToast: showToast
        ? (envelope, status) => dataMessage(envelope, status) ?? done
        : undefined,
      answerText: dataMessage,
      failureText,
      recordTimeout: false,
      read(envelope) {
        const data = dataOf(envelope);
        return wishlistItems.read(data.wishlist_items, data);
      },
      fail: () => undefined,
    });
  }
}
