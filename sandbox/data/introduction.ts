import { photo } from './photo';

/** Shown once, on the very first start. */
export const introduction = [
  {
    header: 'Made by hand',
    content: 'Four hundred designers. One address.',
    image: photo('lehenga-rose'),
  },
  {
    header: 'Made to measure',
    content: 'Your size, your sleeve, your neckline. Tell us once.',
    image: photo('sherwani-ivory'),
  },
  {
    header: 'Made for the day',
    content: 'Tell us the date. It arrives before the first guest.',
    image: photo('saree-emerald'),
  },
];
