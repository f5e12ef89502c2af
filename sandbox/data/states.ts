/**
 * Looks up the states of a country by the country's id. Each list is written as one string of
 * names and turned into numbered entries when the module loads, so a lookup only reads the
 * finished table. Ids aren't stored beside the names: they follow from a first id and the position
 * in the string.
 */
export interface State {
  id: number;
  name: string;
}

/**
 * The order of the names is part of the data: run(3506, 'England, Northern Ireland, Scotland,
 * Wales') gives 3506 to 3509, and a name put in the middle would move every id after it. The
 * separator is a comma with one space.
 */
const run = (firstId: number, names: string): State[] =>
  names.split(', ').map((name, index) => ({ id: firstId + index, name }));

/** By the id of their country. Elsewhere a state is whatever the shopper types. */
const states: Record<number, State[]> = {
  99: run(
    1474,
    'Andaman and Nicobar Islands, Andhra Pradesh, Arunachal Pradesh, Assam, Bihar, Chandigarh, ' +
      'Chhattisgarh, Dadra and Nagar Haveli and Daman and Diu, Delhi, Goa, Gujarat, Haryana, ' +
      'Himachal Pradesh, Jammu and Kashmir, Jharkhand, Karnataka, Kerala, Ladakh, Lakshadweep, ' +
      'Madhya Pradesh, Maharashtra, Manipur, Meghalaya, Mizoram, Nagaland, Odisha, Puducherry, ' +
      'Punjab, Rajasthan, Sikkim, Tamil Nadu, Telangana, Tripura, Uttar Pradesh, Uttarakhand, ' +
      'West Bengal',
  ),
  223: run(
    3613,
    'Alabama, Alaska, Arizona, Arkansas, California, Colorado, Connecticut, Delaware, ' +
      'District of Columbia, Florida, Georgia, Hawaii, Idaho, Illinois, Indiana, Iowa, Kansas, ' +
      'Kentucky, Louisiana, Maine, Maryland, Massachusetts, Michigan, Minnesota, Mississippi, ' +
      'Missouri, Montana, Nebraska, Nevada, New Hampshire, New Jersey, New Mexico, New York, ' +
      'North Carolina, North Dakota, Ohio, Oklahoma, Oregon, Pennsylvania, Rhode Island, ' +
      'South Carolina, South Dakota, Tennessee, Texas, Utah, Vermont, Virginia, Washington, ' +
      'West Virginia, Wisconsin, Wyoming',
  ),
  222: run(3506, 'England, Northern Ireland, Scotland, Wales'),
  221: run(3498, 'Abu Dhabi, Ajman, Dubai, Fujairah, Ras Al Khaimah, Sharjah, Umm Al Quwain'),
  38: run(
    602,
    'Alberta, British Columbia, Manitoba, New Brunswick, Newfoundland and Labrador, ' +
      'Northwest Territories, Nova Scotia, Nunavut, Ontario, Prince Edward Island, Quebec, ' +
      'Saskatchewan, Yukon',
  ),
  13: run(
    190,
    'Australian Capital Territory, New South Wales, Northern Territory, Queensland, ' +
      'South Australia, Tasmania, Victoria, Western Australia',
  ),
};

/**
 * An unlisted country gives a new empty array. A listed one gives the table's own array, so a
 * caller that changed it would change it for later calls too.
 */
export const statesOf = (countryId: number): State[] => states[countryId] ?? [];
