export interface Country {
  id: number;
  /** Two letters. */
  code: string;
  name: string;
  dialling: string;
  currency: { code: string; title: string; rate: number };
}

/** `rate` is what one unit of the currency costs in rupees. */
const currencies = {
  INR: { title: '₹', rate: 1 },
  USD: { title: '$', rate: 83.4 },
  GBP: { title: '£', rate: 105.6 },
  EUR: { title: '€', rate: 90.2 },
  AED: { title: 'AED', rate: 22.7 },
  AUD: { title: 'A$', rate: 55.1 },
  CAD: { title: 'C$', rate: 61.3 },
  SGD: { title: 'S$', rate: 62.2 },
  NZD: { title: 'NZ$', rate: 50.8 },
  SAR: { title: 'SAR', rate: 22.2 },
  QAR: { title: 'QAR', rate: 22.9 },
  KWD: { title: 'KWD', rate: 271.5 },
  OMR: { title: 'OMR', rate: 216.6 },
  BHD: { title: 'BHD', rate: 221.2 },
  MYR: { title: 'RM', rate: 17.8 },
  HKD: { title: 'HK$', rate: 10.7 },
  ZAR: { title: 'R', rate: 4.5 },
  MUR: { title: 'Rs', rate: 1.8 },
  CHF: { title: 'CHF', rate: 94.3 },
  JPY: { title: '¥', rate: 0.55 },
  LKR: { title: 'LKR', rate: 0.28 },
} as const;

type Row = [
  id: number,
  code: string,
  name: string,
  dialling: string,
  currency: keyof typeof currencies,
];

const rows: Row[] = [
  [99, 'IN', 'India', '91', 'INR'],
  [223, 'US', 'United States', '1', 'USD'],
  [222, 'GB', 'United Kingdom', '44', 'GBP'],
  [221, 'AE', 'United Arab Emirates', '971', 'AED'],
  [13, 'AU', 'Australia', '61', 'AUD'],
  [17, 'BH', 'Bahrain', '973', 'BHD'],
  [38, 'CA', 'Canada', '1', 'CAD'],
  [74, 'FR', 'France', '33', 'EUR'],
  [81, 'DE', 'Germany', '49', 'EUR'],
  [96, 'HK', 'Hong Kong', '852', 'HKD'],
  [103, 'IE', 'Ireland', '353', 'EUR'],
  [105, 'IT', 'Italy', '39', 'EUR'],
  [107, 'JP', 'Japan', '81', 'JPY'],
  [114, 'KW', 'Kuwait', '965', 'KWD'],
  [129, 'MY', 'Malaysia', '60', 'MYR'],
  [136, 'MU', 'Mauritius', '230', 'MUR'],
  [150, 'NL', 'Netherlands', '31', 'EUR'],
  [153, 'NZ', 'New Zealand', '64', 'NZD'],
  [161, 'OM', 'Oman', '968', 'OMR'],
  [173, 'QA', 'Qatar', '974', 'QAR'],
  [184, 'SA', 'Saudi Arabia', '966', 'SAR'],
  [188, 'SG', 'Singapore', '65', 'SGD'],
  [193, 'ZA', 'South Africa', '27', 'ZAR'],
  [195, 'ES', 'Spain', '34', 'EUR'],
  [196, 'LK', 'Sri Lanka', '94', 'LKR'],
  [204, 'CH', 'Switzerland', '41', 'CHF'],
];

export const countries: Country[] = rows.map(([id, code, name, dialling, currency]) => ({
  id,
  code,
  name,
  dialling: `+${dialling}`,
  currency: { code: currency, ...currencies[currency] },
}));

export const countryOf = (id: number): Country | undefined =>
  countries.find((country) => country.id === id);
