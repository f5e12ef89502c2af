import { photo } from '../data/photo';

type Row = [subject: string, title: string, text: string, url: string, kind: string];

const rows: Row[] = [
  [
    'lehenga-rose',
    'Ritika wore rose',
    'To her own sangeet, and danced until the band gave up.',
    '/ilaira/rose-zardozi-lehenga-set/100214',
    'pdp',
  ],
  [
    'saree-emerald',
    'Pooja, in her mother’s green',
    'The blouse is new. The nerve is inherited.',
    '/devika-arul/emerald-silk-saree/100118',
    'pdp',
  ],
  [
    'sherwani-ivory',
    'Arjun said yes',
    'First to the sherwani, then to everything else.',
    '/kavish-thane/ivory-silk-sherwani/100402',
    'pdp',
  ],
  [
    'gown-wine',
    'Monique, late on purpose',
    'One sleeve and a good story.',
    '/collection/women/gowns',
    'collection',
  ],
  [
    'sharara-saffron',
    'Shreya at the mehendi',
    'Wide legs, steady hands.',
    '/occasion/mehendi-wear',
    'collection',
  ],
  [
    'kurta-sage',
    'Vidya on a Tuesday',
    'Because Tuesdays are long.',
    '/collection/women/kurta-sets',
    'collection',
  ],
  [
    'anarkali-ivory',
    'Nida in mirrors',
    'She brought her own lighting.',
    '/rann-studio/ivory-mirror-anarkali/100122',
    'pdp',
  ],
  [
    'lehenga-midnight',
    'Grace after dark',
    'Velvet, and nowhere else to be.',
    '/farah-holm/midnight-velvet-lehenga/100307',
    'pdp',
  ],
];

/** Styles that shoppers wore: a page of another form, drawn in place of blocks. */
export const social = () => ({
  layout: 'plp_social_block',
  title: 'Seen on you',
  total_records: rows.length,
  total_page: 1,
  list: rows.map(([subject, title, banner_text, url, tags], index) => ({
    style_id: 9001 + index,
    image: photo(`${subject}-50`, 0.8),
    title,
    banner_text,
    button_text: tags === 'pdp' ? 'SHOP THE LOOK' : 'SEE MORE',
    url,
    tags,
  })),
});
