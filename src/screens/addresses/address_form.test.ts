/*
 * Tests the address form through its model, without drawing it: places filled in from postal
 * codes, changes of country, saving when answers are lost, and the selection type of a new
 * address. The function `shop` answers the requests that reach `backend.sent` and stores what is
 * posted in `kept`, so that a test can check the form as well as what the shop received. `kept`,
 * `places` and `isSilent` are shared and reset before each test. A test usually calls `open`, sets
 * `places`, and then lets `type` enter a code and wait for the lookup.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EngagementService } from '@/shop/tracking/engagement_service';
import type { PageContext } from '@/core/navigation/page_context';
import type { AddressModel } from '@/shop/account/address_model';
import { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { getCountries } from '@/shop/country/cached_countries';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import { testBackend } from '@/test_backend';
import { AddressFormProv, type FormOrigin } from './address_form_prov';
import { openAddressForm } from './open_address_form';
import { ShippingProv } from './shipping_bag_provider';

// No sheet opens in these tests. The last one gives this mock a function that acts in place of the
// shopper.
vi.mock('./open_address_form', () => ({ openAddressForm: vi.fn() }));

const backend = testBackend();

const india = { id: 99, name: 'India', mobile_code: '+91' };
const australia = { id: 13, name: 'Australia', mobile_code: '+61' };
const germany = { id: 81, name: 'Germany', mobile_code: '+49' };
/**
 * Keyed by country id. Germany's empty list turns the state into a text field; the other two
 * countries offer a choice.
 */
const states: Record<number, object[]> = {
  99: [{ id: 1489, name: 'Karnataka' }],
  13: [{ id: 196, name: 'Victoria' }],
  81: [],
};
/**
 * The blank is deliberate input: the tests type 560025, and the two spellings must count as the
 * same code.
 */
const karnataka = { pincode: '560 025', city: 'Bengaluru', country: india, state: states[99]![0] };
const victoria = { pincode: '3000', city: 'Melbourne', country: australia, state: states[13]![0] };

/** The addresses that the shop was asked to save, and the places that it finds for a code. */
let kept: Record<string, unknown>[] = [];
let places: object[] = [];
/** When true, the shop saves an address but its answer gets lost. */
let isSilent = false;

const success = (data: object = {}) => ({ status: 200, message: 'success', data });

async function shop(url: string, { method, body }: RequestInit): Promise<Response> {
  const answer = (data: object) => new Response(JSON.stringify(success(data)));
  // A path with "state/99" gives "99". For other paths `exec` returns null, and the empty array
  // leaves `countryId` undefined.
  const [, countryId] = /state\/(\d+)/.exec(url) ?? [];
  if (countryId) return answer({ list: states[Number(countryId)]! });
  if (url.endsWith('/countries')) {
    const list = [india, australia, germany];
    return new Response(JSON.stringify({ message: 'Success', data: { list } }));
  }
  if (url.includes('/pincode/')) return answer({ list: places });
  // When silent, a GET falls through to the throw below, so the app can't look up whether an
  // address was stored either.
  if (method === 'GET' && !isSilent) return answer({ shipping_addresses: kept });
  // Comes before the silent check, so that a lost answer still leaves the address stored. Ids
  // count up from 500.
  if (method === 'POST') kept = [...kept, { ...JSON.parse(String(body)), id: 500 + kept.length }];
  if (isSilent) throw new TypeError('Failed to fetch');
  return answer({});
}

beforeEach(() => {
  kept = [];
  places = [];
  isSilent = false;
  vi.spyOn(EngagementService, 'trackEvent').mockResolvedValue();
  // This isn't a relay address, so the form doesn't ask for an email and sends an empty one.
  currentShopper.signedIn({ customer_id: '7', email: 'leela@vemrastyle.example' });
  backend.sent.mockImplementation((url, init) => shop(String(url), init!));
});

async function open(stored: Partial<AddressModel> = {}) {
  // The fixed 'identical' keeps these tests independent of the bag; the last test goes through
  // `getAddress` instead.
  const form = new AddressFormProv('shipping', 'checkout', stored, () => 'identical');
  await form.place.ready();
  return form;
}

async function type(form: AddressFormProv, postcode: string) {
  form.place.postalCode.value = postcode;
  // Setting the value alone starts no search.
  form.place.postcodeTyped(postcode);
  // Needs fake timers. The lookup must have started and answered within these 400 ms.
  await vi.advanceTimersByTimeAsync(400);
  // A place in another country starts loading that country's states, which has to finish before a
  // test looks at them.
  await form.place.ready();
}

const filledIn = ({ place }: AddressFormProv) =>
  [place.cityName.value, place.state, place.country.name].join(', ');

test('a form opened before the countries are known loads them and starts in the shopper’s country', async () => {
  const { place } = await open();
  expect(place.countryList.map(({ name }) => name)).toEqual(['India', 'Australia', 'Germany']);
  expect([place.country.name, place.country.mobileCode]).toEqual(['India', '+91']);
  expect(place.stateList).toEqual([{ id: 1489, name: 'Karnataka' }]);
  expect(getCountries().at(-1)?.name).toBe('Germany');
});

test('a postal code fills in its place, with or without blanks, and other places are offered', async () => {
  const form = await open();
  await type(form, '560');
  // Three digits are too few for a lookup.
  expect(backend.sent.mock.calls.some(([url]) => String(url).includes('/pincode/'))).toBe(false);
  places = [karnataka, { ...karnataka, pincode: '560026', city: 'Mysuru' }];
  await type(form, '560025');
  expect(filledIn(form)).toBe('Bengaluru, Karnataka, India');
  // The place that was filled in isn't offered again.
  expect(form.place.search.places.map(({ city }) => city)).toEqual(['Mysuru']);
  expect(backend.sent.mock.calls.at(-1)![0]).toContain('/autocomplete/pincode/560025');
});

test('a city typed while its postal code is looked up is kept', async () => {
  const form = await open();
  places = [karnataka];
  // Not awaited yet: `type` has entered the code, but the lookup is still pending when the city is
  // set.
  const filled = type(form, '560025');
  // The city was empty when the code was typed. Now it differs, so the found "Bengaluru" must not
  // replace it.
  form.place.cityName.value = 'Bangalore';
  await filled;
  expect(filledIn(form)).toBe('Bangalore, Karnataka, India');
});

test('typing on past a code that exists abroad brings back the chosen country', async () => {
  const form = await open();
  places = [victoria];
  await type(form, '3000');
  expect(filledIn(form)).toBe('Melbourne, Victoria, Australia');
  places = [];
  await type(form, '300012');
  // City and state came with Melbourne's code, so they go with it.
  expect(filledIn(form)).toBe(', , India');
});

test('another country clears the details of the old address, but nothing that was typed', async () => {
  const form = await open({
    id: 501,
    addressOne: '7 Church Street',
    cityName: 'Bengaluru',
    postalCode: '560001',
    stateId: 1489,
    stateName: 'Karnataka',
    countryId: 99,
    countryName: 'India',
  });
  form.place.address.value = 'Torstraße 1';
  // Choosing the same country id again must change nothing.
  form.place.selectCountry({ id: 99, name: 'India' });
  expect(form.place.postalCode.value).toBe('560001');
  form.place.selectCountry({ id: 81, name: 'Germany', mobileCode: '+49' });
  await form.place.ready();
  const { address, cityName, postalCode, freeTextState, missing } = form.place;
  // The address was typed over the stored one and stays. City and code still equal the stored
  // values, so they are emptied.
  expect([address.value, cityName.value, postalCode.value]).toEqual(['Torstraße 1', '', '']);
  // The code is empty too, but the state comes first in the order of the messages.
  expect([freeTextState, missing]).toEqual([true, 'Please provide State to continue']);
});

test('an address is saved once, even if the shop’s first answers are lost', async () => {
  const form = await open();
  places = [karnataka];
  await type(form, '560025');
  form.userName.value = 'Leela Das';
  form.mob.value = '9845012233';
  form.place.address.value = '7 Church Street';
  form.addressAs = 'Office';
  appModel(ShippingProv);
  isSilent = true;
  await form.saveAddress();
  expect(await backend.toast()).toBe("We don't know yet whether your address was saved.");
  expect(form.outcome).toBeUndefined();

  isSilent = false;
  // A second POST would leave another entry in `kept`, with the id 501.
  await form.saveAddress();
  expect(form.outcome).toBe('saved');
  expect(kept).toEqual([
    {
      id: 500,
      type: 'office',
      is_default: 1,
      firstname: 'Leela Das',
      email: '',
      mobile: '9845012233',
      address_one: '7 Church Street',
      postal_code: '560 025',
      city_name: 'Bengaluru',
      state_id: 1489,
      state_name: 'Karnataka',
      country_id: 99,
      country_name: 'India',
      selection_type: 'identical',
      selected: null,
      mobile_code: '+91',
    },
  ]);
  // `outcome` is set by now, so this returns before anything is sent.
  await form.saveAddress();
  expect(kept).toHaveLength(1);
});

// `others` are the selection types of addresses she already has. From the profile they decide:
// none gives 'identical', a shipping one gives 'shipping'. At checkout the bag's
// `identical_address: false` counts, so 'shipping' is expected although the stored type is
// 'identical'.
test.each([
  { from: 'profile', others: [], type: 'identical' },
  { from: 'profile', others: ['shipping'], type: 'shipping' },
  { from: 'checkout', others: ['identical'], type: 'shipping' },
] as const)(
  'only the checkout asks the bag whether she is billed at a new address (%o)',
  async ({ from, others, type: expected }) => {
    const shipping = appModel(ShippingProv);
    const shippingAddresses = others.map((selectionType) => ({ selectionType, selected: false }));
    shipping.answer = { data: { shippingAddresses, billingAddresses: [] } };
    const data = { total_amount_payable: '900', identical_address: false };
    appModel(ShoppingBagProv).answer = ShopShipPageModel.fromJson({ data });
    const open = (origin: FormOrigin, fill: (form: AddressFormProv) => Promise<void>) => {
      vi.mocked(openAddressForm).mockImplementationOnce((_, form) => fill(form));
      return shipping.getAddress({} as PageContext, 'shipping', { from: origin });
    };
    places = [karnataka];
    // Leaves the form unfinished. The next opening only saves, so it relies on the place typed
    // here, while its own origin must decide the type.
    await open('profile', (form) => type(form, '560025'));
    await open(from, (form) => form.saveAddress());
    expect(kept[0]).toMatchObject({ selection_type: expected });
  },
);
