/*
 * Offers the same reviews in two forms: as JSON for a caller with the right key and business unit,
 * and as an HTML page for a single review, which needs no key. An unknown review id leads to the
 * lost page with status 404.
 */
import { reviewList } from '../data/reviews';
import { html, json } from '../http/answer';
import { get } from '../http/router';
import { openService } from '../http/service';
import { escaped, layout } from '../site/layout';
import { lostPage } from '../site/pages';

/** The outside service that collects what shoppers say about the shop, and shows it to everybody. */
export const reviews = openService([
  get('/v1/business-units/:id/reviews', ({ env, header, params }) => {
    // The key is checked before the business unit, so a wrong key gets 401 whatever the unit.
    if (header('apikey') !== env.VITE_REVIEWS_API_KEY) {
      return json({ message: 'Unknown ApiKey' }, 401);
    }
    if (params.id !== env.VITE_REVIEWS_BUSINESS_UNIT) {
      return json({ message: 'Unknown business unit' }, 404);
    }
    return json({ reviews: reviewList() });
  }),
  get('/reviews/:id', ({ params }) => {
    const review = reviewList().find(({ id }) => id === params.id);
    return review ? html(reviewPage(review)) : html(lostPage(), 404);
  }),
]);

type Review = ReturnType<typeof reviewList>[number];

/**
 * Four stars become ★★★★☆. The number must be whole and lie between 0 and 5, as repeat throws on a
 * negative count.
 */
const reviewPage = ({ stars, title, text, consumer }: Review): string =>
  layout({
    title,
    main: `<p>${'★'.repeat(stars)}${'☆'.repeat(5 - stars)}</p><h1>${escaped(title)}</h1>
      <p class="lead">${escaped(text)}</p><p>${escaped(consumer.displayName)}</p>`,
  });
