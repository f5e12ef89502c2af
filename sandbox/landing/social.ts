/*
 * Supplies a landing page of captioned pictures, where each picture leads to a product or a
 * listing. The captions are fixed rows; every call of social turns all of them into one fresh
 * answer, asking linkTo for the address and tag of each destination and photo for the picture. The
 * record count follows the rows, while the page count stays 1 because nothing is split up.
 */
import { linkTo, product, type Destination } from '../data/links';
import { photo } from '../data/photo';

type Row = [subject: string, title: string, text: string, to: Destination];

const rows: Row[] = [
  [
    'lehenga-rose-50',
    'Ritika wore rose',
    'To her own sangeet, and danced in it until the band gave up and went home.',
    product(100_214),
  ],
  [
    'saree-emerald-50',
    'Pooja, in her mother’s green',
    'Thirty years in a trunk, one new blouse. The nerve is inherited.',
    product(100_118),
  ],
  [
    'sherwani-ivory-51',
    'Arjun said yes',
    'First to the sherwani, then to everything else. In that order, he insists.',
    product(100_402),
  ],
  [
    'gown-wine-50',
    'Monique, late on purpose',
    'The taxi, the traffic, the wrong hall. Nobody asked twice about the gown.',
    '/collection/women/gowns',
  ],
  [
    'sharara-saffron-50',
    'Shreya at the mehendi',
    'Four hours of henna, and not a drop on the silk. Steady hands, wide skirt.',
    '/occasion/mehendi-wear',
  ],
  [
    'kurta-sage-50',
    'Vidya on a Tuesday',
    'Because Tuesdays are long, and cotton that good shouldn’t wait for Diwali.',
    '/collection/women/kurta-sets',
  ],
  [
    'anarkali-ivory-50',
    'Nida in mirrors',
    'Three hundred little mirrors. The photographer sent his flash home.',
    product(100_122),
  ],
  [
    'lehenga-midnight-51',
    'Grace after dark',
    'Velvet, a late table and nowhere else to be. She kept her shoes on till two.',
    product(100_307),
  ],
];

/** Styles that shoppers wore: a page of another form, drawn in place of blocks. */
export const social = () => ({
  layout: 'plp_social_block',
  title: 'Seen on you',
  total_records: rows.length,
  total_page: 1,
  list: rows.map(([subject, title, banner_text, to], index) => {
    const { url, url_tag: tags } = linkTo(to);
    // Ids follow the position, from 9001 for the first row to 9008 for the eighth, so a row put in
    // between renumbers those after it. The tag picks the button: 'pdp' reads SHOP THE LOOK, other
    // tags read SEE MORE.
    return {
      style_id: 9001 + index,
      image: photo(subject, 0.8),
      title,
      banner_text,
      button_text: tags === 'pdp' ? 'SHOP THE LOOK' : 'SEE MORE',
      url,
      tags,
    };
  }),
});
