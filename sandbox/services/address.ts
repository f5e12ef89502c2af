/*
 * Keeps a shopper's addresses, chooses which of them serve the next order, and suggests places and
 * states for the form. Adding and changing share save(), which builds an entry from the request,
 * checks it and only then touches the address book. The book belongs to the shopper of the session
 * and has one list for parcels and one for bills. Guests can read their lists, but are refused
 * when they save.
 */
import { countryOf } from '../data/countries';
import { placesLike } from '../data/postcodes';
import { NOT_SIGNED_IN } from '../data/refusals';
import { statesOf } from '../data/states';
import { envelope } from '../http/envelope';
import { emailOf, textOf, type ShopRequest } from '../http/request';
import { get, post, put } from '../http/router';
import { shopService } from '../http/service';
import {
  addressAnswer,
  addressOf,
  changeAddress,
  chooseAddress,
  keepAddress,
  type Address,
  type AddressBook,
  type Purpose,
} from '../state/address_book';
import { isGuest } from '../state/shopper';
import { INDIA } from '../state/switches';

const { success, refusal, invalid } = envelope('address');

const UNKNOWN_ADDRESS = 1301;
const UNKNOWN_POSTCODE = 1302;

/** Where parcels and bills go, and what fills in the form for a new address. */
export const address = shopService('address', [
  get('/address/checkout', ({ session: { shopper } }) =>
    success({
      shipping_addresses: addressesFor(shopper.addressBook, 'shipping'),
      billing_addresses: addressesFor(shopper.addressBook, 'billing'),
    }),
  ),
  post('/address/checkout', save),
  put('/address/:id/checkout', save),
  post('/address/select/checkout', ({ session: { shopper }, body }) => {
    const id = Number(body.address_id);
    const purpose = purposeOf(body);
    // The id 0 stands for no address and is let through without a lookup, so that a choice can be
    // withdrawn. Other ids have to be in the book.
    const isKnown = id === 0 || addressOf(shopper.addressBook, id);
    if (!purpose || !isKnown) return refusal('We no longer have this address.', UNKNOWN_ADDRESS);
    chooseAddress(shopper.addressBook, purpose, id);
    return success();
  }),
  get('/autocomplete/pincode/:postcode', ({ params }) => {
    const places = placesLike(params.postcode!);
    // An unknown postcode is answered with a refusal rather than an empty list. Otherwise at most
    // the first ten places are sent.
    if (!places.length) return refusal('We do not know this postcode.', UNKNOWN_POSTCODE);
    return success({
      list: places.slice(0, 10).map(({ postcode, city, country, state }) => ({
        pincode: postcode,
        city,
        country: { id: country.id, name: country.name, mobile_code: country.dialling },
        state,
      })),
    });
  }),
  get('/autocomplete/state/:country', ({ params }) =>
    success({ list: statesOf(Number(params.country)) }),
  ),
]);

const addressesFor = (book: AddressBook, purpose: 'shipping' | 'billing') =>
  book[purpose].addresses.map((address) => addressAnswer(book, purpose, address));

/**
 * Serves both routes: with an id in the path it changes that address, without one it adds a new
 * address. Nothing is stored before the checks have passed.
 */
function save({ session: { shopper }, params, body }: ShopRequest) {
  const { addressBook } = shopper;
  if (isGuest(shopper)) return refusal('Please sign in to keep an address.', NOT_SIGNED_IN);
  const known = params.id ? addressOf(addressBook, Number(params.id)) : undefined;
  // An id that is not in the book is refused, so a change to a removed address does not quietly
  // create a new one.
  if (params.id && !known) return refusal('We no longer have this address.', UNKNOWN_ADDRESS);

  const entry = entryOf(body, shopper.email);
  const mistake = mistakeIn(entry);
  // The app reads what is wrong with an address only if the status is 200.
  if (mistake) return invalid(mistake, 200);

  // A missing or unknown purpose counts as both parcel and bill here, while the route that chooses
  // an address refuses it.
  const purpose = purposeOf(body) ?? 'identical';
  // Only the number 1 counts: true or the text "1" leaves the address without the default mark.
  const isDefault = body.is_default === 1;
  // An entry carries no id, so the one from the book is put back to show which address is
  // replaced.
  if (known) changeAddress(addressBook, purpose, { ...entry, id: known.id }, isDefault);
  else keepAddress(addressBook, purpose, entry, isDefault);
  return success();
}

/**
 * Looks the sent value up in the known purposes, which also gives it their type. Anything else
 * becomes undefined, and the caller decides what that means.
 */
const purposeOf = ({ selection_type: type }: Record<string, unknown>): Purpose | undefined =>
  (['shipping', 'billing', 'identical'] as const).find((purpose) => purpose === type);

type Entry = Omit<Address, 'id'>;

/**
 * The country's name and dialling code come from the table of countries, not from the request, so
 * they cannot contradict the id. An unknown country becomes id 0, which mistakeIn() then refuses.
 * An empty e-mail address is filled with the shopper's own.
 */
function entryOf(body: Record<string, unknown>, emailOfShopper: string): Entry {
  const country = countryOf(Number(body.country_id));
  // The ids are compared strictly, so 1489 is found but the text "1489" is not. Without a match
  // the id becomes null and the typed name of the state is kept.
  const state = statesOf(Number(body.country_id)).find(({ id }) => id === body.state_id);
  return {
    type: textOf(body, 'type') || 'home',
    firstname: textOf(body, 'firstname'),
    email: emailOf(body) || emailOfShopper,
    mobile_code: country?.dialling ?? '',
    mobile: textOf(body, 'mobile'),
    address_one: textOf(body, 'address_one'),
    postal_code: textOf(body, 'postal_code'),
    city_name: textOf(body, 'city_name'),
    state_id: state?.id ?? null,
    state_name: state?.name ?? textOf(body, 'state_name'),
    country_id: country?.id ?? 0,
    country_name: country?.name ?? '',
  };
}

/**
 * Returns the first mistake only, so the order matters: the country is settled before the rules
 * that depend on it.
 */
function mistakeIn(entry: Entry): string | undefined {
  const isIndian = entry.country_id === INDIA;
  if (!entry.country_id) return 'We do not ship to this country yet.';
  if (!entry.firstname) return 'Please tell us who it is for.';
  if (!entry.address_one || !entry.city_name) return 'Please enter the street and the city.';
  // A state is required only where the country has a list of them. Elsewhere the typed name is
  // enough, and may be empty.
  if (!entry.state_id && statesOf(entry.country_id).length) return 'Please choose a state.';
  if (!entry.postal_code) return 'Please enter the postcode.';
  if (isIndian && !/^\d{6}$/.test(entry.postal_code)) return 'An Indian PIN code has six digits.';
  // An Indian number has exactly 10 digits, others have 7 to 15. Spaces and a leading plus fail,
  // since the dialling code has a field of its own: 9845012233 passes and 98450 does not.
  const digits = isIndian ? /^\d{10}$/ : /^\d{7,15}$/;
  return digits.test(entry.mobile) ? undefined : 'Please check the mobile number.';
}
