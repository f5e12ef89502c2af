import { json } from '../http/answer';
import { get } from '../http/router';
import { openService } from '../http/service';
import { reviewList } from '../data/reviews';

/** The outside service that collects what shoppers say about the shop. */
export const reviews = openService('/v1/business-units', [
  get('/:id/reviews', ({ env, header, params }) => {
    if (header('apikey') !== env.VITE_REVIEWS_API_KEY) {
      return json({ message: 'Unknown ApiKey' }, 401);
    }
    if (params.id !== env.VITE_REVIEWS_BUSINESS_UNIT) {
      return json({ message: 'Unknown business unit' }, 404);
    }
    return json({ reviews: reviewList() });
  }),
]);
