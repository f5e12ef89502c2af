import { countryOf, type Country } from './countries';
import { statesOf, type State } from './states';

export interface Place {
  postcode: string;
  city: string;
  country: Country;
  state?: State;
}

type Row = [postcode: string, city: string, state?: string];

const rows: Record<number, Row[]> = {
  99: [
    ['110001', 'New Delhi', 'Delhi'],
    ['110017', 'New Delhi', 'Delhi'],
    ['122002', 'Gurugram', 'Haryana'],
    ['141001', 'Ludhiana', 'Punjab'],
    ['160017', 'Chandigarh', 'Chandigarh'],
    ['201301', 'Noida', 'Uttar Pradesh'],
    ['226001', 'Lucknow', 'Uttar Pradesh'],
    ['302001', 'Jaipur', 'Rajasthan'],
    ['302017', 'Jaipur', 'Rajasthan'],
    ['313001', 'Udaipur', 'Rajasthan'],
    ['380009', 'Ahmedabad', 'Gujarat'],
    ['395007', 'Surat', 'Gujarat'],
    ['400001', 'Mumbai', 'Maharashtra'],
    ['400050', 'Mumbai', 'Maharashtra'],
    ['403001', 'Panaji', 'Goa'],
    ['411001', 'Pune', 'Maharashtra'],
    ['452001', 'Indore', 'Madhya Pradesh'],
    ['500033', 'Hyderabad', 'Telangana'],
    ['530002', 'Visakhapatnam', 'Andhra Pradesh'],
    ['560001', 'Bengaluru', 'Karnataka'],
    ['560025', 'Bengaluru', 'Karnataka'],
    ['560038', 'Bengaluru', 'Karnataka'],
    ['570001', 'Mysuru', 'Karnataka'],
    ['600004', 'Chennai', 'Tamil Nadu'],
    ['641002', 'Coimbatore', 'Tamil Nadu'],
    ['682001', 'Kochi', 'Kerala'],
    ['682001', 'Ernakulam', 'Kerala'],
    ['700016', 'Kolkata', 'West Bengal'],
    ['751001', 'Bhubaneswar', 'Odisha'],
    ['781001', 'Guwahati', 'Assam'],
    ['800001', 'Patna', 'Bihar'],
  ],
  223: [
    ['02108', 'Boston', 'Massachusetts'],
    ['08540', 'Princeton', 'New Jersey'],
    ['10001', 'New York', 'New York'],
    ['60601', 'Chicago', 'Illinois'],
    ['77002', 'Houston', 'Texas'],
    ['94103', 'San Francisco', 'California'],
  ],
  222: [
    ['EH1 1YZ', 'Edinburgh', 'Scotland'],
    ['M1 1AE', 'Manchester', 'England'],
    ['SW1A 1AA', 'London', 'England'],
  ],
  // The Emirates have no postcodes, so people write zeros.
  221: [
    ['00000', 'Abu Dhabi', 'Abu Dhabi'],
    ['00000', 'Dubai', 'Dubai'],
    ['00000', 'Sharjah', 'Sharjah'],
  ],
  38: [
    ['M5V 2T6', 'Toronto', 'Ontario'],
    ['V6B 1A1', 'Vancouver', 'British Columbia'],
  ],
  13: [
    ['2000', 'Sydney', 'New South Wales'],
    ['3000', 'Melbourne', 'Victoria'],
  ],
  81: [['10115', 'Berlin']],
  188: [['238801', 'Singapore']],
};

const places: Place[] = Object.entries(rows).flatMap(([countryId, known]) => {
  const country = countryOf(Number(countryId))!;
  return known.map(([postcode, city, name]) => ({
    postcode,
    city,
    country,
    state: statesOf(country.id).find((state) => state.name === name),
  }));
});

const plain = (postcode: string) => postcode.replaceAll(/\s/g, '').toUpperCase();

/** All places whose postcode begins like that. */
export const placesLike = (typed: string): Place[] =>
  places.filter(({ postcode }) => plain(postcode).startsWith(plain(typed)));
