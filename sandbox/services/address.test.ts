// @vitest-environment node
import { describe, expect, it } from 'vitest';
import { testShop, type Json } from '../test_shop';

const { bootstrap, call, signIn } = testShop();

const service = '/korvex/address/v1';

/**
 * A complete Indian address that passes the checks as it stands. The tests change single fields of
 * it, so a refusal can be traced to that field.
 */
const typed = {
  id: 0,
  type: 'home',
  is_default: 1,
  firstname: 'Leela Das',
  email: '',
  mobile: '9845012233',
  address_one: '7 Church Street',
  postal_code: '560001',
  city_name: 'Bengaluru',
  state_id: 1489,
  state_name: 'Karnataka',
  country_id: 99,
  country_name: 'India',
  selection_type: 'identical',
  selected: null,
  mobile_code: '+91',
};

describe('the addresses of a shopper', () => {
  /** The ids of the addresses on each list, with the one for the next order first. */
  async function lists(trail: string) {
    const { data } = (await call(`${service}/address/checkout`, { trail })).json;
    // The sort is stable: the chosen address moves to the front and the others keep the order of
    // the book.
    const ids = (list: Json[]) =>
      list.toSorted((a, b) => Number(b.selected) - Number(a.selected)).map(({ id }) => id);
    // Counted over both lists, so 2 stands for one choice for the parcel and one for the bill.
    const chosen = [...data.shipping_addresses, ...data.billing_addresses];
    return {
      shipping: ids(data.shipping_addresses),
      billing: ids(data.billing_addresses),
      chosen: chosen.filter(({ selected }: Json) => selected).length,
    };
  }
  const choose = (trail: string, address_id: number, selection_type: string) =>
    call(`${service}/address/select/checkout`, { trail, body: { address_id, selection_type } });

  it('can’t be saved by a guest', async () => {
    const { trail } = await bootstrap();
    expect(await lists(trail)).toEqual({ shipping: [], billing: [], chosen: 0 });
    // The refusal has status 202, so a caller cannot tell it from a success by looking for an
    // error status.
    expect((await call(`${service}/address/checkout`, { trail, body: typed })).status).toBe(202);
  });

  it('are used for the next order as soon as they are added, and can be changed and removed', async () => {
    const trail = await signIn();
    await call(`${service}/address/checkout`, { trail, body: typed });
    // The purpose "identical" puts 504 on both lists and chooses it on both. Address 503 serves
    // parcels only and is therefore missing from the bills.
    expect(await lists(trail)).toEqual({
      shipping: [504, 501, 502, 503],
      billing: [504, 501, 502],
      chosen: 2,
    });

    // The change names only the parcel, yet the loop below expects the new street on both lists.
    const moved = { ...typed, address_one: '8 Church Street', selection_type: 'shipping' };
    await call(`${service}/address/504/checkout`, { trail, body: moved, method: 'PUT' });
    const { data } = (await call(`${service}/address/checkout`, { trail })).json;
    for (const list of [data.shipping_addresses, data.billing_addresses]) {
      // These lists come straight from the answer and not through lists(), so the chosen address
      // still stands last, where it was added.
      expect(list.at(-1)).toMatchObject({ id: 504, address_one: '8 Church Street', is_default: 1 });
    }

    // Removing goes through another service with the shopper's id in its path, and has to reach
    // the same address book.
    const gone = await call('/velquor/v1/customers/41027/address/remove/504', {
      trail,
      method: 'POST',
    });
    expect(gone.json.message).toBe('Success');
    expect((await lists(trail)).shipping).toEqual([501, 502, 503]);
  });

  it('serve for the bill as well as the parcel, until the bill gets an address of its own', async () => {
    const trail = await signIn();
    await choose(trail, 502, 'shipping');
    // Only the parcel was given an address, but 502 leads the bills too, because they follow the
    // parcel.
    expect(await lists(trail)).toMatchObject({ shipping: [502, 501, 503], billing: [502, 501] });
    // The id 0 takes the choice for the bill away without choosing another, so one choice is left
    // of two. After that, choosing 501 for the bill leaves 502 with the parcel.
    await choose(trail, 0, 'billing');
    expect((await lists(trail)).chosen).toBe(1);
    await choose(trail, 501, 'billing');
    expect(await lists(trail)).toMatchObject({ shipping: [502, 501, 503], billing: [501, 502] });
    // No address has the id 999, so the choice is refused.
    expect((await choose(trail, 999, 'shipping')).json.message).toBe('Blocker');
  });

  // Country 4000 is unknown and fails before anything else is looked at. Country 223 is known and
  // has states, but 1489 is not among them, so the state is refused although an id was sent.
  it.each([
    [{ postal_code: '5600' }, 'six digits'],
    [{ state_id: null, state_name: '' }, 'state'],
    [{ mobile: '98450' }, 'mobile'],
    [{ country_id: 4_000 }, 'ship'],
    [{ country_id: 223, postal_code: '10001', state_id: 1489 }, 'state'],
  ])('are refused with the wrong entry %o', async (wrong, reason) => {
    const trail = await signIn();
    const body = { ...typed, ...wrong };
    const { status, json } = await call(`${service}/address/checkout`, { trail, body });
    // The status is 200 although nothing was saved; only the message and the list of invalid
    // fields tell of it.
    expect([status, json.message]).toEqual([200, 'Invalid request']);
    expect(json.data.invalid_fields[0].message).toContain(reason);
  });
});

it('finds the places of a postcode, however it is written', async () => {
  const places = async (postcode: string) => {
    // A postcode can contain a space, which has to be encoded to stand in a path.
    const path = `${service}/autocomplete/pincode/${encodeURIComponent(postcode)}`;
    const { status, json } = await call(path);
    // Gives the status in place of the cities when nothing is found, so one helper serves both
    // outcomes.
    return status === 200 ? json.data.list.map(({ city }: Json) => city) : status;
  };
  expect(await places('560 025')).toEqual(['Bengaluru']);
  expect(await places('sw1a1aa')).toEqual(['London']);
  // Four digits are only the beginning of a postcode, so more than one place can fit.
  expect(await places('6820')).toEqual(['Kochi', 'Ernakulam']);
  expect(await places('999999')).toBe(202);
});
