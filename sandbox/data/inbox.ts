import { photo } from './photo';

type Row = [
  hoursAgo: number,
  read: boolean,
  title: string,
  text: string,
  link: string,
  picture: string,
];

const rows: Row[] = [
  [
    0.1,
    false,
    'The Season Sale is on',
    'Same hands. Up to <b>40% off</b>.',
    '/sale',
    'saree-saffron',
  ],
  [
    3,
    false,
    'Back in your size',
    'The emerald saree you looked at twice.',
    '/devika-arul/emerald-silk-saree/100118',
    'saree-emerald',
  ],
  [
    29,
    true,
    'Five days, four outfits',
    'The wedding edit has arrived.',
    '/wedding',
    'lehenga-crimson',
  ],
  [76, true, 'Your stylist is in', 'Ask anything from ten to ten.', '', ''],
  [240, true, 'Hello', 'This one is too old to be shown.', '/home', ''],
];

/** The push messages that wait on a new device. */
export const inbox = () =>
  rows.map(([hoursAgo, isClicked, gcm_title, gcm_alert, gcm_webUrl, picture], index) => ({
    campaignId: `sandbox-${index + 1}`,
    isClicked,
    receivedTime: new Date(Date.now() - hoursAgo * 3_600_000).toISOString(),
    media: picture ? { url: photo(picture, 1) } : undefined,
    payload: { gcm_title, gcm_alert, gcm_subtext: '', gcm_webUrl },
  }));
