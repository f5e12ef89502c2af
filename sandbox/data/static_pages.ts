/*
 * Holds the content of two information pages as plain data. The first is a constant, built once
 * when the module loads; the second is built on each call, because its e-mail address comes from
 * the environment it is given. Pictures come from `photo` by subject and aspect ratio.
 */
import type { Env } from '../http/request';
import { photo } from './photo';
import { support } from './support';

export const aboutUs = {
  page_title: 'About Vemra',
  description:
    'We began with one rail of sarees and a stubborn idea: that the best hands in the country deserve the best address. Today four hundred designers share it.',
  our_promises: {
    title: 'OUR PROMISES',
    banner_image: photo('saree-ivory-20', 4 / 5),
    list: [
      {
        heading: 'Only the real thing',
        description: 'Every piece comes from the designer’s own studio. We know the way there.',
      },
      {
        heading: 'Cut for you',
        description:
          'Your measurements, your sleeve, your neckline. Altered free within thirty days.',
      },
      {
        heading: 'There on the day',
        description: 'Tell us the date. We plan backwards from it, and we call if anything slips.',
      },
      {
        heading: 'A person, not a form',
        description: 'Stylists answer from ten to ten, every day. Bring the awkward questions.',
      },
    ],
  },
};

/**
 * The chat number is read from `support`, while the business number is written here. Without
 * VITE_SUPPORT_EMAIL the e-mail entry stays in the list, with an empty description.
 */
export const contactUs = (env: Env) => ({
  page_title: 'Contact Us',
  page_banner_image: photo('kurta-sage-20', 16 / 9),
  description: 'Ask us anything. We answer from 10 am to 10 pm, every day of the week.',
  list: [
    { heading: 'Customer Care', description: `WhatsApp us on ${support.chat}` },
    { heading: 'Business', description: '+91 11 4567 8999' },
    { heading: 'Email Us', description: env.VITE_SUPPORT_EMAIL ?? '' },
  ],
});
